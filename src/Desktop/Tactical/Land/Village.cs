/*
 * Places a fixed set of houses around the board, handing each place and its stamp to the caller's
 * add.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Houses around the board: a village with its church in the haze, and farms at both sides.</summary>
internal static class Village
{
    private static readonly (SKPoint Place, int Kind)[] _farAway =
        [(new(-218, 101), 0), (new(-198, 97), 1), (new(-236, 96), 2), (new(-180, 104), 0), (new(-210, 92), Masonry.Church), (new(-160, 98), 2)];

    private static readonly (SKPoint Place, int Kind)[] _onTheLeft = [(new(58, 300), 1), (new(36, 292), 0), (new(40, 345), 2)];
    private static readonly (SKPoint Place, int Kind)[] _onTheRight = [(new(-54, 352), 2), (new(-36, 396), 1), (new(-74, 398), 0)];

    public static void Build(BoardPlan plan, Masonry masonry, Action<SKPoint, Stamp> add)
    {
        // Each kind is painted once and shared by its houses. The kinds in the tables are indices
        // here, so none may exceed Masonry.Church.
        var kinds = Enumerable.Range(0, Masonry.Church + 1).Select(masonry.House).ToArray();
        // Far and right-hand places count from the field's right edge, so they move with the
        // board's width.
        var right = new SKPoint(plan.Field.Right, 0);
        foreach (var (place, kind) in _farAway.Concat(_onTheRight))
            add(place + right, kinds[kind]);
        foreach (var (place, kind) in _onTheLeft)
            add(place, kinds[kind]);
    }
}
