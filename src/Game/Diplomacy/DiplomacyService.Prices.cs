using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;
using static Kestrava.Game.Core.DiplomacyActionType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What acts cost. The difficulty sets most prices; windows show the same that the acts take.</summary>
public sealed partial class DiplomacyService
{
    private const int _bribeAlliancGoldCost = 10;
    private const int _bribePeaceGoldCost = 30;
    private const float Hairbreadth = 0.0001f;

    private static readonly LocalizedText _notEnoughDiplomaticInfluenceForActionString = new("diplomacy.noInfluence");
    private static readonly LocalizedText _currentDiplomaticInfluenceString = new("diplomacy.currentInfluence");
    private static readonly LocalizedText _requiredDiplomaticInfluenceString = new("diplomacy.requiredInfluence");

    private static readonly Dictionary<ResourceType, LocalizedText> _missingStrings = new()
    {
        [ResourceType.Power] = new("diplomacy.noPower"),
        [ResourceType.Money] = new("resource.notEnough.Money"),
        [ResourceType.Gold] = new("resource.notEnough.Gold"),
        [ResourceType.DiplomaticInfluence] = _notEnoughDiplomaticInfluenceForActionString,
    };

    private GameComplicationData Difficulty => _world!.GameData.GameComplicationData;

    public Permission GetPlayerPermission(DiplomacyActionType action) => GetPermission(action, _world!.Player);

    public Permission GetPeacePermission(bool isBribe)
    {
        var power = Power(Difficulty.peaceProposeDipPointCost);
        return isBribe ? GetPermission(_world!.Player, [Of(ResourceType.Gold, _bribePeaceGoldCost), power]) : GetPermission(_world!.Player, [power]);
    }

    public bool CanAffordDiplomaticAction(CountryAI ai, DiplomaticAction action) =>
        ai.countryEconomy.Power.Value + Hairbreadth >= GetActionDipPointCost(action)
        && ai.countryEconomy.Money.Value + Hairbreadth >= GetActionMoneyCost(action);

    public int GetActionDipPointCost(DiplomaticAction action) => action switch
    {
        DiplomaticAction.DeclareWar => Difficulty.warDeclareDipPointCost,
        DiplomaticAction.OfferPeace => Difficulty.peaceProposeDipPointCost,
        DiplomaticAction.OfferAlliance => Difficulty.offerAllianceDipPointCost,
        DiplomaticAction.CancelAlliance => Difficulty.cencelAllianceDipPointCost,
        DiplomaticAction.HumanitarianAction => Difficulty.humanitarianDipPointCost,
        DiplomaticAction.SpyAction => Math.Max(
            Math.Max(Difficulty.spyDestroyBuildingDipPointCost, Difficulty.spyStabilityDipPointCost),
            Math.Max(Difficulty.spyRebelDipPointCost, Difficulty.spyKillArmyDipPointCost)),
        DiplomaticAction.SendMoney => Difficulty.offerMoneyDipPointCost,
        DiplomaticAction.AskMoney => Difficulty.askMoneyDipPointCost,
        DiplomaticAction.OfferPact => Difficulty.pactOfferDipPointCost,
        DiplomaticAction.CancelPact => Difficulty.pactCencelDipPointCost,
        DiplomaticAction.SellProvince => Difficulty.sellProvinceDipPointCost,
        DiplomaticAction.OfferSatelization => Difficulty.offerSatteliteDipPointCost,
        DiplomaticAction.CencelSatelizationFromUs or DiplomaticAction.CencelSatelizationFromThem => Difficulty.cencelSatteliteDipPointCost,
        _ => 0,
    };

    public int GetActionMoneyCost(DiplomaticAction action) => action switch
    {
        DiplomaticAction.SpyAction => Math.Max(
            Difficulty.spyDestroyBuldingMoneyCost, Math.Max(Difficulty.spyStabilityMoneyCost, Difficulty.spyKillArmyMoneyCost)),
        DiplomaticAction.HumanitarianAction => Difficulty.humanitarinMoneyCost,
        _ => 0,
    };

    private Permission GetPermission(DiplomacyActionType action, ICountry payer)
    {
        // A war takes no power, only courage.
        var price = GetPrice(action, payer).ToLookup(part =>
            part.resourceType == ResourceType.DiplomaticInfluence || (action == War && part.resourceType == ResourceType.Power));
        return GetPermission(payer, [.. price[false]], [.. price[true]]);
    }

    /// <summary>Whether the country has all that an act takes and asks for.</summary>
    private Permission GetPermission(ICountry payer, IReadOnlyList<ResourceValueSimple> price, params IReadOnlyList<ResourceValueSimple> needed)
    {
        var missing = price.Concat(needed).FirstOrDefault(part => GetAmount(payer, part.resourceType) < part.currentValue)?.resourceType;
        return new Permission(price, missing is { } type ? _missingStrings[type] : default) { Needed = needed, Missing = missing };
    }

    /// <summary>Takes the price of an act. The player must have it, and hears what he lacks; a computer country gives what it has.</summary>
    private bool TryPay(ICountry payer, DiplomacyActionType action) => TryPay(payer, GetPermission(action, payer));

