using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws the ways that the player's armies still have before them; that of the selected one stands out.</summary>
internal static class RoutePainter
{
    private const float GoalKm = 15;
    private const float GoalRadius = 4.5f;

    // An army that stands at the goal covers what is written so close to it.
    private const float ArmyReach = 34;

    private static readonly SKColor _yellow = new(0xFF, 0xEB, 0x6B);
    private static readonly SKColor _casing = Colours.Edge.WithAlpha(110);

    /// <summary>The player's armies that are on their way, in view or not.</summary>
    public static List<(MovingObject Army, ArmyPiece Piece)> Marching(MapMoment moment)
    {
        var marching = new List<(MovingObject, ArmyPiece)>();
        foreach (var army in moment.Map.MovingObjects)
        {
            if (army is { IsMoving: true, IsActiveAndEnabled: true, Piece: { Standing: Standing.Own } piece })
                marching.Add((army, piece));
        }
        return marching;
    }

    public static void Paint(SKCanvas canvas, MapMoment moment, StampStore stamps, List<(MovingObject Army, ArmyPiece Piece)> marching)
    {
        var (pixel, view) = (moment.PixelScale, moment.View);
        var others = new Dashes(SKRect.Create(view.Width, view.Height), 5 * pixel, 5 * pixel);
        MovingObject? selected = null;
        foreach (var (army, piece) in marching)
        {
            if (piece.IsSelected)
                selected = army;
            else
                AddOther(army);
        }
        others.Paint(canvas, _yellow);
        if (selected is null)
            return;
        foreach (var part in WayBack(selected, moment))
            PaintSelected(canvas, part, pixel);
        PaintGoal(canvas, moment, selected.WayAhead.Last());

        void AddOther(MovingObject army)
        {
            foreach (var part in WayBack(army, moment))
                others.Add(part);
            var goal = moment.Locate(army.WayAhead.Last());
            if (moment.Sees(goal, GoalRadius * pixel))
                stamps.Get(new GoalLook(GoalRadius * pixel)).Put(canvas, goal);
        }
    }

    /// <summary>Tells at the goals how long the ways still take.</summary>
    public static void PaintDurations(SKCanvas canvas, MapMoment moment, StampStore stamps, List<(MovingObject Army, ArmyPiece Piece)> marching)
    {
        foreach (var (army, piece) in marching)
        {
            if (piece.Duration is not { } duration)
                continue;
            var goal = army.WayAhead.Last();
            using var disc = CirclePainter.Outline(moment, goal, GoalKm);
            var isTaken = moment.Map.MovingObjects.Any(other =>
                other != army && other.IsActiveAndEnabled && SKPoint.Distance(moment.Locate(other.Position), moment.Locate(goal)) < ArmyReach * moment.PixelScale);
            var label = stamps.Get(new LabelLook(duration, Colours.Text, moment.PixelScale));
            label.Put(canvas, new SKPoint(disc.Bounds.MidX, disc.Bounds.Bottom + (isTaken ? ArmyReach : 6) * moment.PixelScale));
        }
    }

    /// <summary>What is to be seen of the way, from its far end back to the army.</summary>
    private static IEnumerable<MapPoint> DrawnWay(MovingObject army)
    {
        var points = army.WayAhead.Reverse().ToList();
        var hidden = army.WayDrawn >= 1 ? 0 : (1 - army.WayDrawn) * points.Zip(points.Skip(1), (from, to) => from.KmTo(to)).Sum();
        for (var i = 0; i < points.Count; i++)
        {
            var km = hidden > 0 && i + 1 < points.Count ? points[i].KmTo(points[i + 1]) : 0;
            if (hidden <= 0 || i == points.Count - 1)
                yield return points[i];
            else if (km > hidden)
                yield return points[i].Towards(points[i + 1], hidden / km);
            hidden -= km;
        }
    }

    /// <summary>
    /// The way from its goal to the army, so that dashes lie still while it is used up. One that leaves the map at its
    /// left or right end comes back at the other, in a part of its own.
    /// </summary>
    private static IEnumerable<SKPoint[]> WayBack(MovingObject army, MapMoment moment)
    {
        var part = new List<SKPoint>();
        MapPoint? last = null;
        foreach (var point in DrawnWay(army))
        {
            if (last is { } before && Route.PassesMapEdge(before, point))
            {
                yield return [.. part];
                part.Clear();
            }
            part.Add(moment.Locate(point));
            last = point;
        }
        yield return [.. part];
    }

    private static void PaintSelected(SKCanvas canvas, SKPoint[] points, float pixel)
    {
        using var way = new SKPath();
        way.MoveTo(points[0]);
        for (var i = 1; i < points.Length - 1; i++)
        {
            // Corners are rounded: an army does not turn on the spot.
            way.QuadTo(points[i], new SKPoint((points[i].X + points[i + 1].X) / 2, (points[i].Y + points[i + 1].Y) / 2));
        }
        way.LineTo(points[^1]);
        using var line = Paints.Line(_casing, 5 * pixel);
        canvas.DrawPath(way, line);
        using var dashes = SKPathEffect.CreateDash([9 * pixel, 6 * pixel], 0);
        (line.Color, line.StrokeWidth, line.PathEffect) = (_yellow, 3 * pixel, dashes);
        canvas.DrawPath(way, line);
    }

    private static void PaintGoal(SKCanvas canvas, MapMoment moment, MapPoint goal)
    {
        using var disc = CirclePainter.Outline(moment, goal, GoalKm);
        // The larger it is on the screen, the less it may hide.
        using var fill = Paints.Fill(Colours.Selection.Fade(Math.Clamp(18 * moment.PixelScale / disc.Bounds.Width, 0.2f, 0.55f)));
        canvas.DrawPath(disc, fill);
        using var edge = Paints.Line(Colours.Selection, 1.5f * moment.PixelScale);
        canvas.DrawPath(disc, edge);
    }
}
