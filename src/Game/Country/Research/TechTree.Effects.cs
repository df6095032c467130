/*
 * Applies technologies to the country's economy, army and research. Finished research, start
 * levels, learning by number or from another country and the reopening of empty branches all end
 * in DoTechAbility. That method does not ask whether a technology is already known, and many
 * effects add to running totals, so a second call would count them twice. Keeping repeats out is
 * up to the callers.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Country;

/// <summary>What technologies change in the country.</summary>
public sealed partial class TechTree
{
    /// <summary>Gives the country a technology with all it brings.</summary>
    public void DoTechAbility(TechConfig techConfig)
    {
        // Recorded ahead of the switch, so a technology whose type has no case is still recorded
        // and merely has no effect.
        Record(techConfig.techId);
        var economy = _country.countryEconomy;
        var army = _country.army;
        switch (techConfig.modificatorTechType)
        {
            case ModificatorTechType.MoneyIncomeUp:
                // Each such technology adds its step to what is there: three of them come to 0.06.
                economy.taxTechIncomePoints += 0.02f;
                break;
            case ModificatorTechType.DiplomaticPointsIncomeUp:
                _country.diplomaticReletions.diplomaticCoefPoints++;
                break;
            case ModificatorTechType.AdminSpendingLow:
                economy.adminSpendingLowPoints++;
                break;
            case ModificatorTechType.SienceTimeDecrese:
                ChangeResearchTechTimeCoef(0.03f, false);
                break;
            case ModificatorTechType.ConstructionBuildTimeUp:
                economy.ChangeConstructionBuildTimeCoef(0.03f, false);
                break;
            case ModificatorTechType.ConstructionPriceLow:
                economy.buildingCostTechModificator -= 0.02f;
                break;
            case ModificatorTechType.AddTechSlot:
                researchSlotTechModificartor++;
                break;
            case ModificatorTechType.ArmyAttackUp:
                army.IncrementAttackArmyUnitValue(techConfig.unlockUnitType, 1);
                break;
            case ModificatorTechType.ArmyDefenceUp:
                army.IncrementDefenceArmyUnitValue(techConfig.unlockUnitType, 1);
                break;
            case ModificatorTechType.ArmyUnlockNewUnit:
                UnlockUnit(techConfig, army.LandArmyAddUnlockedUnitTechConfig);
                break;
            case ModificatorTechType.AviaUnlockNewUnit:
                UnlockUnit(techConfig, army.AviationAddUnlockedUnitTechConfig);
                break;
            case ModificatorTechType.FleetUnlockNewUnit:
                UnlockUnit(techConfig, army.FleetAddUnlockedUnitTechConfig);
                break;
            case ModificatorTechType.AtomicBomb:
                army.isHasAtomic = true;
                break;
        }
    }

    /// <summary>Gives the country the weapons with which its configuration lets it begin.</summary>
    public void SetStartTechLevels()
    {
        var config = _country.countryConfig;
        // Level 0 is the first one; -1 stands for none.
        SetStartTechLevel(config.landArmyTech + 1, _world.StaticData.LandArmyTechLevelConfigList);
        SetStartTechLevel(config.aviationTech + 1, _world.StaticData.AviationTechLevelConfigList);
        SetStartTechLevel(config.fleetTech + 1, _world.StaticData.FleetTechLevelConfigList);
        // The flag becomes a count of levels: 1 takes just the first entry of the list, 0 takes
        // none.
        SetStartTechLevel(config.isNuclearTacticMissiles ? 1 : 0, _world.StaticData.NuclearTacticList);
        SetStartTechLevel(config.isNuclearIntercontinentalMissiles ? 1 : 0, _world.StaticData.NuclearIntercontinentalList);
    }

    /// <summary>Gives the country technologies by their numbers.</summary>
    public void Learn(IEnumerable<int> techIds)
    {
        // IntersectBy goes through the configured list, so technologies are applied in its order,
        // whatever the order of the numbers. Repeated numbers count once and unknown ones are
        // ignored. Price, doctrine and prerequisites are not asked about.
        foreach (var technology in _world.StaticData.TechTreeConfigList.IntersectBy(techIds, technology => technology.techId))
        {
            // Keeps the additive effects of a known technology from being applied again.
            if (!IsTechResearched(technology.techId))
                DoTechAbility(technology);
        }
    }

    /// <summary>Gives the country all that another knows.</summary>
    public void LearnFrom(TechTree teacher)
    {
        // ToList settles the numbers before the first technology is applied.
        Learn(_world.StaticData.TechTreeConfigList.Select(technology => technology.techId).Where(teacher.IsTechResearched).ToList());
    }

    /// <summary>Lets the country build what it has researched in each branch in which it can build nothing. Older saves knew such countries.</summary>
    public void OpenEmptyBranches()
    {
        var army = _country.army;
        // The empty branches are noted before anything is unlocked. If the loop below looked at
        // the lists itself, a branch would stop counting as empty after its first unit and miss
        // the rest.
        List<ModificatorTechType> empty = [];
        if (army.landArmyAvailableUnit.Count == 0)
            empty.Add(ModificatorTechType.ArmyUnlockNewUnit);
        if (army.aviationAvailableUnit.Count == 0)
            empty.Add(ModificatorTechType.AviaUnlockNewUnit);
        if (army.fleetAvailableUnit.Count == 0)
            empty.Add(ModificatorTechType.FleetUnlockNewUnit);
        foreach (var technology in _world.StaticData.TechTreeConfigList)
        {
            // These technologies are applied a second time on purpose. Only the three unlocking
            // types can be in the list, so no running total grows twice.
            if (empty.Contains(technology.modificatorTechType) && IsTechResearched(technology.techId))
                DoTechAbility(technology);
        }
    }

    /// <summary>Gives the country the technologies of the first start levels, as far as they are of its doctrine.</summary>
    private void SetStartTechLevel(int techLevel, IReadOnlyList<StartArmyTechLevelConfig> levels)
    {
        // Take counts levels: a configured 2 arrives as 3 and brings levels 0, 1 and 2. A count of
        // 0 brings nothing, and one beyond the end of the list brings all of it.
        foreach (var technology in levels.Take(techLevel).SelectMany(level => level.armyTechnologies))
        {
            // DoTechAbility does not look at the doctrine, so it has to be checked here.
            if (technology.IsFor(Doctrine))
                DoTechAbility(technology);
        }
    }

    private void UnlockUnit(TechConfig techConfig, Action<ArmyStaticData> unlock)
    {
        // If no unit is found, nothing is unlocked, yet the technology remains recorded.
        if (_world.StaticData.GetUnitConfigByType(techConfig.unlockArmyUnit) is { } unit)
            unlock(unit);
    }
}
