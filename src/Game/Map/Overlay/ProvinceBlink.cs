using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>A province that flashes between two colours for a while. It holds while the map is paused.</summary>
public sealed class ProvinceBlink : MapItem
{
    private float _age;

    public int Province { get; set; }

    public Rgba32 StartColour { get; set; }

    public Rgba32 EndColour { get; set; }

    public float Seconds { get; set; }

    /// <summary>Changes of colour in a second.</summary>
    public float Speed { get; set; }

    public Rgba32 Colour
    {
        get
        {
            var share = MathF.Abs((_age * Speed + 1) % 2 - 1);
            return new Rgba32(
                Mix(StartColour.r, EndColour.r, share),
                Mix(StartColour.g, EndColour.g, share),
                Mix(StartColour.b, EndColour.b, share),
                Mix(StartColour.a, EndColour.a, share));
        }
    }

    protected override void OnFrame()
    {
        if (Map is { IsPaused: true })
            return;
        _age += Clock.RealFrameTime;
        if (_age >= Seconds)
            Owner.Destroy();
    }

    private static byte Mix(byte from, byte to, float share) => (byte)(from + (to - from) * share);
}
