/*
 * Swings the alpha of a picture along a cosine between its value at the start and LeastAlpha.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Lets a picture fade and come back, for ever.</summary>
public sealed class ShineEffect : Behaviour
{
    private const float LeastAlpha = 0.3f;

    private float _startAlpha;
    private double _start;

    public Look? TargetImage { get; set; }

    /// <summary>Seconds from bright to bright.</summary>
    public float ShineDuration { get; set; } = 1;

    protected override void OnStarted()
    {
        // Start alpha and time are taken together, so the wave begins at the picture's own alpha
        // without a jump.
        if (TargetImage is null)
            Log.Error("Target Image is not assigned!");
        else
            (_startAlpha, _start) = (TargetImage.Alpha, Clock.Time);
    }

    protected override void EachFrame()
    {
        // With a duration of 1, half a second gives a cosine of -1 and so LeastAlpha.
        var turn = (Clock.Time - _start) / ShineDuration * Math.Tau;
        TargetImage?.Alpha = float.Lerp(_startAlpha, LeastAlpha, (1 - (float)Math.Cos(turn)) / 2);
    }
}
