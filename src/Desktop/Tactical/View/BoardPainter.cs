using System.Globalization;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints one frame of a battle over its land: marks, units from back to front, fire and shots, and last the panels, which nothing covers.</summary>
internal sealed class BoardPainter : IDisposable
{
    // Above the middle of a unit's cell
    public const float PanelHeight = 42;
    public const float PlanePanelHeight = 68;
    private const float NewsHeight = PanelHeight + 15;

    private static readonly SKColor _way = new(0xFFFFEB6B);
    private static readonly SKColor _wayEdge = new(0x1A, 0x14, 0x06, 150);
    private static readonly SKColor _loss = new(0xFFFF8A70);

    private readonly Veil _veil = new();

    /// <summary>Takes the frame down. It never changes afterwards: the window draws it on a thread of its own.</summary>
    /// <param name="stage">The land and its pictures.</param>
    /// <param name="snapshot">What happens there.</param>
    /// <param name="view">The part of the land that is seen.</param>
    /// <param name="size">The window in pixels.</param>
    public SKPicture Record(Stage stage, BoardSnapshot snapshot, SKRect view, SKSize size)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(size));
        // While the zoom is on its way, all pictures are stretched; at its end they fit exactly.
        var stretch = size.Width / (view.Width * stage.Scale);
        if (MathF.Abs(stretch - 1) > 0.001f)
            canvas.Scale(stretch);
        using var brush = new Brush(canvas, view.Location, stage.Scale);
        var corner = brush.ToPixel(stage.Area.Location);
        canvas.DrawImage(stage.Land, MathF.Round(corner.X), MathF.Round(corner.Y), Paints.Smooth);
        _veil.Paint(brush, stage, snapshot.Reach);
        PaintRange(brush, stage, snapshot.Range);
        PaintGround(brush, stage, snapshot);
        PaintWay(brush, stage, snapshot);
        PaintUnits(brush, stage, snapshot);
        foreach (var unit in snapshot.Units.Where(unit => unit is { IsWreck: false, HasPanel: true }))
            PaintPanel(brush, stage, unit);
        return recorder.EndRecording();
    }

    public void Dispose() => _veil.Dispose();

    private static void PaintRange(Brush brush, Stage stage, IReadOnlyList<Hex> range)
    {
        if (range.Count == 0)
            return;
        using var rim = stage.Terrain.Rim(range);
        using var dashes = SKPathEffect.CreateDash([9, 6], 0);
        using var edge = Paints.Line(_wayEdge, 5);
        using var line = Paints.Line(_loss, 2.6f);
        (edge.PathEffect, line.PathEffect) = (dashes, dashes);
        brush.Turned(SKPoint.Empty, 0, canvas =>
        {
            canvas.DrawPath(rim, edge);
            canvas.DrawPath(rim, line);
        });
    }

    /// <summary>What lies flat: craters, tracks, rings.</summary>
    private static void PaintGround(Brush brush, Stage stage, BoardSnapshot snapshot)
    {
        var pictures = EffectPictures.Of(stage.Landscape);
        foreach (var crater in snapshot.Craters.Where(crater => !stage.Terrain.IsOnBridge(BoardPlan.Locate(crater.Place))))
            brush.Puff(pictures.Crater, stage.Terrain.Stand(crater.Place) + new SKPoint(0, 5), 27 * crater.Size, 0.6f, flatness: 0.6f);
        foreach (var unit in snapshot.Units.Where(unit => !unit.IsWreck && !unit.IsInAir))
        {
            var place = stage.Terrain.Stand(unit.Place);
            if (unit is { HasMoved: true, Shape: UnitShape.Vehicles })
                brush.Turned(place, 0, canvas => PaintTracks(canvas, pictures.Tracks, unit.FacesLeft));
            if (RingOf(unit) is { } ring)
                brush.Put(stage.Stamps.Get(new RingLook(ring, stage.Scale)), place + new SKPoint(0, 3));
        }
    }

    private static void PaintTracks(SKCanvas canvas, SKImage tracks, bool toTheLeft)
    {
        canvas.Scale(toTheLeft ? -1 : 1, 1);
        canvas.DrawImage(tracks, SKRect.Create(-112, -12, 120, 30), Paints.Smooth);
    }

    private static RingKind? RingOf(UnitSight unit) => unit switch
    {
        { IsTarget: true } => RingKind.Target,
        { Mark: UnitMark.Selected } => RingKind.Selected,
        { Mark: UnitMark.Ready } => RingKind.Ready,
        _ => null,
    };

    private static void PaintWay(Brush brush, Stage stage, BoardSnapshot snapshot)
    {
        if (snapshot.Pointed is { } pointed)
        {
            using var outline = stage.Terrain.Outline(pointed, 0.9f);
            brush.Turned(SKPoint.Empty, 0, canvas => PaintPointed(canvas, outline));
        }
        if (snapshot.Way.Count == 0 || snapshot.Units.FirstOrDefault(unit => unit.Mark == UnitMark.Selected) is not { } walker)
            return;
        var steps = snapshot.Way.Reverse().Select(hex => stage.Terrain.Stand(new(hex.Column, hex.Row + (hex.Column & 1) / 2f)) + new SKPoint(0, 4));
        using var line = Curve.Through([stage.Terrain.Stand(walker.Place) + new SKPoint(0, 4), .. steps]);
        using var measure = new SKPathMeasure(line);
        for (var distance = 46f; distance < measure.Length - 8; distance += 11)
        {
            var dot = measure.GetPosition(distance);
            brush.Oval(dot + new SKPoint(0, 1), 4.2f, 3.1f, _wayEdge);
            brush.Oval(dot, 3.1f, 2.2f, _way);
        }
    }

    private static void PaintPointed(SKCanvas canvas, SKPath outline)
    {
        using var light = Paints.Fill(_way.WithAlpha(52));
        using var edge = Paints.Line(_wayEdge.WithAlpha(110), 4);
        using var line = Paints.Line(_way, 2);
        canvas.DrawPath(outline, light);
        canvas.DrawPath(outline, edge);
        canvas.DrawPath(outline, line);
    }

    private static void PaintUnits(Brush brush, Stage stage, BoardSnapshot snapshot)
    {
        var painter = new UnitPainter(brush, stage, snapshot.Time);
        var fromBack = snapshot.Units.OrderBy(unit => unit.Place.Y).ToList();
        foreach (var unit in fromBack.Where(unit => !unit.IsInAir))
            painter.Paint(unit);
        foreach (var wreck in fromBack.Where(unit => unit.IsWreck))
            SmokePainter.PaintFire(brush, stage, stage.Terrain.Stand(wreck.Place), Math.Min(1, (1 - wreck.Burnt!.Value) * 4), snapshot.Time);
        foreach (var hit in snapshot.Hits)
            HitPainter.Paint(brush, stage, hit);
        foreach (var unit in fromBack.Where(unit => unit is { IsInAir: false, SinceShot: < SmokePainter.SecondsOfFlash }))
            SmokePainter.PaintMuzzle(brush, stage, unit);
        foreach (var shot in snapshot.Shots)
            ShotPainter.Paint(brush, stage, shot);
        foreach (var unit in fromBack.Where(unit => unit.IsInAir))
            painter.Paint(unit);
    }

    private static void PaintPanel(Brush brush, Stage stage, UnitSight unit)
    {
        var height = unit is { IsInAir: true, Heading: not null } ? PlanePanelHeight : PanelHeight;
        var place = stage.Terrain.Stand(unit.Place);
        brush.Put(stage.Stamps.Get(UnitPanelLook.Of(unit, stage.Scale)), place - new SKPoint(0, height));
        var newsHeight = NewsHeight + height - PanelHeight;
        foreach (var news in FindNews(unit, stage.Scale))
        {
            brush.Put(stage.Stamps.Get(news), place - new SKPoint(0, newsHeight));
            newsHeight += news.Size;
        }
    }

    /// <summary>What the last attacks have done, else what the next one would. One shot may miss while the loss from another is still being read.</summary>
    private static IEnumerable<LossLook> FindNews(UnitSight unit, float scale)
    {
        if (unit.Loss > 0)
            yield return new LossLook(string.Create(CultureInfo.InvariantCulture, $"- {unit.Loss}"), _loss, 23, scale);
        if (unit.IsMissed)
            yield return new LossLook(Texts.Find("battle.miss", ReaderLanguage.Current.Number), Colours.Text, 13, scale);
        if (unit is { Loss: 0, IsMissed: false, ExpectedLoss: var (least, most) })
            yield return new LossLook(string.Create(CultureInfo.InvariantCulture, $"{least} - {most}"), Colours.Bright, 15, scale);
    }
}
