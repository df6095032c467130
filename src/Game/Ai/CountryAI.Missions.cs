using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>The state in which a mission of the campaign wants the country to begin.</summary>
public sealed partial class CountryAI
{
    private const int RecruitsPerMissionRecruit = 10;

    public void InitMissionStartSettings(StartCountryData start)
    {
        if (start.isStartTehnologies)
            techTree.Learn(start.startTechologies);
        if (start.isStartArmy)
            MissionStartArmy(start.startArmyUnitDatas, start.randomProvincesArmyPosition);
        if (start.isStartBuildings)
            MissionStartBuilding(start.startBuildingDatas, start.randomProvincesBuildingPosition);
        if (start.isWar)
        {
            foreach (var enemy in start.warCountries)
                _world.Diplomacy.DeclareWar(CountryIndex, enemy, isAbleToCallAlliance: false);
        }
        if (start.isAlliance)
        {
            foreach (var ally in start.playerAllianceCountries)
                StandBy(ally);
        }
        if (start.isStartRebel)
            MissionStartRebel(start.startRebelDatas, start.randomProvincesRebelPosition);
        _world.Player.StartRoutine(SetMissionResources(start));
    }

    private void MissionStartArmy(List<StartArmyUnitData> armies, bool isRandom)
    {
        foreach (var army in armies)
            _world.Map.GetMissionProvince(this, army.provincePositionIndex, isRandom).RaiseArmy(this, _world.StaticData.GetUnitConfigByType(army.armyUnit)!);
    }

    /// <summary>The country pays for its buildings: what it can't afford is left out.</summary>
    private void MissionStartBuilding(List<StartBuildingData> buildings, bool isRandom)
    {
        foreach (var building in buildings)
            _world.Buildings.BuildBuildingAI(this, _world.Map.GetMissionProvince(this, building.provincePositionIndex, isRandom).Index, building.startBuildingType);
    }

    private void MissionStartRebel(List<StartRebelData> revolts, bool isRandom)
    {
        foreach (var revolt in revolts)
        {
            if (isRandom)
                DoRevolt();
            else
                DoRevolt(_world.Map.Provinces[revolt.provincePositionIndex]);
        }
    }

    /// <summary>An alliance of old, without a treaty. The player's side of it is set with the rest of the player's start.</summary>
    private void StandBy(int ally)
    {
        diplomaticReletions.GetCountryRelation(ally)?.isAlliance = true;
        _world.Countries.GetCountryAI(ally)?.diplomaticReletions.GetCountryRelation(CountryIndex)?.isAlliance = true;
    }

    /// <summary>Comes last, as buildings, wars and revolts have their price.</summary>
    private IEnumerator<Wait> SetMissionResources(StartCountryData start)
    {
        yield return Wait.RealSeconds(1);
        if (!_isActing)
            yield break;
        countryEconomy.Money.Value = start.money;
        countryEconomy.Recruit.Value = RecruitsPerMissionRecruit * start.recruit;
        countryEconomy.Power.Value = start.power;
        countryEconomy.ChangeCountryStability((int)(start.stability - countryEconomy.Stability.Value), true);
    }
}
