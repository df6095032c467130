using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;

namespace Kestrava.Game.Ai;

/// <summary>How a country at war looks for help, weakens its enemies and finds its way to peace.</summary>
internal sealed class WarDiplomacy(CountryAI country, GameWorld world)
{
    private const int MonthsBetweenOffers = 2;
    private const int MonthsBetweenPeaceOffers = 3;
    private const int MostAlliances = 4;
    private const int LongStalemate = 24;
    private const int LongestStalemate = 36;
    private const int MonthsOfFreshWar = 18;
    private const int MonthsOfPatience = 60;

    private int _lastAllianceOfferMonth = Months.Never;
    private int _lastPactOfferMonth = Months.Never;
    private int _lastPeaceOfferMonth = Months.Never;
    private int _lastSpyActionMonth = Months.Never;

    private (int Own, int Theirs)? _lastOccupied;

    /// <summary>For how many months no side has won any land. A saved game knows it.</summary>
    public int MonthsOfStalemate { get; set; }

    private int Month => country.CurrentMonthCounter;

    /// <summary>The provinces of present enemies that the country holds.</summary>
    private int EnemyProvincesHeld =>
        country.occupiedProvinces.Entries.Count(entry => country.diplomaticReletions.IsWarWith(entry.occupatedCountryIndex));

    /// <summary>To be told once a month how the war goes.</summary>
    public void TrackMonth(WarRuntimeContext war)
    {
        var occupied = (war.occupiedOwnProvinceCount, EnemyProvincesHeld);
        MonthsOfStalemate = _lastOccupied is null || occupied == _lastOccupied ? MonthsOfStalemate + 1 : 0;
        _lastOccupied = occupied;
    }

    /// <summary>Nearly the whole country is lost.</summary>
    public bool IsNearTotalOccupation(WarRuntimeContext war) =>
        country.provinces.Count > 0 && (war.occupiedOwnRatio01 >= 0.95f || war.occupiedOwnProvinceCount >= country.provinces.Count - 1);

    /// <summary>What is so urgent that the armies can wait.</summary>
    public bool TryWarDiplomacyOverride(WarRuntimeContext war, WarPosture posture, bool hasEmergency)
    {
        var decision = AIWarTactics.EvaluateWarDiplomacyDecision(country, war, posture, hasEmergency);
        return (decision.shouldOverrideMilitary || decision.intent == WarDiplomaticIntent.SeekPeace) && Execute(decision.intent, war);
    }

    /// <param name="readyArmies">How many armies could attack at once.</param>
    public bool TryWarDiplomacy(WarRuntimeContext war, WarPosture posture, bool hasEmergency, int readyArmies)
    {
        var intent = ShouldOfferStalematePeace(war)
            ? WarDiplomaticIntent.SeekPeace
            : AIWarTactics.EvaluateWarDiplomacyDecision(country, war, posture, hasEmergency).intent;
        return !(intent >= WarDiplomaticIntent.SpyDestroyBuilding && ShouldAttackInstead(war, posture, readyArmies)) && Execute(intent, war);
    }

    /// <summary>
    /// Nothing has moved for years; whoever holds land of the other hopes a year longer. Where land only goes to and fro, the
    /// patience of the people ends the war. Once an enemy has lost all land, there is nothing more to win, and once the ally
    /// whose war it was has left, nothing to fight for.
    /// </summary>
    public bool ShouldOfferStalematePeace(WarRuntimeContext war)
    {
        if (country.WarMonthCounter >= MonthsOfPatience || country.IsInNobodysWar || country.diplomaticReletions.Enemies.Any(IsBeaten))
            return true;
        var needed = war.occupiedOwnProvinceCount == 0 && EnemyProvincesHeld == 0 ? LongStalemate : LongestStalemate;
        return country.WarMonthCounter >= needed && MonthsOfStalemate >= needed;
    }

    private bool IsBeaten(ICountry enemy) => !country.IsLedAgainst(enemy) && enemy.provinces.Count > 0 && enemy.provinces.All(province => province.ProvinceOccupation.isOccupied);

    /// <summary>An attacker at the beginning of a war needs soldiers more than spies.</summary>
    private bool ShouldAttackInstead(WarRuntimeContext war, WarPosture posture, int readyArmies) =>
        posture is WarPosture.LimitedOffensive or WarPosture.TotalOffensive
        && war.occupiedOwnProvinceCount == 0 && MonthsOfStalemate < LongStalemate
        && (EnemyProvincesHeld == 0
            || (country.WarMonthCounter <= MonthsOfFreshWar && readyArmies <= 1 && country.army.landArmyAvailableUnit.Count > 0));

    private bool Execute(WarDiplomaticIntent intent, WarRuntimeContext war)
    {
        switch (intent)
        {
            case WarDiplomaticIntent.SeekAlliance when Month - _lastAllianceOfferMonth < MonthsBetweenOffers:
                return false;
            case WarDiplomaticIntent.SeekAlliance when country.diplomaticReletions.GetAllianceCountries().Count <= MostAlliances:
                _lastAllianceOfferMonth = Month;
                country.OfferAlliance();
                return true;
            case WarDiplomaticIntent.SeekAlliance or WarDiplomaticIntent.SeekPact:
                if (!IsTime(ref _lastPactOfferMonth, MonthsBetweenOffers))
                    return false;
                country.OfferPact();
                return true;
            case WarDiplomaticIntent.SeekPeace:
                if (!country.IsTimerPassedToProposeFirstPiece()
                    || !IsTime(ref _lastPeaceOfferMonth, IsNearTotalOccupation(war) ? MonthsBetweenOffers : MonthsBetweenPeaceOffers))
                    return false;
                country.OfferPeace();
                return true;
            case WarDiplomaticIntent.None:
                return false;
            default:
                if (SelectBestSpyTargetCountry() is not { } enemy || !IsTime(ref _lastSpyActionMonth, 1))
                    return false;
                country.SpyActionDo(enemy.CountryIndex, GetMission(intent));
                return true;
        }
    }

    /// <summary>Whether the pause is over. If so, the next one begins.</summary>
    private bool IsTime(ref int lastMonth, int pause)
    {
        if (Month - lastMonth < pause)
            return false;
        lastMonth = Month;
        return true;
    }

    /// <summary>The strongest enemy.</summary>
    private ICountry? SelectBestSpyTargetCountry() =>
        country.diplomaticReletions.Enemies.MaxBy(enemy =>
        {
            var score = 0.35f * enemy.army.GetAllArmyUnitsCount() + 0.01f * enemy.countryEconomy.Money.Value;
            if (enemy.IsPlayer)
                return score;
            var buildings = world.Buildings.GetCountryBuildingsInfo(enemy.CountryIndex);
            return score + 8 * buildings[BuildingType.MilitaryFactory] + 7 * (buildings[BuildingType.Airport] + buildings[BuildingType.Shipyard]);
        });

    private static SpyActionType GetMission(WarDiplomaticIntent intent) => intent switch
    {
        WarDiplomaticIntent.SpyLowStability => SpyActionType.LowStability,
        WarDiplomaticIntent.SpyKillArmy => SpyActionType.KillArmy,
        WarDiplomaticIntent.SpyRebel => SpyActionType.Rebel,
        _ => SpyActionType.DestroyBuilding,
    };
}
