using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>The armies of all countries on the map.</summary>
public sealed partial class GameFactory
{
    public ArmyBase DropArmy(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew)
    {
        ArmyBase army = unit.armyBaseUnit.ArmyTypeId switch
        {
            ArmyTypeId.Land => SceneObject.With<LandArmy>(),
            ArmyTypeId.Plane => SceneObject.With<AirplaneBase>(),
            ArmyTypeId.Ship => SceneObject.With<ShipBase>(),
            _ => throw new ArgumentException($"{unit.armyUnit} is no army on the map.", nameof(unit)),
        };
        army.Init(country, unit, place, isNew);
        return army;
    }
}
