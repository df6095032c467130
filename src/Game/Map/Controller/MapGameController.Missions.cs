using Kestrava.Game.Core;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Map;

/// <summary>What a mission of the campaign gives the player's country to begin with.</summary>
public sealed partial class MapGameController
{
    public void MissionStartArmy(IEnumerable<StartArmyUnitData> armies, bool isRandom)
    {
        foreach (var army in armies)
        {
            if (map.GetMissionProvince(this, army.provincePositionIndex, isRandom).RaiseArmy(this, Services.StaticData.GetUnitConfigByType(army.armyUnit)!) is not null)
                Services.GameData.AddGameSessionXP(XPType.CreateUnit);
        }
    }

    public void MissionStartBuilding(IEnumerable<StartBuildingData> buildings, bool isRandom)
    {
        foreach (var building in buildings)
        {
            var province = map.GetMissionProvince(this, building.provincePositionIndex, isRandom).Index;
            Services.Buildings.BuildBuildingPlayer(
                province, building.startBuildingType, level: 0, buildingPrice: 0, isMission: true, isUpgrade: false, targetSlot: null);
        }
    }

    public void MissionStartRebel(IEnumerable<StartRebelData> revolts, bool isRandom)
    {
        foreach (var revolt in revolts)
            DoRevolt(revolt.provincePositionIndex, isRandom);
    }
}
