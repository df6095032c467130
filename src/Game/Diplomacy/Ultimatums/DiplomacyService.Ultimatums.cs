using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using static Kestrava.Game.Diplomacy.UltimatumDemandType;

namespace Kestrava.Game.Diplomacy;

/// <summary>The way to <see cref="Ultimatums"/>, and what an accepted one brings about.</summary>
public sealed partial class DiplomacyService
{
    private static readonly LocalizedText _bowedToUltimatumString = new("ultimatum.bowed");

    public IReadOnlyList<UltimatumData> ActiveUltimatums => _ultimatums.ActiveUltimatums;

    public EventList<int> OnUltimatumStatusChanged { get; } = new();

    public bool TrySendUltimatum(UltimatumData ultimatum) => _ultimatums.TrySendUltimatum(ultimatum);

    public bool HasActiveUltimatum(int issuerCountryIndex, int targetCountryIndex) =>
        _ultimatums.HasActiveUltimatum(issuerCountryIndex, targetCountryIndex);

    public bool HasAnyActiveUltimatumBetween(int countryAIndex, int countryBIndex) =>
        _ultimatums.HasAnyActiveUltimatumBetween(countryAIndex, countryBIndex);

    public Permission GetUltimatumPermission(UltimatumDemandType demandType, int issuerCountryIndex, int targetCountryIndex) =>
        _ultimatums.GetUltimatumPermission(demandType, issuerCountryIndex, targetCountryIndex);

    public Permission CanCarryOutUltimatum(UltimatumDemandType demandType, int issuerCountryIndex, int targetCountryIndex)
    {
        var war = CanDeclareWar(issuerCountryIndex, targetCountryIndex);
        var price = GetUltimatumPermission(demandType, issuerCountryIndex, targetCountryIndex).Price;
        return war.IsGiven
            ? GetPermission(_world!.Countries.GetCountry(issuerCountryIndex)!, [.. war.Price, .. price], war.Needed ?? []) with { Remark = war.Remark }
            : war;
    }

    public float EstimateUltimatumAcceptChance(UltimatumData ultimatum) => _ultimatums.EstimateUltimatumAcceptChance(ultimatum);

    public float GetUltimatumAcceptChance(UltimatumData ultimatum) => _ultimatums.GetUltimatumAcceptChance(ultimatum);

    public float GetUltimatumAcceptanceMemoryPenalty01(int issuerCountryIndex, int targetCountryIndex) =>
        _ultimatums.GetUltimatumAcceptanceMemoryPenalty01(issuerCountryIndex, targetCountryIndex);

    public bool HasGivenIn(int issuerCountryIndex, int targetCountryIndex) => _ultimatums.HasGivenIn(issuerCountryIndex, targetCountryIndex);

    public bool TryHandleUltimatumMessageClick(int ultimatumId) => _ultimatums.TryHandleUltimatumMessageClick(ultimatumId);

    public string FormatDeadline(int months) => _ultimatums.FormatDeadline(months);

    public DiplomacyUltimatumSaveData GetUltimatumSaveData() => _ultimatums.GetUltimatumSaveData();

    public void LoadUltimatumSaveData(DiplomacyUltimatumSaveData? saveData) => _ultimatums.LoadUltimatumSaveData(saveData);

    /// <summary>False if the demand could not be fulfilled; the ultimatum then goes on waiting.</summary>
    internal bool ApplyUltimatumDemand(UltimatumData ultimatum)
    {
        if (!TryFind(ultimatum.issuerCountryIndex, ultimatum.targetCountryIndex, out var issuer, out var target))
            return false;
        switch (ultimatum.demandType)
        {
            case CedeProvince:
                return CedeProvinces(ultimatum, issuer, target);
            case PayMoney when PayTribute(ultimatum.demandedMoney, issuer, target) is > 0 and var paid:
                // The player is to hear what he gets.
                ultimatum.demandedMoney = paid;
                return true;
            case BecomeSatellite:
                var wasPlayers = _world!.Player.diplomaticReletions.GetCountryRelation(target.CountryIndex) is { isSatellite: true };
                BindSatellite(issuer, target);
                RememberBoth(issuer, target, MemoryEventType.SatelliteCreated);
                if (wasPlayers)
                    TellOfPressure(issuer, target, Say(_satelliteNews, target, issuer));
                return true;
            // What has ended by itself, or with the third country, is met.
            case BreakAllianceWith when !target.diplomaticReletions.IsAllianceWith(ultimatum.thirdCountryIndex):
            case BreakPactWith when !target.diplomaticReletions.IsPactWith(ultimatum.thirdCountryIndex):
                return true;
            case BreakAllianceWith when TryFind(target.CountryIndex, ultimatum.thirdCountryIndex, out _, out var ally):
                BreakAlliance(target, ally);
                if (ally.IsPlayer)
                    TellOfPressure(issuer, target, Say(_cencelAllayWithUSString, target));
                return true;
            case BreakPactWith when TryFind(target.CountryIndex, ultimatum.thirdCountryIndex, out _, out var partner):
                BreakPact(target, partner);
                if (partner.IsPlayer)
                    TellOfPressure(issuer, target, Say(cencelPactString, target));
                return true;
            case ChangeLeader:
                target.government.TryChangeHeadOfStateByUltimatum();
                return true;
            case DemobilizeHalfOfArmy:
                target.army.DemobilizeCount(target.army.GetAllArmyUnitsCount() / 2);
                return true;
            case ChangeGovType:
                target.government.SetGovernmentType((GovernmentType)ultimatum.demandedGovernmentType, isInit: false);
                return true;
            default:
                return false;
        }
    }

    /// <summary>A friend whom others have frightened does not leave the player without a word.</summary>
    private void TellOfPressure(ICountry issuer, ICountry friend, string loss) =>
        TellAnswer(friend, false, $"{Say(_bowedToUltimatumString, friend, issuer)}\n{loss}");

    /// <summary>Gives up what the target still owns. The player's country keeps its last province.</summary>
    private bool CedeProvinces(UltimatumData ultimatum, ICountry issuer, ICountry target)
    {
        var provinces = ultimatum.demandedProvinceIndexes.Select(_world!.Map.GetProvince)
            .Where(province => province?.countryIndex == target.CountryIndex)
            .Take(target.IsPlayer ? target.provinces.Count - 1 : int.MaxValue)
            .ToList();
        if (provinces.Count(province => HandOver(province!, issuer)) == 0)
            return false;
        DissolveIfLandless(target, issuer);
        UpdateCountryStatus(issuer);
        UpdateCountryStatus(target);
        _world.Player.WaitOneFrameToColoredCountries();
        return true;
    }

    /// <summary>Nobody pays more than he has: much may have been spent since the sum was agreed. Returns what was paid.</summary>
    private static float PayTribute(float money, ICountry issuer, ICountry target)
    {
        money = MathF.Min(money, target.countryEconomy.Money.Value);
        if (money <= 0)
            return 0;
        target.countryEconomy.ChangeMoney(money, false);
        issuer.countryEconomy.ChangeMoney(money, true);
        return money;
    }
}
