/*
 * Places the orders of countries that the computer leads. For a new building the province's slots
 * decide which level comes next, while an improvement goes to a standing economic building. Both
 * end in TryBuild, which sets the price, takes the money and hands the work to the same Build that
 * serves the player's orders.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>What computer countries order. They pay more for each building of a kind that they have already.</summary>
public sealed partial class BuildingsService
{
    private const float PriceRisePerBuilding = 0.1f;

    public bool BuildBuildingAI(CountryAI countryAI, int proviceIndex, BuildingType buildingType)
    {
        // Also ends here when the type already stands at its last level, since no config is left
        // to build.
        if (_world?.Map.GetProvince(proviceIndex) is not { } province || GetConfigToBuild(province, buildingType) is not { } buildingConfig)
            return false;
        if (province.ProvinceOccupation.isOccupied || province.GetFreeProvinceBuildingSlot() is null)
            return false;
        // Only what does not earn money gets dearer or cheaper with the government.
        return TryBuild(countryAI, province, buildingConfig, buildingConfig.buildingFocus != BuildingFocus.Economy, slotToUpgrade: null);
    }

    public void TryUpgrateBuildingAI(CountryAI countryAI, Province province)
    {
        if (province.ProvinceOccupation.isOccupied)
            return;
        foreach (var slot in province.provinceBuildingSlots)
        {
            // The first order that succeeds ends the call, so one call begins at most one
            // improvement. A slot whose upgrade is too dear is passed over for the next.
            if (slot is { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig: { buildingFocus: BuildingFocus.Economy, upgrades: [var upgrade, ..] } }
                && TryBuild(countryAI, province, upgrade, withCostModificator: true, slot))
                return;
        }
    }

    /// <summary>The first level, or the next one after what stands in the province already; nothing after the last.</summary>
    private BuildingConfig? GetConfigToBuild(Province province, BuildingType buildingType)
    {
        foreach (var slot in province.provinceBuildingSlots)
        {
            // A building under work counts as the level it is to reach: while the second level is
            // pending, the answer is the third.
            var standing = slot.BuildingSlotState switch
            {
                BuildingSlotState.Builded => slot.CurrentBuiltConfig,
                BuildingSlotState.BuildingConstructionState => slot.PendingConfig,
                _ => null,
            };
            if (standing?.buildingType == buildingType)
                return standing.upgrades is [var next, ..] ? next : null;
        }
        return GetBuildingConfig(buildingType);
    }

    private bool TryBuild(CountryAI countryAI, Province province, BuildingConfig buildingConfig, bool withCostModificator, ProvinceBuildingSlot? slotToUpgrade)
    {
        var economy = countryAI.countryEconomy;
        var count = GetCountryBuildingsInfo(countryAI.CountryIndex).GetBuindingsCountInCountryByType(buildingConfig.buildingType);
        // With inflation 1, two provinces that have the type and a base price of 100, this gives 1
        // * (2 * 0.1 + 1) * 100 = 120. A modifier of -0.1 then makes it 108.
        var price = economy.Inflation.Value * (count * PriceRisePerBuilding + 1) * buildingConfig.buildingPrice;
        if (withCostModificator)
            price *= 1 + economy.buildingCostKumulativeModificator;
        price = MathF.Round(price);
        if (economy.Money.Value < price)
            return false;
        economy.ChangeMoney(price, false);
        return Build(province, buildingConfig, price, slotToUpgrade);
    }
}
