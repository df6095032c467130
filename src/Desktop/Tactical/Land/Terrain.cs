using System.Numerics;
using Kestrava.Game.Tactical;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The lie of the land: how far each point of the flat board is lifted, and so where on the picture it is seen.</summary>
internal sealed class Terrain
{
    private const float BridgeHeight = 7;
    private const float Plain = 3.4f;
    private const float RiverBed = -3.5f;

    // So many pieces make the side of a cell follow the ground.
    private const int PiecesPerSide = 4;

    private readonly bool _hasDunes;
    private readonly SKRect _board;

    /// <param name="plan">The flat board.</param>
    /// <param name="hasDunes">Whether the wind has shaped the ground.</param>
    /// <param name="area">How much of the land around the board may be asked for.</param>
    public Terrain(BoardPlan plan, bool hasDunes, SKRect area)
    {
        (Plan, _hasDunes, _board) = (plan, hasDunes, SKRect.Inflate(plan.Board, 5, 5));
        Water = new Waterway(plan);
        Kinds = new GroundKinds(plan, Water, area);
    }

    public BoardPlan Plan { get; }

    public Waterway Water { get; }

    public GroundKinds Kinds { get; }

    public float HeightAt(float x, float y) => HeightAt(x, y, Kinds.At(x, y));

    public float HeightAt(float x, float y, Vector3 kinds)
    {
        var (hill, river) = (kinds.X, kinds.Y);
        var soft = NoiseTile.Soft.At(x * 0.62f, y * 0.9f);
        var rough = NoiseTile.Rough.At(x * 0.9f + 60, y * 1.25f);
        var height = Plain + soft * (6.5f + 8 * DistanceFromBoard(x, y)) + rough * 0.9f
            + hill * hill * (2.2f - 1.2f * hill) * (21 + 9 * soft) + hill * (0.5f - MathF.Abs(rough)) * 5;
        if (_hasDunes)
            height += (1 - MathF.Abs(NoiseTile.Soft.At(x * 1.1f + y * 0.5f, y * 1.9f - x * 0.3f + 90)) * 2.2f) * 4.2f;
        return height + (RiverBed - height) * river;
    }

    /// <summary>Where a point of the flat board is seen.</summary>
    public SKPoint Lift(SKPoint flat) => new(flat.X, flat.Y - HeightAt(flat.X, flat.Y));

    /// <summary>Where somebody stands: on the ground, or on a bridge.</summary>
    public SKPoint Stand(BoardPoint point)
    {
        var flat = BoardPlan.Locate(point);
        return IsOnBridge(flat) ? new SKPoint(flat.X, flat.Y - BridgeHeight) : Lift(flat);
    }

    public bool IsOnBridge(SKPoint flat) => Plan.HexAt(flat) is { } hex && Water.Bridges.Contains(hex);

    /// <summary>The cell that is seen at a point.</summary>
    public Hex? HexAt(SKPoint seen)
    {
        var flat = seen;
        for (var i = 0; i < 4; i++)
            flat.Y = seen.Y + HeightAt(flat.X, flat.Y);
        return Plan.HexAt(flat);
    }

    /// <summary>The outline of a cell as it lies on the ground.</summary>
    public SKPath Outline(Hex hex, float size = 1)
    {
        var path = new SKPath();
        path.MoveTo(Lift(BoardPlan.Corner(hex, 0, size)));
        for (var side = 0; side < Hex.Sides; side++)
            ContinueAlong(path, hex, side, size);
        path.Close();
        return path;
    }

    /// <summary>The line around a group of cells.</summary>
    public SKPath Rim(IReadOnlyCollection<Hex> cells)
    {
        var rim = new SKPath();
        foreach (var hex in cells)
        {
            for (var side = 0; side < Hex.Sides; side++)
            {
                if (!cells.Contains(hex.Across(side)))
                    AddSide(rim, hex, side);
            }
        }
        return rim;
    }

    /// <summary>Adds one side of a cell to a path.</summary>
    public void AddSide(SKPath path, Hex hex, int side)
    {
        path.MoveTo(Lift(BoardPlan.Corner(hex, side)));
        ContinueAlong(path, hex, side, 1);
    }

    private void ContinueAlong(SKPath path, Hex hex, int side, float size)
    {
        var (from, to) = (BoardPlan.Corner(hex, side, size), BoardPlan.Corner(hex, side + 1, size));
        for (var i = 1; i <= PiecesPerSide; i++)
        {
            var share = (float)i / PiecesPerSide;
            path.LineTo(Lift(new SKPoint(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share)));
        }
    }

    /// <summary>From 0 on the board to 1 well beyond its edge: out there hills hide nobody and may be higher.</summary>
    private float DistanceFromBoard(float x, float y)
    {
        var aside = MathF.Max(_board.Left - x, x - _board.Right) / 90;
        return Math.Clamp(MathF.Max(aside, MathF.Max((y - _board.Bottom) / 60, (_board.Top - y) / 40)), 0, 1);
    }
}
