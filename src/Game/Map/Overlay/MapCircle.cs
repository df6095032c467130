using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>A disc or ring on the ground, such as a range. Switch its object off to hide it.</summary>
public sealed class MapCircle : MapItem
{
    public MapPoint Centre { get; set; }

    public float RadiusKm { get; set; }

    /// <summary>Where the coloured ring begins and ends, as shares of the radius; 0 to 1 is a full disc.</summary>
    public float RingStart { get; set; }

    public float RingEnd { get; set; } = 1;

    public Rgba Colour { get; set; } = new(1, 1, 1, 1);

    /// <summary>Higher ones lie over lower ones.</summary>
    public int Order { get; set; }
}
