using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;

namespace Kestrava.Game.Ai;

/// <summary>
/// What the country does to others. It tests only what it knows for itself; the diplomacy service does the rest. Whoever
/// lacks the power for an act sees to it that he will have more.
/// </summary>
public sealed partial class CountryAI
{
    private const float MoneyToSendOrAsk = 30;
    private const float PoorSeller = 100;
    private const int LeastPriceForPlayer = 50;
    private const float HomelandToKeep = 0.9f;
    private const int MostAlliances = 6;
    private const float LeastStabilityForWar = 30;

    private int _lastTimeProposePieceMonthCounter = Months.Never;
    private int _lastWarMonth = Months.Never;

    public IReadOnlyList<int> Neighbours => _country?.neighbours ?? [];

    public ForeignPolicyProfile foreignPolicyProfile { get; private set; } = ForeignPolicyProfile.Empty;

    /// <summary>What the player knows himself to be to the country; nothing if a saved game did not tell.</summary>
    public PlayerForeignPolicyStatus? lastPlayerForeignPolicyStatus { get; internal set; }

    /// <summary>When the player last heard that this has changed.</summary>
    internal int lastPolicyNewsMonth { get; set; } = Months.Never;

    /// <summary>What the country prepares against another.</summary>
    public WarPlan warPlan { get; } = new();

    internal DecisionMemory Memory { get; } = new();

    public void SetForeignPolicy(ForeignPolicyProfile profile) => (foreignPolicyProfile, foreignPolicyDirty) = (profile, false);

    /// <summary>The armies of the country, or those of the other, could march against each other.</summary>
    public bool CanMeetInWar(ICountry other) =>
        MarchingRange.FindCountries(this, _world).Contains(other.CountryIndex) || MarchingRange.FindCountries(other, _world).Contains(CountryIndex);

    /// <summary>People who have had enough follow nobody into another war, nor does anybody so soon after the last.</summary>
    public bool MayAskForWar => countryEconomy.Stability.Value >= LeastStabilityForWar
        && _world.Time.GetMonthCountFromStartGame() - _lastWarMonth >= Difficulty.monthToDeclareNextWar;

    /// <summary>Whoever fights already, has just made peace or is bound to the other, declares no war.</summary>
    public bool IsFreeToFight(int target) => !isDie && !IsWar && !diplomaticReletions.HasTruceWith(target)
        && !diplomaticReletions.IsAllianceWith(target) && !diplomaticReletions.IsPactWith(target);

    /// <param name="isThreatCarriedOut">The player has refused an ultimatum, which took the power for it. He was told how likely the war is.</param>
    public bool TryDeclareWar(int target, bool isThreatCarriedOut = false)
    {
        if (!IsFreeToFight(target)
            || !HasEmbassyOrOpens(target)
            || !(isThreatCarriedOut || diplomaticReletions.MayAfford(DiplomaticAction.DeclareWar).IsGiven)
            || !_world.Diplomacy.DeclareWar(CountryIndex, target, isRebel))
            return false;
        _lastWarMonth = _world.Time.GetMonthCountFromStartGame();
        return true;
    }

    /// <summary>No country gives up in the first months of a war.</summary>
    public bool IsTimerPassedToProposeFirstPiece() => WarMonthCounter >= Difficulty.toProposeFirstPieceNeedMonth;

    /// <summary>It fights somebody only because of allies who have left the war, or the world.</summary>
    public bool IsInNobodysWar => diplomaticReletions.Enemies.Any(enemy =>
        !IsOwnWar(enemy.CountryIndex) && FindLeader(this, enemy) is null && FindLeader(enemy, this) is null);

    /// <summary>Whoever only came to help leaves the peace to him whose war it is. Where the player is involved, each speaks for himself.</summary>
    public bool IsLedAgainst(ICountry enemy) => !IsOwnWar(enemy.CountryIndex) && !enemy.IsPlayer && FindLeader(this, enemy) is { IsPlayer: false };

