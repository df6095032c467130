using Kestrava.Game.Core;
using Kestrava.Game.Country;
using static Kestrava.Game.Diplomacy.UltimatumDemandType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What an accepted ultimatum brings about.</summary>
public sealed partial class DiplomacyService
{
    /// <summary>False if the demand could not be fulfilled; the ultimatum then goes on waiting.</summary>
    private bool ApplyUltimatumDemand(UltimatumData ultimatum)
    {
        if (!TryFind(ultimatum.issuerCountryIndex, ultimatum.targetCountryIndex, out var issuer, out var target))
            return false;
        switch (ultimatum.demandType)
        {
            case CedeProvince:
                return CedeProvinces(ultimatum, issuer, target);
            case PayMoney:
                return PayTribute(MathF.Min(ultimatum.demandedMoney, target.countryEconomy.Money.Value), issuer, target);
            case BecomeSatellite:
                BindSatellite(issuer, target);
                RememberBoth(issuer, target, MemoryEventType.SatelliteCreated);
                return true;
            case BreakAllianceWith when TryFind(target.CountryIndex, ultimatum.thirdCountryIndex, out _, out var ally):
                BreakAlliance(target, ally);
                return true;
            case BreakPactWith when TryFind(target.CountryIndex, ultimatum.thirdCountryIndex, out _, out var partner):
                BreakPact(target, partner);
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

    private static bool PayTribute(float money, ICountry issuer, ICountry target)
    {
        if (money <= 0)
            return false;
        target.countryEconomy.ChangeMoney(money, false);
        issuer.countryEconomy.ChangeMoney(money, true);
        return true;
    }

    /// <summary>No computer country gives up its last province.</summary>
    private static bool WouldTakeAllLand(UltimatumData ultimatum, ICountry target) =>
        ultimatum.demandType == CedeProvince
        && (target.provinces.Count <= 1 || target.provinces.All(province => ultimatum.demandedProvinceIndexes.Contains(province.Index)));
}
