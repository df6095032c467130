using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>An explosion on the map. It also goes on while the map is paused, and then removes itself.</summary>
public sealed class MapBlast : MapItem
{
    private const float BombSeconds = 0.8f;
    private const float NuclearSeconds = 3;

    private float _age;

    public MapPoint Place { get; set; }

    /// <summary>How far on the ground a nuclear explosion reaches; 0 for bombs and other missiles.</summary>
    public float KmRadius { get; set; }

    public bool IsNuclear => KmRadius > 0;

    /// <summary>How much of the explosion is over, from 0 to 1.</summary>
    public float Share => Math.Min(1, _age / (IsNuclear ? NuclearSeconds : BombSeconds));

    protected override void Forget() => _age = 0;

    protected override void OnFrame()
    {
        _age += Clock.RealFrameTime;
        if (Share >= 1)
            Map!.Pools.Blasts.GiveBack(this);
    }
}
