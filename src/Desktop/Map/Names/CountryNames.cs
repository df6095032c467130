using System.Collections.Concurrent;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The names of all countries for one state of the borders, and which of them stand at which zoom.</summary>
internal sealed class CountryNames(MapShapes shapes, IReadOnlyList<int> owners, LocalNames local, IReadOnlyList<NamePlace> places)
{
    private const int StepsPerDoubling = 6;

    private readonly ConcurrentDictionary<(int Step, int Own), IReadOnlyList<StandingName>> _standing = [];

    public static CountryNames None { get; } = new(null!, [], null!, []);

    /// <summary>The names that stand at a zoom, those that matter most first. They change only at certain steps of it.</summary>
    /// <param name="nearness">See <see cref="MapView.Nearness"/>.</param>
    /// <param name="own">The player's country, or 0.</param>
    public IReadOnlyList<StandingName> At(float nearness, int own)
    {
        if (places.Count == 0)
            return [];
        return _standing.GetOrAdd((StepAt(nearness), own), key => new NameLayout(shapes, owners, NearnessOf(key.Step)).Choose(places, key.Own));
    }

    /// <inheritdoc cref="LocalNames.Write"/>
    public NamesInView WriteAnew(MapView view, IReadOnlyList<StandingName> standing, bool isBesideLists, NamesInView last) =>
        places.Count == 0 ? NamesInView.None : local.Write(view, standing, isBesideLists, last);

    private static int StepAt(float nearness) => (int)MathF.Floor(MathF.Log2(nearness) * StepsPerDoubling);

    private static float NearnessOf(int step) => MathF.Pow(2, (float)step / StepsPerDoubling);
}
