using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Media;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>The light comes up, the badge grows into it, and its rays turn as long as one looks.</summary>
public sealed partial class NewRankView : UserControl
{
    private const double LightSeconds = 0.3;
    private const double BadgeSeconds = 0.5;

    // The badge grows a little too far and comes back.
    private const double ShareOfGrowth = 0.7;
    private const double SmallestBadge = 0.6;
    private const double LargestBadge = 1.05;

    private const double DegreesPerSecond = 3;

    // The first picture takes long, and the growth must not be over by then.
    private const double LongestStep = 0.04;

    private readonly ScaleTransform _growth = new();
    private readonly RotateTransform _turn = new();
    private long _lastFrame;
    private double _seconds;

    public NewRankView()
    {
        InitializeComponent();
        _popUpRankImage.RenderTransform = _growth;
        _rays.RenderTransform = _turn;
    }

    public bool IsSettled => _seconds >= BadgeSeconds;

    public void Begin() => _seconds = 0;

    /// <summary>Called with every frame.</summary>
    public void Advance()
    {
        var now = Stopwatch.GetTimestamp();
        _seconds += Math.Min(Stopwatch.GetElapsedTime(_lastFrame, now).TotalSeconds, LongestStep);
        _lastFrame = now;
        _glow.Opacity = _rays.Opacity = Math.Min(1, _seconds / LightSeconds);
        _growth.ScaleX = _growth.ScaleY = SizeAt(Math.Min(1, _seconds / BadgeSeconds));
        _turn.Angle = _seconds * DegreesPerSecond;
    }

    private static double SizeAt(double time) => time < ShareOfGrowth
        ? double.Lerp(SmallestBadge, LargestBadge, 1 - Math.Pow(1 - time / ShareOfGrowth, 2))
        : double.Lerp(LargestBadge, 1, (time - ShareOfGrowth) / (1 - ShareOfGrowth));
}