    private bool TryPay(ICountry payer, Permission permission)
    {
        if (payer is MapGameController && !permission.IsGiven)
        {
            Refuse(permission);
            return false;
        }
        foreach (var part in permission.Price)
            Take(payer, part);
        return true;
    }

    private void Refuse(Permission permission)
    {
        var text = permission.Missing == ResourceType.DiplomaticInfluence
            ? DescribeMissingInfluence(permission.Needed!.First(part => part.resourceType == ResourceType.DiplomaticInfluence).currentValue)
            : Say(permission.Reason);
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info(text));
    }

    private string DescribeMissingInfluence(float required)
    {
        return Say(_notEnoughDiplomaticInfluenceForActionString)
            + $"\n{Say(_currentDiplomaticInfluenceString, Describe(_world!.Player.countryEconomy.DiplomaticInfluence.Value))}"
            + $"\n{Say(_requiredDiplomaticInfluenceString, Describe(required))}";

        string Describe(float influence) =>
            $"{influence:0} — {_world!.StaticData.GetCountryInfluenceStatusByInfluence(influence)?.name[_world.GameData.gameLanguage]}";
    }

    private IReadOnlyList<ResourceValueSimple> GetPrice(DiplomacyActionType action, ICountry payer)
    {
        var listed = _world!.StaticData.GetDiplomacyActionConfig(action)?.actionCostResourceListNormal ?? [];
        return action switch
        {
            // An embassy, with which all begins
            DiplomacyActionType.Diplomacy => [Power(Difficulty.embassyDipPointCost)],
            War => [Power(Difficulty.warDeclareDipPointCost), Of(ResourceType.Stability, StabilityLossOfWar)],
            Allay => [Power(Difficulty.offerAllianceDipPointCost)],
            BribeAllay => [Of(ResourceType.Gold, _bribeAlliancGoldCost), Power(Difficulty.offerAllianceDipPointCost)],
            NoAllay => [Power(Difficulty.cencelAllianceDipPointCost)],
            Pact => [Power(Difficulty.pactOfferDipPointCost)],
            NoPact => [Power(Difficulty.pactCencelDipPointCost)],
            Accession => [Of(ResourceType.Gold, Difficulty.accessionMoneyCost), Power(Difficulty.accessionDipPointCost)],
            Satelitisation when payer is CountryAI => [Power(Difficulty.offerSatteliteDipPointCost)],
            NoSatelitisationByForce when payer is CountryAI => [Power(Difficulty.cencelSatteliteDipPointCost + Difficulty.warDeclareDipPointCost)],
            // Power first, then stability; the war that follows takes its power too
            NoSatelitisationByForce => [Power((int)listed[0].currentValue + Difficulty.warDeclareDipPointCost), Of(ResourceType.Stability, listed[1].currentValue)],
            DiplomacyActionType.SendMoney => [Power(Difficulty.offerMoneyDipPointCost)],
            SellProvince => [Power(Difficulty.sellProvinceDipPointCost)],
            SendHumanitarian => [Money(Difficulty.humanitarinMoneyCost), Power(Difficulty.humanitarianDipPointCost)],
            SpyRevolt => [Of(ResourceType.Gold, Difficulty.spyRebelMoneyCost), Power(Difficulty.spyRebelDipPointCost)],
            SpyLowStability => [Money(Difficulty.spyStabilityMoneyCost), Power(Difficulty.spyStabilityDipPointCost)],
            SpyPoisonArmy => [Money(Difficulty.spyKillArmyMoneyCost), Power(Difficulty.spyKillArmyDipPointCost)],
            SpyBurnBuilding => [Money(Difficulty.spyDestroyBuldingMoneyCost), Power(Difficulty.spyDestroyBuildingDipPointCost)],
            _ => listed,
        };

        // What is bought abroad follows the prices at home, to a tenth.
        ResourceValueSimple Money(int amount) =>
            Of(ResourceType.Money, (float)Math.Round((decimal)(amount * payer.countryEconomy.Inflation.Value), 1));
    }

    private static ResourceValueSimple Power(int amount) => Of(ResourceType.Power, amount);

    private static ResourceValueSimple Of(ResourceType type, float amount) => new() { resourceType = type, currentValue = amount };

    private float GetAmount(ICountry country, ResourceType type) => type switch
    {
        ResourceType.Money => country.countryEconomy.Money.Value,
        ResourceType.Power => country.countryEconomy.Power.Value,
        ResourceType.DiplomaticInfluence => country.countryEconomy.DiplomaticInfluence.Value,
        ResourceType.Gold => country is MapGameController ? _world!.GameData.Gold : 0,

        // The people bear all.
        _ => float.MaxValue,
    };

    private void Take(ICountry country, ResourceValueSimple part)
    {
        switch (part.resourceType)
        {
            case ResourceType.Money:
                country.countryEconomy.ChangeMoney(part.currentValue, false);
                break;
            case ResourceType.Power:
                country.countryEconomy.ChangePower(part.currentValue, false);
                break;
            case ResourceType.Stability:
                country.countryEconomy.ChangeCountryStability(part.currentValue, false);
                break;
            case ResourceType.Gold when country is MapGameController:
                _world!.GameData.ChangeGold(part.currentValue, false);
                break;
        }
    }
}
