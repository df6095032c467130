using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>What a country could demand of another that it thinks of attacking, and how much it would like each demand.</summary>
internal sealed class UltimatumDemands(CountryAI issuer, ICountry target, WarTarget view, GameWorld world)
{
    private const float LeastScore = 0.25f;
    private const float LeastScoreOfPressure = 0.35f;
    private const int LeastMoney = 50;

    private readonly CountryReletion _record = issuer.diplomaticReletions.GetCountryRelation(target.CountryIndex)!;

    private int OwnUnits => issuer.army.GetAllArmyUnitsCount();

    private int TheirUnits => target.army.GetAllArmyUnitsCount();

    /// <summary>The best demand. Nothing if none is worth a threat of war.</summary>
    public UltimatumData? ChooseForWar() => Choose(
        LeastScore, CedeProvince(), BecomeSatellite(), BreakAlliance(), BreakPact(), DemobilizeHalfArmy(), ChangeGovType(), ChangeLeader(), PayMoney());

    /// <summary>The best of those that only weaken the target before a war.</summary>
    public UltimatumData? ChooseForPressure() => Choose(
        LeastScoreOfPressure, BreakAlliance(), BreakPact(), DemobilizeHalfArmy(), ChangeGovType(), ChangeLeader());

    private static UltimatumData? Choose(float least, params IEnumerable<(float Score, UltimatumData? Demand)> demands)
    {
        var (score, demand) = demands.Where(candidate => candidate.Demand is not null).DefaultIfEmpty().MaxBy(candidate => Clamp01(candidate.Score));
        return score >= least ? demand : null;
    }

    private (float, UltimatumData?) CedeProvince()
    {
        if (!issuer.Neighbours.Contains(target.CountryIndex) || view.gain01 < 0.35f || view.casus01 < 0.35f || target.provinces.Count < 2)
            return default;

        // The deeper the province reaches into the issuer's land, the better it fits.
        var (province, borders) = target.provinces
            .Select(province => (province, province.neighbours.Count(index => world.Map.Provinces[index].countryIndex == issuer.CountryIndex)))
            .MaxBy(candidate => candidate.Item2);
        if (borders == 0)
            return default;
        var score = 0.25f + 0.25f * view.casus01 + 0.3f * view.gain01 + 0.1f * view.success01 + 0.2f * Clamp01((20 + 15 * borders) / 100f);
        return (score, Demand(UltimatumDemandType.CedeProvince, demand => demand.demandedProvinceIndexes.Add(province.Index)));
    }

    private (float, UltimatumData?) BecomeSatellite()
    {
        var (own, theirs) = (issuer.provinces.Count, target.provinces.Count);
        if (issuer.diplomaticReletions.IsSatelliteRelationWith(target.CountryIndex) || theirs == 0 || theirs > MathF.Max(0.4f * own, 4) || view.success01 < 0.72f)
            return default;
        var score = 0.35f * view.success01 + 0.2f * view.gain01
            + 0.25f * Clamp01((OwnUnits - TheirUnits) / MathF.Max(2 * TheirUnits, 1))
            + 0.2f * Clamp01((own - theirs) / (2f * theirs));
        return (score, Demand(UltimatumDemandType.BecomeSatellite));
    }

    private (float, UltimatumData?) BreakAlliance()
    {
        var (partner, value) = FindWorst(target.diplomaticReletions.GetAllianceCountries().Where(ally => ally.IsFreeAlliance), (enemy, power, dislike) =>
            enemy > 0 ? 0.55f * enemy + 0.25f * power + 0.2f * dislike : 0);
        return value > 0
            ? (0.2f + 0.45f * value + 0.2f * view.success01 + 0.15f * view.casus01, Demand(UltimatumDemandType.BreakAllianceWith, demand => demand.thirdCountryIndex = partner))
            : default;
    }

    private (float, UltimatumData?) BreakPact()
    {
        var (partner, value) = FindWorst(target.diplomaticReletions.GetPactCountries(), (enemy, power, dislike) =>
            enemy > 0 || dislike >= 0.55f ? 0.45f * enemy + 0.35f * dislike + 0.2f * power : 0);
        return value > 0
            ? (0.12f + 0.4f * value + 0.18f * view.success01 + 0.1f * view.casus01, Demand(UltimatumDemandType.BreakPactWith, demand => demand.thirdCountryIndex = partner))
            : default;
    }

    private (float, UltimatumData?) DemobilizeHalfArmy() => TheirUnits < 4 || view.success01 < 0.55f
        ? default
        : (0.15f + 0.3f * view.success01 + 0.35f * Clamp01(TheirUnits / 20f) + 0.2f * Clamp01((OwnUnits - TheirUnits) / (1.5f * TheirUnits)),
            Demand(UltimatumDemandType.DemobilizeHalfOfArmy));

    private (float, UltimatumData?) ChangeGovType()
    {
        var (own, theirs) = (issuer.government.governmentType, target.government.governmentType);
        if (own == theirs || view.success01 < 0.55f)
            return default;
        var conflict = IsAuthoritarian(own) != IsAuthoritarian(theirs) ? 0.75f : 0.45f;
        return (0.45f * conflict + 0.25f * view.casus01 + 0.3f * view.success01,
            Demand(UltimatumDemandType.ChangeGovType, demand => demand.demandedGovernmentType = (int)own));
    }

    private (float, UltimatumData?) ChangeLeader()
    {
        var hostility = Clamp01((100 - _record.relationIndex) / 80f);
        return hostility < 0.45f || view.casus01 < 0.4f || !target.government.headOfState.IsMinister
            ? default
            : (0.35f * hostility + 0.3f * view.casus01 + 0.2f * view.success01 + 0.15f * (1 - view.gain01), Demand(UltimatumDemandType.ChangeLeader));
    }

    private (float, UltimatumData?) PayMoney()
    {
        var money = target.countryEconomy.Money.Value;
        return money <= 100 || view.success01 < 0.45f
            ? default
            : (0.15f + 0.35f * view.success01 + 0.25f * Clamp01(money / 1000) + 0.25f * (1 - view.gain01),
                Demand(UltimatumDemandType.PayMoney, demand => demand.demandedMoney = MathF.Max(0.2f * money, LeastMoney)));
    }

    /// <summary>The partner of the target whom the issuer can bear least.</summary>
    private (int Partner, float Value) FindWorst(IEnumerable<CountryReletion> partners, Func<float, float, float, float> judge) => partners
        .Select(record => record.countryConfig.CountryIndex)
        .Where(index => index != issuer.CountryIndex && index != target.CountryIndex)
        .Select(index => (index, judge(issuer.foreignPolicyProfile.GetEnemyScore01(index), GetPower01(index), GetBadRelation01(index))))
        .DefaultIfEmpty()
        .MaxBy(partner => partner.Item2);

    private float GetPower01(int index) => world.Countries.GetCountry(index) is { } country ? CountryPower.GetCountryPowerApprox01(country) : 0.25f;

    private float GetBadRelation01(int index) =>
        issuer.diplomaticReletions.GetCountryRelation(index) is { } record ? Clamp01((100 - record.relationIndex) / 80f) : 0.5f;

    private static UltimatumData Demand(UltimatumDemandType type, Action<UltimatumData>? fill = null)
    {
        var demand = new UltimatumData { demandType = type };
        fill?.Invoke(demand);
        return demand;
    }

    private static bool IsAuthoritarian(GovernmentType type) => type is GovernmentType.AbsoluteMonarchy or GovernmentType.Kommunism
        or GovernmentType.Theocracy or GovernmentType.Dictatorship or GovernmentType.Fascism;
}
