using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Chooses which names of countries stand at a zoom, and where. It does so for the whole world at once, so that no name
/// jumps while the map moves.
/// </summary>
internal sealed class NameLayout(MapShapes shapes, IReadOnlyList<int> owners, float nearness)
{
    /// <summary>Heights of capitals in units of the interface: no name is smaller, the player's own is larger yet.</summary>
    public const float SmallestSize = 7;
    public const float SmallestOwnSize = 12;

    // The larger size must not stretch a long name over half a continent.
    private const float LongestOwnName = 110;

    // A name may be written this much larger than its land has room for; the player's own is never left out.
    private const float MostGrowth = 2.9f;

    // How much of it must then still stand on its land; the sea is half as good.
    private const float LeastOnLand = 0.5f;
    private const float WorthOfSea = 0.6f;
    private const float CostOfMoving = 0.06f;

    private const float Gap = 0.7f;
    private const int Directions = 12;

    // In heights of capitals, from its place outwards.
    private static readonly SKPoint[] _moves = [SKPoint.Empty, .. new[] { 0.5f, 0.9f, 1.3f, 1.7f }.SelectMany(Ring)];

    private readonly List<StandingName> _standing = [];

    /// <param name="names">All names.</param>
    /// <param name="own">The player's country.</param>
    public IReadOnlyList<StandingName> Choose(IReadOnlyList<NamePlace> names, int own)
    {
        var land = new float[owners.Max() + 1];
        for (var province = 1; province < shapes.ProvinceBoxes.Length; province++)
            land[owners[province]] += shapes.ProvinceBoxes[province].Width * shapes.ProvinceBoxes[province].Height;
        // What is large by itself keeps its place; of the others, the largest country chooses first.
        foreach (var name in names.OrderByDescending(name => name.Country == own).ThenByDescending(name => GrowthOf(name, nearness) <= 1).ThenByDescending(name => land[name.Country]))
        {
            var growth = GrowthOf(name, nearness, name.Country == own);
            if (growth <= MostGrowth || name.Country == own)
                Place(name, growth, name.Country == own);
        }
        return _standing;
    }

    /// <summary>How much larger than planned a name must be written to be read.</summary>
    public static float GrowthOf(NamePlace name, float nearness, bool isOwn = false) =>
        Math.Max(1, (isOwn ? SmallestOwnSizeOf(name) : SmallestSize) / (name.Size * nearness));

    private static float SmallestOwnSizeOf(NamePlace name) =>
        Math.Clamp(LongestOwnName * name.Size / new SKPoint(name.Box.Width, name.Box.Height).Length, SmallestSize, SmallestOwnSize);

    public static SKRect Grow(SKRect box, SKPoint middle, float growth) => new(
        middle.X + (box.Left - middle.X) * growth,
        middle.Y + (box.Top - middle.Y) * growth,
        middle.X + (box.Right - middle.X) * growth,
        middle.Y + (box.Bottom - middle.Y) * growth);

    private static IEnumerable<SKPoint> Ring(float radius) =>
        Enumerable.Range(0, Directions).Select(i => new SKPoint(radius * MathF.Cos(i * MathF.Tau / Directions), radius * MathF.Sin(i * MathF.Tau / Directions)));

    private void Place(NamePlace name, float growth, bool isOwn)
    {
        var middle = new SKPoint(name.Box.MidX, name.Box.MidY);
        var (box, letters) = (Grow(name.Box, middle, growth), name.Boxes.Select(letter => Grow(letter, middle, growth)).ToArray());
        var atHome = MoveBy(SKPoint.Empty);
        if (growth == 1 && !Touches(atHome))
        {
            _standing.Add(atHome);
            return;
        }
        // What is large enough is never left out.
        var (best, bestScore) = growth == 1 || isOwn ? (atHome, 0) : ((StandingName?)null, LeastOnLand);
        foreach (var move in _moves)
        {
            var moved = MoveBy(move);
            if (Touches(moved))
                continue;
            var score = ShareOnLand(moved) - CostOfMoving * move.Length;
            if (score > bestScore)
                (best, bestScore) = (moved, score);
        }
        if (best is not null)
            _standing.Add(best);

        StandingName MoveBy(SKPoint move)
        {
            var shift = new SKPoint(move.X * name.Size * growth, move.Y * name.Size * growth);
            return new StandingName(name, shift, Move(box, shift), [.. letters.Select(letter => Move(letter, shift))]);
        }
    }

    private SKRect Move(SKRect box, SKPoint shift)
    {
        box.Offset(shift);
        box.Inflate(Gap / nearness, Gap / nearness);
        return box;
    }

    /// <summary>Slanting names have large boxes with much room in them: only letters must not touch.</summary>
    private bool Touches(StandingName name)
    {
        foreach (var other in _standing)
        {
            if (!other.Box.IntersectsWith(name.Box))
                continue;
            foreach (var letter in name.Letters)
            {
                if (Array.Exists(other.Letters, letter.IntersectsWith))
                    return true;
            }
        }
        return false;
    }

    private float ShareOnLand(StandingName name) => name.Letters.Average(letter =>
        shapes.World.ProvinceAt(MapPlane.ToMap(new SKPoint(letter.MidX, letter.MidY))) switch
        {
            > 0 and var province => owners[province] == name.Name.Country ? 1f : 0,
            _ => WorthOfSea,
        });
}
