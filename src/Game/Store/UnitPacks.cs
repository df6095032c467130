using System.Globalization;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Store;

/// <summary>
/// Brings the units of the store into the player's country. They need no research, but the time that it takes to raise
/// them. A pack comes whole or not at all.
/// </summary>
public sealed class UnitPacks(GameWorld world)
{
    private const float FlightSeconds = 1.5f;
    private const float NearView = 0.03f;

    private static readonly LocalizedText _needShipyardString = new("shop.needShipyard");
    private static readonly LocalizedText _noPlaceString = new("shop.noPlace");

    private static readonly LocalizedText _fillsArmyString = new("shop.fillsArmy");

    private readonly MapGameController _player = world.Player;

    /// <summary>Whether the player has so much gold, and his country a place for the units.</summary>
    public Permission CanBuy(UnitPack pack, int gold)
    {
        var payment = _player.countryEconomy.MayPay(ResourceValueSimple.Of(ResourceType.Gold, gold));
        if (!payment.IsGiven || FindPlace(GetModel(pack)) is not null)
            return payment;
        return Permission.Refused(pack == UnitPack.Frigates ? _needShipyardString : _noPlaceString, payment.Price);
    }

    /// <summary>Warns a small country whose army would be full with the units; else empty.</summary>
    public string DescribeFullArmy(UnitPack pack)
    {
        var limit = world.ResourceCalculator.GetMostArmyUnits(_player.CountryIndex);
        return _player.army.GetAllArmyUnitsCount() + pack.Count < limit ? "" : string.Format(CultureInfo.InvariantCulture, _fillsArmyString[Languages.OfPlayer], limit);
    }

    public ArmyStaticData GetModel(UnitPack pack) => world.StaticData.GetUnitConfigByType(pack.Of(_player.army.doctrine))!;

    /// <summary>Pays for the units and has them raised. A refusal costs nothing.</summary>
    public Permission Buy(UnitPack pack, int gold)
    {
        var permission = CanBuy(pack, gold);
        var model = GetModel(pack);
        if (!permission.IsGiven || FindPlace(model) is not { } place)
            return permission;
        _player.countryEconomy.Pay(permission.Price);
        if (model.armyBaseUnit.needTypeBuilding == BuildingType.Airport)
            ProvideAirport(place);
        // All at once: who saves or leaves the game meanwhile would lose those still to come.
        for (var i = 0; i < pack.Count; i++)
        {
            place.RaiseArmy(_player, model);
            world.GameData.AddGameSessionXP(XPType.CreateUnit);
            world.Tasks.NoteDeed(TaskType.ArmyCreation, (int)model.armyUnit);
        }
        world.Map.FlyToProvince(place.Index, FlightSeconds, NearView);
        return permission;
    }

    private static ProvinceBuildingSlot? FindSlotForSale(Province province) =>
        province.provinceBuildingSlots.FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Selling);

    /// <summary>Ships need a shipyard that works. Planes get an airport if there is room for one.</summary>
    private Province? FindPlace(ArmyStaticData model) => model.armyBaseUnit.needTypeBuilding switch
    {
        BuildingType.Shipyard => Find(province => province.Shape.CanHavePort && HasShipyard(province)),
        BuildingType.Airport => Find(province => province.IsHasTypeBuilding(BuildingType.Airport))
            ?? Find(province => province.GetFreeProvinceBuildingSlot() is not null)
            ?? Find(province => FindSlotForSale(province) is not null),
        _ => Find(_ => true),
    };

    /// <summary>The homeland comes first: from an island far away, units may find no way to where they are needed.</summary>
    private Province? Find(Func<Province, bool> isFit) =>
        world.Map.Countries[_player.CountryIndex].Homeland
            .Concat(_player.provinces)
            .FirstOrDefault(province => !province.ProvinceOccupation.isOccupied && isFit(province));

    private bool HasShipyard(Province province) =>
        world.Buildings.GetCountryBuildingsInfo(_player.CountryIndex).GetProvincesWithBuildingsType(BuildingType.Shipyard)?.Contains(province.Index) == true;

    private void ProvideAirport(Province province)
    {
        if (province.IsHasTypeBuilding(BuildingType.Airport))
            return;
        if (province.GetFreeProvinceBuildingSlot() is null)
            FindSlotForSale(province)?.PurchaseSlot();
        world.Buildings.BuildBuildingPlayer(
            province.Index, BuildingType.Airport, level: 0, buildingPrice: 0, isMission: false, isUpgrade: false, targetSlot: null);
    }
}
