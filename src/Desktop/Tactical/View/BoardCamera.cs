using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Looks at the board: the wheel goes nearer, dragging and arrow keys move. It glides to where it was sent, and never leaves the land.</summary>
internal sealed class BoardCamera
{
    private const float Nearest = 1 / 1.75f;
    private const float SharePerNotch = 0.82f;
    private const float GlidePerSecond = 9;
    private const float UnitsPerSecond = 620;
    private const float Reached = 0.002f;

    // How much of the land is seen, by its width, and where the middle of that lies.
    private float _share = 1;
    private float _shareGoal = 1;
    private SKPoint _centre;
    private SKPoint _centreGoal;
    private SKRect _land;

    /// <summary>The part of the land in the window.</summary>
    public SKRect View => Around(_centre, _share);

    /// <summary>How large things are, compared with the view of all land.</summary>
    public float Zoom => 1 / _share;

    /// <summary>Whether the zoom is on its way.</summary>
    public bool IsZooming => _share != _shareGoal;

    /// <summary>Takes over what can be seen at most.</summary>
    public void Look(SKRect land)
    {
        if (land == _land)
            return;
        _land = land;
        _centreGoal = _centre = Keep(_centre, _share);
    }

    /// <summary>Goes nearer or away; the point under the pointer stays there.</summary>
    public void ZoomAt(SKPoint point, float notches)
    {
        var share = Math.Clamp(_shareGoal * MathF.Pow(SharePerNotch, notches), Nearest, 1);
        var way = share / _shareGoal;
        _centreGoal = Keep(new SKPoint(point.X + (_centreGoal.X - point.X) * way, point.Y + (_centreGoal.Y - point.Y) * way), share);
        _shareGoal = share;
    }

    /// <summary>Moves at once by what the pointer has dragged.</summary>
    public void Drag(SKPoint way) => _centreGoal = _centre = Keep(_centre - way, _share);

    /// <param name="direction">Where the arrow keys point, 1 or -1 each way.</param>
    /// <param name="seconds">For how long they have been held since the last call.</param>
    public void Steer(SKPoint direction, float seconds)
    {
        var way = UnitsPerSecond * _shareGoal * seconds;
        _centreGoal = Keep(new SKPoint(_centreGoal.X + direction.X * way, _centreGoal.Y + direction.Y * way), _shareGoal);
    }

    public void Glide(float seconds)
    {
        var part = Math.Min(1, GlidePerSecond * seconds);
        _share += (_shareGoal - _share) * part;
        _centre += new SKPoint((_centreGoal.X - _centre.X) * part, (_centreGoal.Y - _centre.Y) * part);
        if (MathF.Abs(_shareGoal - _share) < Reached)
            _share = _shareGoal;
        if (SKPoint.Distance(_centre, _centreGoal) < 0.3f)
            _centre = _centreGoal;
    }

    private SKRect Around(SKPoint centre, float share) =>
        SKRect.Create(centre.X - _land.Width * share / 2, centre.Y - _land.Height * share / 2, _land.Width * share, _land.Height * share);

    private SKPoint Keep(SKPoint centre, float share)
    {
        var (aside, upright) = (_land.Width * (1 - share) / 2, _land.Height * (1 - share) / 2);
        return new SKPoint(
            Math.Clamp(centre.X, _land.MidX - aside, _land.MidX + aside), Math.Clamp(centre.Y, _land.MidY - upright, _land.MidY + upright));
    }
}
