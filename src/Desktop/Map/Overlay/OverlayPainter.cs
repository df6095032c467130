using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws all that lies over the land and changes with each frame, from the ground up.</summary>
internal sealed class OverlayPainter(MapShapes shapes)
{
    private readonly AreaPainter _areas = new(shapes);
    private readonly CirclePainter _circles = new(shapes);
    private readonly ProvinceNamePainter _names = new(shapes);
    private readonly ArmyLayer _armies = new();
    private readonly IconStore _icons = new();
    private readonly StampStore _stamps = new();

    public void Follow(MapMoment moment) => _armies.Follow(moment);

    public ArmyHit? ArmyAt(MapMoment moment, SKPoint pixel) => _armies.HitAt(moment, pixel);

    /// <summary>Takes the frame down as it is now. It never changes afterwards: the window draws it on a thread of its own.</summary>
    /// <param name="moment">What is to be seen.</param>
    /// <param name="content">The land below.</param>
    /// <param name="hovered">The province under the pointer, or 0.</param>
    public SKPicture Record(MapMoment moment, MapContent content, int hovered)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(moment.View.Width, moment.View.Height));
        _areas.Paint(canvas, moment, hovered);
        _circles.Paint(canvas, moment);
        RoutePainter.Paint(canvas, moment);
        _names.Paint(canvas, moment, content, _armies.Boxes);
        MarkerPainter.Paint(canvas, moment, _icons, _stamps);
        _armies.Paint(canvas, _stamps);
        RoutePainter.PaintDurations(canvas, moment, _stamps);
        MissilePainter.Paint(canvas, moment, _icons);
        BlastPainter.Paint(canvas, moment);
        _stamps.Advance();
        return recorder.EndRecording();
    }
}
