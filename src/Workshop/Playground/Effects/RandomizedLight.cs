using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>A flickering light: as bright as the mean of the last few random values.</summary>
public sealed class RandomizedLight : Behaviour
{
    // The sum is kept in whole numbers, so that it never drifts away from its parts.
    private const int IntensityScale = 100;

    private int[] _samples = [];
    private int _sum;
    private int _next;

    /// <summary>Without one, that of its own object.</summary>
    public Light? TargetLight { get; set; }

    public float MinIntensity { get; set; }

    public float MaxIntensity { get; set; } = 1;

    /// <summary>How many values are in the mean; the more, the calmer.</summary>
    public int Smoothing { get; set; } = 5;

    protected override void OnStarted()
    {
        TargetLight ??= Owner.GetComponent<Light>();
        _samples = new int[Math.Max(1, Smoothing)];
        foreach (var _ in _samples)
            Draw();
    }

    protected override void EachFrame()
    {
        TargetLight?.Intensity = _sum / (float)(_samples.Length * IntensityScale);
        Draw();
    }

    private void Draw()
    {
        var sample = (int)(Dice.Looks.Range(MinIntensity, MaxIntensity) * IntensityScale);
        _sum += sample - _samples[_next];
        _samples[_next] = sample;
        _next = (_next + 1) % _samples.Length;
    }
}
