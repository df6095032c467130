using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using static Kestrava.Game.Core.DiplomacyActionType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What acts cost. The difficulty sets most prices; windows show the same that the acts take.</summary>
public abstract partial class DiplomacyBase
{
    protected const float StabilityLossOfWar = 20;

    private const int GoldToBribeAlly = 10;
    private const int GoldToBribePeace = 30;

    private static readonly LocalizedText _notEnoughDiplomaticInfluenceForActionString = new("diplomacy.noInfluence");
    private static readonly LocalizedText _currentDiplomaticInfluenceString = new("diplomacy.currentInfluence");
    private static readonly LocalizedText _requiredDiplomaticInfluenceString = new("diplomacy.requiredInfluence");

    protected GameComplicationData Difficulty => _world!.GameData.GameComplicationData;

    public Permission GetPlayerPermission(DiplomacyActionType action) => GetPermission(action, _world!.Player);

    public Permission GetPeacePermission(bool isBribe)
    {
        var power = Power(Difficulty.peaceProposeDipPointCost);
        return isBribe ? GetPermission(_world!.Player, [Of(ResourceType.Gold, GoldToBribePeace), power]) : GetPermission(_world!.Player, [power]);
    }

    protected Permission GetPermission(DiplomacyActionType action, ICountry payer)
    {
        // A war takes no power, only courage.
        var price = GetPrice(action, payer).ToLookup(part =>
            part.resourceType == ResourceType.DiplomaticInfluence || (action == War && part.resourceType == ResourceType.Power));
        return GetPermission(payer, [.. price[false]], [.. price[true]]);
    }

    /// <summary>Whether the country has all that an act takes and asks for.</summary>
    protected static Permission GetPermission(ICountry payer, IReadOnlyList<ResourceValueSimple> price, params IReadOnlyList<ResourceValueSimple> needed)
    {
        var permission = payer.countryEconomy.MayPay([.. price, .. needed]);
        return permission with { Price = price, Needed = needed };
    }

    /// <summary>Takes the price of an act. The player must have it, and hears what he lacks; a computer country gives what it has.</summary>
    protected bool TryPay(ICountry payer, DiplomacyActionType action) => TryPay(payer, GetPermission(action, payer));

    protected bool TryPay(ICountry payer, Permission permission)
    {
        if (payer.IsPlayer && !permission.IsGiven)
        {
            Refuse(permission);
            return false;
        }
        payer.countryEconomy.Pay(permission.Price);
        return true;
    }

    protected void Refuse(Permission permission)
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

    public IReadOnlyList<ResourceValueSimple> GetPrice(DiplomacyActionType action, ICountry payer)
    {
        var listed = _world!.StaticData.GetDiplomacyActionConfig(action)?.actionCostResourceListNormal ?? [];
        return action switch
        {
            // An embassy, with which all begins
            DiplomacyActionType.Diplomacy => [Power(Difficulty.embassyDipPointCost)],
            // A computer country may start a war that leaves it no stability.
            War when payer is CountryAI => [Power(Difficulty.warDeclareDipPointCost)],
            War => [Power(Difficulty.warDeclareDipPointCost), Of(ResourceType.Stability, StabilityLossOfWar)],
            Allay => [Power(Difficulty.offerAllianceDipPointCost)],
            BribeAllay => [Of(ResourceType.Gold, GoldToBribeAlly), Power(Difficulty.offerAllianceDipPointCost)],
            NoAllay => [Power(Difficulty.cencelAllianceDipPointCost)],
            Pact => [Power(Difficulty.pactOfferDipPointCost)],
            NoPact => [Power(Difficulty.pactCencelDipPointCost)],
            Accession => [Of(ResourceType.Gold, Difficulty.accessionMoneyCost), Power(Difficulty.accessionDipPointCost)],
            Satelitisation when payer is CountryAI => [Power(Difficulty.offerSatteliteDipPointCost)],
            NoSatelitisationByForce when payer is CountryAI => [Power(Difficulty.cencelSatteliteDipPointCost + Difficulty.warDeclareDipPointCost)],
            // Power first, then stability; the war that follows takes its share of both.
            NoSatelitisationByForce => [Power((int)listed[0].currentValue + Difficulty.warDeclareDipPointCost), Of(ResourceType.Stability, listed[1].currentValue + StabilityLossOfWar)],
            DiplomacyActionType.SendMoney => [Power(Difficulty.offerMoneyDipPointCost)],
            SellProvince => [Power(Difficulty.sellProvinceDipPointCost)],
            SendHumanitarian => [Money(Difficulty.humanitarinMoneyCost), Power(Difficulty.humanitarianDipPointCost)],
            SpyRevolt when payer is CountryAI => [Money(Difficulty.spyRebelMoneyCost), Power(Difficulty.spyRebelDipPointCost)],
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

    protected static ResourceValueSimple Power(int amount) => Of(ResourceType.Power, amount);

    protected static ResourceValueSimple Of(ResourceType type, float amount) => ResourceValueSimple.Of(type, amount);
}
