using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>An army that only stands for one on the map, without any rules behind it.</summary>
public sealed class SampleArmy : MovingObject
{
    public override ArmyPiece? Piece => Look;

    public ArmyPiece Look { get; set; }

    public static SampleArmy Place(MapPoint place, string flag, string unit, int count, TerrainCapability ground = TerrainCapability.OnlyGround)
    {
        var army = new SceneObject(unit, WorldMap.Current!.Owner).AddComponent<SampleArmy>();
        army.Look = new ArmyPiece(new Sprite(SpriteCategory.Flag, flag), new Sprite(SpriteCategory.Unit, unit), count) { IsSeenFromAbove = ground == TerrainCapability.Any };
        army.TerrainCapability = ground;
        army.PlaceAt(place);
        return army;
    }
}
