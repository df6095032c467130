using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map.Overlay;

/// <summary>A picture that stays at its place on the map, such as a building.</summary>
public class MapMarker : MapItem
{
    public MapPoint Position { get; set; }

    public Sprite? Sprite { get; set; }

    /// <summary>The size on the map; 0.0001 is that of a building.</summary>
    public float Scale { get; set; } = 0.0001f;
}
