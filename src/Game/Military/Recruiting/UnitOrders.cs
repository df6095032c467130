using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>The player's orders for new units.</summary>
public sealed class UnitOrders(GameWorld world)
{
    private static readonly LocalizedText _noAvaibleSlotsString = new("recruiting.noSlot");
    private static readonly LocalizedText _cantBuildArmyToFarWaterString = new("recruiting.noWater");
    private static readonly LocalizedText _cantBuildArmyOccupatedString = new("buildings.refused.occupied");
    private static readonly LocalizedText _cantBuildArmyNeedBuildingString = new("recruiting.needsBuilding");
    private static readonly LocalizedText _noReservistsString = new("recruiting.noReservists");
    private static readonly LocalizedText _cantBuildArmyLimitReachedString = new("recruiting.limit");

    private static readonly LocalizedText _needTechnology = new("army.needsTechnology");
    private static readonly LocalizedText _cannotBuild = new("army.cannotBuild");
    private static readonly LocalizedText _relationsMustBeAbove70String = new("recruiting.needsRelation");

    private readonly MapGameController _player = world.Player;

    /// <summary>The buildings that raise the units of a branch that the player knows.</summary>
    public IReadOnlyList<BuildingType> GetFactories(ArmyTypeId branch) =>
        [.. _player.army.GetAvailable(branch).Select(unit => unit.armyBaseUnit.needTypeBuilding).Distinct()];

    /// <summary>Whether the province can raise the unit now, and what it costs.</summary>
    /// <param name="seller">The country abroad that sells it, for gold; nothing for what is made at home.</param>
    public Permission CanCreateUnit(Province province, ArmyStaticData model, CountryAI? seller = null)
    {
        var unit = model.armyBaseUnit;
        var price = GetPrice(unit, seller is not null);
        if (province.countryIndex != _player.CountryIndex)
            return Permission.Refused(_cantBuildArmyOccupatedString, price);
        if (seller is null && !_player.army.GetAvailable(unit.ArmyTypeId).Contains(model))
            return Permission.Refused(CanLearn(model) ? _needTechnology : _cannotBuild, price);
        if (seller is not null && _player.diplomaticReletions.GetCountryRelationIndex(seller.CountryIndex) <= ForeignArmy.MILITARYEXPORTNEEDRELATION)
            return Permission.Refused(_relationsMustBeAbove70String, price);
        // Told before what gold could mend.
        var limit = world.ResourceCalculator.GetMostArmyUnits(_player.CountryIndex);
        if (limit <= _player.army.GetAllArmyUnitsCount())
            return Permission.Refused(_cantBuildArmyLimitReachedString, price) with { About = $"{limit}" };
        if (province.GetFreeProvinceArmySlot() is null)
            return Permission.Refused(_noAvaibleSlotsString, price);
        if (_player.countryEconomy.MayPay(price) is { IsGiven: false } refusal)
            return refusal;
        if (_player.countryEconomy.Recruit.Value < 1)
            return Permission.Refused(_noReservistsString, price);
        if (!province.Has(unit.needTypeBuilding))
            return Permission.Refused(_cantBuildArmyNeedBuildingString, price) with { About = NameOf(unit.needTypeBuilding) };
        if (province.ProvinceOccupation.isOccupied)
            return Permission.Refused(_cantBuildArmyOccupatedString, price);
        return unit.ArmyTypeId == ArmyTypeId.Ship && !province.Shape.CanHavePort
            ? Permission.Refused(_cantBuildArmyToFarWaterString, price)
            : Permission.Given(price);
    }

    /// <summary>Orders and pays the unit. The player is told what stands in the way.</summary>
    public bool TryCreateUnit(Province province, ArmyStaticData model, CountryAI? seller = null)
    {
        var permission = CanCreateUnit(province, model, seller);
        if (!permission.IsGiven)
        {
            _player.Refuse(permission);
            return false;
        }
        province.BuildArmy(model, [.. permission.Price, ResourceValueSimple.Of(ResourceType.Recruit, 1)]);
        ClientMusicPlayer.PlayStartBuildingArmySound();
        _player.countryEconomy.Pay(permission.Price);
        _player.countryEconomy.ChangeRecruit(1, false);
        // Soldiers bring experience only when their training begins.
        if (model.armyBaseUnit.ArmyTypeId != ArmyTypeId.Land)
            world.GameData.AddGameSessionXP(XPType.CreateUnit);
        Report(model, seller is not null, permission.Price);
        return true;
    }

    /// <summary>Models of the other doctrine, and those that no technology brings, stay out of reach.</summary>
    private bool CanLearn(ArmyStaticData model) =>
        world.StaticData.TechTreeConfigList.Any(tech => tech.UnlocksUnit && tech.unlockArmyUnit == model.armyUnit && tech.IsFor(_player.army.doctrine));

    /// <summary>What the player pays for a unit now, besides the recruit.</summary>
    public List<ResourceValueSimple> GetPrice(ArmyBaseUnit unit, bool isForeign) => isForeign
        ? [unit.GetForeignPrice()]
        : unit.GetFinalPriceList(isAI: false, _player.army.armyPriceKumulativeModificator, _player.countryEconomy.Inflation.Value);

    private string NameOf(BuildingType building) => world.Buildings.GetBuildingConfig(building)?.buildingNameArray[world.GameData.gameLanguage] ?? "";

    private static void Report(ArmyStaticData model, bool isForeign, IReadOnlyList<ResourceValueSimple> price)
    {
        switch (model.armyBaseUnit.ArmyTypeId)
        {
            case ArmyTypeId.Plane:
                FirebaseInit.CreateAirplaneEvent($"{model.armyUnit}");
                break;
            case ArmyTypeId.Ship:
                FirebaseInit.CreateShipEvent($"{model.armyUnit}");
                break;
            default:
                FirebaseInit.CreateTankEvent($"{model.armyUnit}");
                break;
        }
        if (isForeign)
            FirebaseInit.LogEvent(AnalyticsEvents.BuyGoldForeignUnitEvent);
        else if (price.Any(part => part.resourceType == ResourceType.Gold))
            FirebaseInit.LogEvent(AnalyticsEvents.BuyGoldUnitEvent);
        if (model.armyUnitType == ArmyUnitType.Missiles || model.armyUnit is ArmyUnit.Iskander or ArmyUnit.Hrim2)
            FirebaseInit.LogEvent(AnalyticsEvents.BuyGoldAtomicUnitEvent);
    }
}
