namespace Kestrava.Game.Country;

/// <summary>Draws at random, but keeps what came lately from coming again, as far as there is anything else.</summary>
public sealed class FreshDraw
{
    private const int Attempts = 64;
    private const int RememberedParts = 40;

    private readonly List<string> _latest = [];

    /// <summary>Of several draws the one whose parts were seen longest ago.</summary>
    public T Draw<T>(Func<T> draw, Func<T, string[]> partsOf)
    {
        var best = draw();
        var seen = LastSeen(best);
        for (var attempt = 1; attempt < Attempts && seen >= 0; attempt++)
        {
            var other = draw();
            if (LastSeen(other) is var otherSeen && otherSeen < seen)
                (best, seen) = (other, otherSeen);
        }
        _latest.AddRange(partsOf(best));
        if (_latest.Count > RememberedParts)
            _latest.RemoveRange(0, _latest.Count - RememberedParts);
        return best;

        int LastSeen(T drawn) => partsOf(drawn).Max(_latest.LastIndexOf);
    }
}
