/*
 * Checks, prices and carries out the building orders of the player. CanBuildPlayer only answers
 * whether an order may go ahead and what it costs, and TryBuildPlayer acts on that answer.
 * BuildBuildingPlayer takes its price from the caller and also serves missions, which may clear a
 * slot for themselves. Each path settles the permission first, then prepares the slot, pays and
 * calls Build; a refusal goes to the player's controller and leaves the province as it was.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Country;

/// <summary>What the player orders.</summary>
public sealed partial class BuildingsService
{
    /// <summary>By so much each province with such a building raises the price of the next.</summary>
    private const float RiseForSameType = 0.02f;

    private static readonly LocalizedText _cantBuildHasSameBuilding = new("buildings.refused.same");
    private static readonly LocalizedText _present = new("province.present");
    private static readonly LocalizedText _cantBuildNoSlotsString = new("buildings.refused.noSlot");
    private static readonly LocalizedText _cantBuildArmyOccupatedString = new("buildings.refused.occupied");
    private static readonly LocalizedText _cantUpgradeNowString = new("buildings.refused.underConstruction");
    private static readonly LocalizedText _cantBuildArmyNeedTechString = new("province.needTechnology");
    private static readonly LocalizedText _needs = new("province.needs");

    private MapGameController Player => _world!.Player;

    /// <summary>
    /// Four types depend on the coast or on the technology of the player; the rest are open
    /// everywhere.
    /// </summary>
    public bool IsOpen(Province province, BuildingType buildingType) => buildingType switch
    {
        BuildingType.Shipyard => province.Shape.CanHavePort,
        BuildingType.UraniumPlant => Player.techTree.IsAbleBuildUraniumEnrichment(),
        BuildingType.NuclearWeaponFactory => Player.techTree.IsAbleBuildNuclearWarheadDesign(),
        BuildingType.MissileSilo => Player.techTree.IsAbleBuildNuclearLaunchInfrastructure(),
        _ => true,
    };

    /// <summary>
    /// Changes nothing, so it may be asked as often as needed. The reasons are tried in the order
    /// place, technology, money, and the first that fails is the one given.
    /// </summary>
    public Permission CanBuildPlayer(Province province, BuildingConfig buildingConfig, ProvinceBuildingSlot? slotToUpgrade)
    {
        // An improvement stays in its own slot, so a site is looked for only for a new building.
        var site = slotToUpgrade is null ? province.FindSiteToBuy() : null;
        var price = ResourceValueSimple.Of(ResourceType.Money, GetPlayerPrice(buildingConfig) + (site is null ? 0 : province.GetPriceOf(site)));
        var place = HasPlace(province, buildingConfig.buildingType, slotToUpgrade, isSiteBought: site is not null);
        // The refusal still carries the price, so that it can be shown beside the reason.
        if (!place.IsGiven)
            return place with { Price = [price] };
        return Player.techTree.IsUnlocked(buildingConfig)
            ? Player.countryEconomy.MayPay(price)
            : Permission.Refused(_cantBuildArmyNeedTechString, price) with { Remark = _needs, About = NameOfTechnology(buildingConfig.needUnlockTechId) };
    }

    public Permission TryBuildPlayer(Province province, BuildingConfig buildingConfig, ProvinceBuildingSlot? slotToUpgrade)
    {
        var permission = CanBuildPlayer(province, buildingConfig, slotToUpgrade);
        if (permission.IsGiven)
        {
            // The site stays bought, whatever becomes of the building.
            var price = GetPlayerPrice(buildingConfig);
            // Must come before Build, which is given no slot for a new building. Nothing has
            // changed since the check, so the site found is the one that was priced.
            if (slotToUpgrade is null)
                province.FindSiteToBuy()?.PurchaseSlot();
            Player.countryEconomy.Pay(permission.Price);
            Build(province, buildingConfig, price, slotToUpgrade);
            // Improvements are not noted as deeds for the tasks.
            if (slotToUpgrade is null)
                _world!.Tasks.NoteDeed(TaskType.BuildBuilding, (int)buildingConfig.buildingType, province.Index);
        }
        else
        {
            Player.Refuse(permission, isMoneyOffered: true);
        }
        return permission;
    }

    /// <summary>
    /// The price is taken as given, without inflation or the rise for buildings of the same type.
    /// The result tells only whether the order was accepted and paid, not what Build answered.
    /// </summary>
    public bool BuildBuildingPlayer(
        int proviceIndex,
        BuildingType buildingType,
        int level,
        float buildingPrice,
        bool isMission,
        bool isUpgrade,
        ProvinceBuildingSlot? targetSlot)
    {
        if (_world?.Map.GetProvince(proviceIndex) is not { } province || GetLevel(buildingType, level) is not { } buildingConfig)
        {
            Log.Error($"The player cannot build {buildingType} of level {level} in province {proviceIndex}: one of them does not exist.");
            return false;
        }
        // An improvement without a target slot fails here too, since nothing never equals a type.
        if (isUpgrade && targetSlot?.CurrentBuiltConfig?.buildingType != buildingType)
        {
            Log.Error($"The player cannot improve {buildingType}: the slot holds {targetSlot?.CurrentBuiltConfig?.buildingType.ToString() ?? "nothing"}.");
            return false;
        }
        var slotToUpgrade = isUpgrade ? targetSlot : null;
        // A mission's new building asks only for room: neither a building of the same type nor an
        // occupation stops it.
        var permission = isMission && !isUpgrade ? CanMakeRoom(province) : HasPlace(province, buildingType, slotToUpgrade);
        // Replaces the permission about the place by one that holds the price, which Pay uses
        // below.
        if (permission.IsGiven)
            permission = Player.countryEconomy.MayPay(ResourceValueSimple.Of(ResourceType.Money, buildingPrice));
        if (!permission.IsGiven)
        {
            Player.Refuse(permission, isMoneyOffered: true);
            return false;
        }
        // Comes after the money is checked, so that a refused mission does not cost the province a
        // building.
        if (isMission && !isUpgrade)
            MakeRoom(province);
        Player.countryEconomy.Pay(permission.Price);
        Build(province, buildingConfig, buildingPrice, slotToUpgrade);
        return true;
    }

    /// <summary>Only small prices keep a fraction.</summary>
    internal static float Round(float price) => price switch
    {
        >= 2 => MathF.Truncate(price),
        > 0.1f => Figures.Round(price, 1),
        _ => Figures.Round(price, 2),
    };

    /// <summary>
    /// An improvement is stopped only by work already ordered in its slot. With isSiteBought a
    /// missing free slot is no hindrance, because the order brings its own site.
    /// </summary>
    private static Permission HasPlace(Province province, BuildingType buildingType, ProvinceBuildingSlot? slotToUpgrade, bool isSiteBought = false)
    {
        if (slotToUpgrade is not null)
            return slotToUpgrade.IsOrdered ? Permission.Refused(_cantUpgradeNowString) : Permission.Given();
        if (province.IsHasTypeBuilding(buildingType))
            return Permission.Refused(_cantBuildHasSameBuilding) with { Remark = _present };
        if (province.ProvinceOccupation.isOccupied)
            return Permission.Refused(_cantBuildArmyOccupatedString);
        return province.GetFreeProvinceBuildingSlot() is null && !isSiteBought ? Permission.Refused(_cantBuildNoSlotsString) : Permission.Given();
    }

    /// <summary>A mission may take the place of the province's first building.</summary>
    private static Permission CanMakeRoom(Province province) =>
        province.GetFreeProvinceBuildingSlot() is not null || FirstSlotWithBuilding(province) is not null ? Permission.Given() : default;

    /// <summary>
    /// Does nothing while a slot is free; otherwise the first building is removed for good, without
    /// any payment back here.
    /// </summary>
    private static void MakeRoom(Province province)
    {
        if (province.GetFreeProvinceBuildingSlot() is null)
            FirstSlotWithBuilding(province)?.DelBuilding();
    }

    /// <summary>
    /// Looks at the first slot alone. If that one is still under construction the answer is
    /// nothing, even where finished buildings stand in later slots.
    /// </summary>
    private static ProvinceBuildingSlot? FirstSlotWithBuilding(Province province) =>
        province.provinceBuildingSlots is [{ BuildingSlotState: BuildingSlotState.Builded } first, ..] ? first : null;

    /// <summary>Begins what has been paid, or lets it wait for its turn.</summary>
    private bool Build(Province province, BuildingConfig buildingConfig, float price, ProvinceBuildingSlot? slotToUpgrade) => province.BuildBuilding(
        buildingConfig,
        CreateMarker(province, buildingConfig, isNew: true),
        slotToUpgrade is not null,
        slotToUpgrade,
        ResourceValueSimple.Of(ResourceType.Money, price));

    /// <summary>
    /// With inflation 1, no modifier, three provinces that have the type and a base price of 55,
    /// this gives 1.06 * 55 = 58.3, which Round cuts to 58.
    /// </summary>
    private float GetPlayerPrice(BuildingConfig building)
    {
        var economy = Player.countryEconomy;
        var others = GetCountryBuildingsInfo(Player.CountryIndex).GetBuindingsCountInCountryByType(building.buildingType);
        return Round(economy.Inflation.Value * ((1 + economy.buildingCostKumulativeModificator) * ((1 + others * RiseForSameType) * building.buildingPrice)));
    }

    /// <summary>
    /// A level below 1 means the first config. Above that the level is the place in the list
    /// counted from zero, so level 2 takes the third entry; past the end the answer is nothing.
    /// </summary>
    private BuildingConfig? GetLevel(BuildingType buildingType, int level)
    {
        var first = GetBuildingConfig(buildingType);
        return level < 1 ? first : first?.upgradesAllLevels.ElementAtOrDefault(level);
    }

    /// <summary>
    /// Empty when no technology has the id.
    /// </summary>
    private string NameOfTechnology(int id) =>
        staticDataService.TechTreeConfigList.FirstOrDefault(technology => technology.techId == id)?.techNameArray[_world!.GameData.gameLanguage] ?? "";
}