    /// <summary>
    /// Proposes peace to one of the enemies, if the last proposal is some months old. Those whose own war it is come first:
    /// their friends go home with them.
    /// </summary>
    public void OfferPeace()
    {
        if (CurrentMonthCounter - _lastTimeProposePieceMonthCounter < Difficulty.toProposePieceNeedMonth)
            return;
        if (!diplomaticReletions.IsAbleToOfferPeace())
        {
            if (countryEconomy.Money.Value > countryEconomy.minimalMoneyInBudjetNeeded10monthIncome)
                BuildMissingCityHall();
        }
        else if (diplomaticReletions.Enemies.Where(enemy => !IsLedAgainst(enemy)).Select(enemy => enemy.CountryIndex).ToList() is { Count: > 0 } enemies)
        {
            _lastTimeProposePieceMonthCounter = CurrentMonthCounter;
            var leaders = enemies.FindAll(IsOwnWar);
            _world.Diplomacy.ProposePieceAI(CountryIndex, Dice.Rules.Pick(leaders.Count > 0 ? leaders : enemies));
        }
    }

    /// <summary>Looks for an ally among the neighbours, or only for a pact if the country has many of them.</summary>
    public void SeekSupport()
    {
        if (diplomaticReletions.GetAllianceCountries().Count <= MostAlliances)
            OfferAlliance();
        else
            OfferPact();
    }

    /// <summary>Asks any neighbour. Such a question does not count when the country later chooses whom to ask.</summary>
    public void OfferAlliance()
    {
        if (diplomaticReletions.isSatelliteBehaviour || !HasMeansOrGathers(DiplomaticAction.OfferAlliance))
            return;
        if (GetRandomCountryByRelations() is { } target)
            _world.Diplomacy.OfferAlliance(CountryIndex, target);
    }

    public void OfferAlliance(int target)
    {
        if (diplomaticReletions.isSatelliteBehaviour || !HasMeansOrGathers(DiplomaticAction.OfferAlliance) || !HasEmbassyOrOpens(target))
            return;
        _world.Diplomacy.OfferAlliance(CountryIndex, target);
        diplomaticReletions.RegisterOfferSent(DiplomaticAction.OfferAlliance, target, _world.Time.GetMonthCountFromStartGame());
    }

    public void OfferPact()
    {
        if (GetRandomCountryByRelations() is { } target)
            OfferPact(target);
    }

    public void OfferPact(int target)
    {
        if (diplomaticReletions.IsPactWith(target) || diplomaticReletions.IsWarWith(target))
            return;
        _world.Diplomacy.OfferPact(CountryIndex, target);
        diplomaticReletions.RegisterOfferSent(DiplomaticAction.OfferPact, target, _world.Time.GetMonthCountFromStartGame());
    }

    public void CancelAlliance(int target)
    {
        if (!diplomaticReletions.isSatelliteBehaviour && HasMeansOrGathers(DiplomaticAction.CancelAlliance))
            _world.Diplomacy.CencelAlliance(CountryIndex, target);
    }

    public void CancelPact(int target) => _world.Diplomacy.CencelPact(CountryIndex, target);

    /// <summary>Only a smaller country becomes a satellite.</summary>
    public void OfferSatellization(int target)
    {
        if (diplomaticReletions.isSatelliteBehaviour || !HasMeansOrGathers(DiplomaticAction.OfferSatelization))
            return;
        if (_world.Countries.GetCountry(target) is { } other && other.provinces.Count < provinces.Count && HasEmbassyOrOpens(target))
            _world.Diplomacy.OfferSattelization(CountryIndex, target);
    }

    /// <summary>Lets a satellite go, or breaks away from the patron.</summary>
    public void CencelSatelization(int target) => _world.Diplomacy.CencelSatelization(CountryIndex, target);

