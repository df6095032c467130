using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Startup;

/// <summary>The armies of all countries on the map.</summary>
public sealed partial class GameFactory
{
    public ArmyBase DropArmy(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew)
    {
        var pools = WorldMap.Current!.Pools;
        ArmyBase army = unit.armyBaseUnit.ArmyTypeId switch
        {
            ArmyTypeId.Land => pools.LandArmies.Take(),
            ArmyTypeId.Plane => pools.AirGroups.Take(),
            ArmyTypeId.Ship => pools.Fleets.Take(),
            _ => throw new ArgumentException($"{unit.armyUnit} is no army on the map.", nameof(unit)),
        };
        army.Init(country, unit, place, isNew);
        return army;
    }
}
