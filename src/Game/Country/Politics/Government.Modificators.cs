/*
 * Sums the modifier elements of the ministers and of the form of government and writes the results
 * into the economy, the army, the research and, for ministers, the diplomacy.
 * UpdateGovModificators serves the ministers in office and UpdateGovTypeModificators the form of
 * government. Each has its own set of target fields, so neither overwrites the other's share. Both
 * start from empty sums and assign rather than add, so a share whose source is gone drops out at
 * the next run and repeated runs do not pile up. UseGovernmentType runs the second one, so it
 * follows each change of form.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Core.ModificatorType;

namespace Kestrava.Game.Country;

/// <summary>
/// What the ministers and the form of government change in the country. Both write their own shares into the economy,
/// the army, the research and the relations, and always all of them anew.
/// </summary>
public sealed partial class Government
{
    /// <summary>
    /// Kinds of element that a form of government may carry. The ministers' set below spreads this
    /// one, so a kind added here is accepted for both and needs a target field in both update
    /// methods, or its value is summed and then dropped without a warning.
    /// </summary>
    private static readonly HashSet<ModificatorType> _typeModificators =
    [
        UpPopulation, DownPopulation, UpStability, DownStability, UpKorruption, DownKorruption, UpArmySpirit, DownArmySpirit,
        UpTaxIncome, DownTaxIncome, UpIncomeBuilding, DownIncomeBuilding, UpTechSlot, DownTechSlot, UpArmyLimit, DownArmyLimit,
        UpUnitCost, DownUnitCost, UpProvinceDefence, DownProvinceDefence, UpBuildingCost, DownBuildingCost,
    ];

    // The income of gold is asked for when the month is settled.
    private static readonly HashSet<ModificatorType> _ministerModificators =
    [
        .. _typeModificators, UpDiplomaticEffectiveness, DownDiplomaticEffectiveness, UpCounterintelligence, DownCounterintelligence,
        UpContrRevolt, DownContrRevolt, UpGoldIncome,
    ];

    /// <summary>
    /// Has to run again after the ministers change, because the target fields keep the last sums
    /// until then. Init and InitFormSave call it last, once a head of state is sure to be in
    /// office.
    /// </summary>
    private void UpdateGovModificators()
    {
        // An empty post yields no elements, so a country with no ministers at all writes plain
        // zero sums instead of keeping old ones.
        var sums = new ModificatorSums();
        foreach (var element in allMinistersList.SelectMany(post => post.minister?.modificatorElements ?? []))
        {
            // UpGoldIncome passes this test although no field below takes it; being in the set
            // only spares it the warning.
            if (_ministerModificators.Contains(element.modificatorType))
                sums.Add(element.modificatorType, element.value);
            else
                Log.Warning($"Unhandled gov modificator: {element.modificatorType}");
        }

        var economy = _country.countryEconomy;
        economy.populationGovModificator = sums.Balance(UpPopulation, DownPopulation);
        economy.stabilityGovModificator = sums.Balance(UpStability, DownStability);
        // Corruption is the one pair given with Down first, so an element that lowers corruption
        // counts on the side where the other pairs have their Up. Swapping the order would turn
        // its effect round.
        economy.korruptionIncomeGovModificator = sums.Balance(DownKorruption, UpKorruption);
        economy.taxIncomeGovModificator = sums.Balance(UpTaxIncome, DownTaxIncome);
        economy.buildingIncomeGovModificator = sums.Balance(UpIncomeBuilding, DownIncomeBuilding);
        economy.buildingCostGovModificator = sums.Balance(UpBuildingCost, DownBuildingCost);
        economy.counterintelligenceGovModificator = sums.Balance(UpCounterintelligence, DownCounterintelligence);
        economy.contrRevoltGovModificator = sums.Balance(UpContrRevolt, DownContrRevolt);

        var army = _country.army;
        army.armyLimitGovModificator = sums.Balance(UpArmyLimit, DownArmyLimit);
        army.armyPriceGovModificator = sums.Balance(UpUnitCost, DownUnitCost);
        army.provinceDefenceGovModificator = sums.Balance(UpProvinceDefence, DownProvinceDefence);
        army.armySpiritGovModificator = sums.Balance(UpArmySpirit, DownArmySpirit);

        // Half a slot from one minister and half from another make a whole one.
        _country.techTree.researchSlotGovModificartor = Round(sums[UpTechSlot]) - Round(sums[DownTechSlot]);
        // Only ministers have a share in diplomacy, counterintelligence and the holding down of
        // revolts; the form of government has no such fields to write.
        _country.diplomaticReletions.diplomaticEffectivenessGovModificator =
            sums.Balance(UpDiplomaticEffectiveness, DownDiplomaticEffectiveness);
        TellArmyLimit();
    }

    /// <summary>
    /// Reads the config of the current governmentType, so that must be set before the call. A form
    /// without a config counts as one without elements, and its shares become zero.
    /// </summary>
    private void UpdateGovTypeModificators()
    {
        var sums = new ModificatorSums();
        foreach (var element in _world.StaticData.GetGovernmentConfig(governmentType)?.modificatorElements ?? [])
        {
            // Slots are rounded element by element here, while the ministers' are rounded after
            // summing. Two elements of 0.5 give 0 + 0 = 0 slots here, but two such ministers give
            // Round(1.0) = 1.
            if (element.modificatorType is UpTechSlot or DownTechSlot)
                sums.Add(element.modificatorType, Round(element.value));
            else if (_typeModificators.Contains(element.modificatorType))
                sums.Add(element.modificatorType, element.value);
            else
                Log.Warning($"[Government] Unhandled gov type modificator: {element.modificatorType}");
        }

        var economy = _country.countryEconomy;
        economy.populationGovTypeModificator = sums.Balance(UpPopulation, DownPopulation);
        economy.stabilityGovTypeModificator = sums.Balance(UpStability, DownStability);
        economy.korruptionIncomeGovTypeModificator = sums.Balance(DownKorruption, UpKorruption);
        economy.taxIncomeGovTypeModificator = sums.Balance(UpTaxIncome, DownTaxIncome);
        economy.buildingIncomeGovTypeModificator = sums.Balance(UpIncomeBuilding, DownIncomeBuilding);
        economy.buildingCostGovTypeModificator = sums.Balance(UpBuildingCost, DownBuildingCost);

        var army = _country.army;
        army.armyLimitGovTypeModificator = sums.Balance(UpArmyLimit, DownArmyLimit);
        army.armyPriceGovTypeModificator = sums.Balance(UpUnitCost, DownUnitCost);
        army.provinceDefenceGovTypeModificator = sums.Balance(UpProvinceDefence, DownProvinceDefence);
        army.armySpiritGovTypeModificator = sums.Balance(UpArmySpirit, DownArmySpirit);

        // The cast loses nothing, since the slot sums are built from whole numbers only.
        _country.techTree.researchSlotGovTypehModificartor = (int)sums.Balance(UpTechSlot, DownTechSlot);
        TellArmyLimit();
    }

    /// <summary>The recruits are shown with the most units that the army may have.</summary>
    private void TellArmyLimit()
    {
        // Raises the event with the value that the recruits already have. Nothing changes in the
        // stock; listeners are only told to look again, which is why both callers write the army
        // limit first.
        if (_country.IsPlayer)
            _country.countryEconomy.Recruit.BeforeSetNewValue.Raise(_country.countryEconomy.Recruit.Value);
    }

    /// <summary>
    /// MathF.Round takes a half to the nearest even number: 0.5 becomes 0, 1.5 becomes 2 and 2.5
    /// becomes 2.
    /// </summary>
    private static int Round(float value) => (int)MathF.Round(value);
}