    public void HumanitarianAction(int target)
    {
        if (HasMeansOrGathers(DiplomaticAction.HumanitarianAction) && HasEmbassyOrOpens(target))
            _world.Diplomacy.HumanitarianDiplomaticAction(CountryIndex, target);
    }

    /// <param name="mission">Any if none is given.</param>
    public void SpyActionDo(int target, SpyActionType? mission = null)
    {
        if (HasMeansOrGathers(DiplomaticAction.SpyAction) && HasEmbassyOrOpens(target))
            _world.Diplomacy.SpyDiplomaticAction(CountryIndex, target, mission);
    }

    public void SendMoney(int target) => _world.Diplomacy.SendMoney(CountryIndex, target, MoneyToSendOrAsk);

    public void AskMoney(int target) => _world.Diplomacy.AskMoney(CountryIndex, target, MoneyToSendOrAsk);

    /// <summary>A country in need offers land that borders on the buyer's. Of its homeland it sells little, and nothing once it has lost a part in other ways.</summary>
    public void SellProvince(int buyer)
    {
        if (countryEconomy.Money.Value >= PoorSeller || provinces.Count < 2)
            return;
        var sellsHomeland = provinces.Count(IsHomeland) - 1 >= HomelandToKeep * _world.Map.Provinces.Count(IsHomeland);
        var province = provinces.FirstOrDefault(province =>
            (sellsHomeland || !IsHomeland(province)) && province.neighbours.Any(index => _world.Map.Provinces[index].countryIndex == buyer));
        if (province is null)
            return;
        // The player could else have the poorest land for nothing.
        var least = _world.Countries.IsPlayerCountry(buyer) ? LeastPriceForPlayer : 0;
        _world.Diplomacy.ProposeSellProvince(CountryIndex, buyer, province, Math.Max(least, _world.Diplomacy.GetHighestPrice(province)));
    }

    private bool IsHomeland(Province province) => province.motherLandCountryIndex == CountryIndex;

    public void MakeGesture(DiplomaticAction gesture, int target)
    {
        if (diplomaticReletions.MayAfford(gesture).IsGiven)
            _world.Diplomacy.MakeGesture(DiplomaticReletions.GetAct(gesture), CountryIndex, target);
    }

    private bool IsOwnWar(int enemy) => diplomaticReletions.GetCountryRelation(enemy) is { IsOwnWar: true };

    /// <summary>The ally who has his own war with the enemy.</summary>
    private static ICountry? FindLeader(ICountry helper, ICountry enemy) =>
        helper.diplomaticReletions.Allies.FirstOrDefault(ally => ally.diplomaticReletions.GetCountryRelation(enemy.CountryIndex) is { IsOwnWar: true });

    /// <summary>A neighbour, the likelier the better the country likes it.</summary>
    private int? GetRandomCountryByRelations()
    {
        var known = Neighbours.Where(index => _world.Countries.GetCountry(index) is not null && diplomaticReletions.IsEmbessyWithCountry(index))
            .Select(index => (index, (float)diplomaticReletions.GetCountryRelationIndex(index)))
            .ToArray();
        return known.Length == 0 ? null : WeightedChoice.PickWeighted(known);
    }

    private bool HasEmbassyOrOpens(int target)
    {
        if (diplomaticReletions.IsEmbessyWithCountry(target))
            return true;
        _world.Diplomacy.OpenEmbassy(CountryIndex, target);
        return false;
    }

    private bool HasMeansOrGathers(DiplomaticAction action)
    {
        if (diplomaticReletions.MayAfford(action).IsGiven)
            return true;
        BuildMissingCityHall();
        return false;
    }

    /// <summary>Every country but the smallest wants one, for the power that it brings.</summary>
    private void BuildMissingCityHall()
    {
        if (provinces.Count > 1 && _world.Buildings.GetCountryBuildingsInfo(CountryIndex)[BuildingType.Cityhall] == 0)
            TryBuildBuildingInRandomProvince(BuildingType.Cityhall);
    }
}
