using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Ai;

/// <summary>Wins back the provinces that an enemy holds: those with war industry first.</summary>
internal sealed class Retaking(CountryAI country, GameWorld world, FrontView front, BattlePlanner battles, HomeDefence defence, WarMoves moves)
{
    private const int MonthsAfterFailure = 2;
    private const int Later = 1000;
    private const int MostArmies = 3;
    private const int FewestUnitsToSplit = 11;

    private readonly Dictionary<int, int> _recentFailedRetakeMonthByProvince = [];
    private List<OccupiedProvinceTarget> _targets = [];
    private int _month = -1;

    /// <summary>What the most important lost province made; nothing if all of them are mere land.</summary>
    public BuildingType? LostIndustry(WarRuntimeContext war) => FindBest(war, strategicOnly: true)?.Industry;

    public bool TryRetakeStrategicIndustryProvince(WarRuntimeContext war) => TryExecute(FindBest(war, strategicOnly: true));

    public bool TryRetakeAnyOccupiedProvince(WarRuntimeContext war) => TryExecute(FindBest(war, strategicOnly: false));

    /// <summary>Near the player a single large army divides to free two provinces at once, if each half can do it.</summary>
    public bool TrySplitSingleDominantArmyForParallelTasks(WarRuntimeContext war)
    {
        if (!country.isCloseToPlayer || front.Ready is not [var army] || front.IsReserved(army) || army.armyBaseUnits.Count < FewestUnitsToSplit)
            return false;
        Refresh(war);
        if (_targets.Where(IsOpen).Take(2).ToList() is not [var first, var second]
            || !CanHalfRetake(first) || !CanHalfRetake(second)
            || defence.HasDangerousEnemyArmyOnOwnTerritory
            || army.SplitArmyInHalf() is not { } detached)
            return false;
        return moves.TryIssueWarMoveWithFallback(army, first.Province) | moves.TryIssueWarMoveWithFallback(detached, second.Province);

        bool CanHalfRetake(OccupiedProvinceTarget target)
        {
            var battle = battles.EvaluateLocalBattleAtProvince(target.Province, target.Occupier, target.Industry is not null);
            return BattlePlanner.CalculateArmyCombatPower(army, target.Province, isDefender: false) / 2 >= MathF.Max(1, 1.1f * battle.EnemyTotal);
        }
    }

    private bool TryExecute(OccupiedProvinceTarget? target)
    {
        if (target is null || !IsOpen(target))
            return false;
        var (province, isStrategic) = (target.Province, target.Industry is not null);
        var most = isStrategic ? MostArmies + 1 : MostArmies;
        var battle = battles.EvaluateLocalBattleAtProvince(province, target.Occupier, isStrategic);
        // The armies have to gather first. Those that are as large as they should be come together.
        if (battle.IsTooOptimistic)
            return battle.ShouldRegroup ? battles.TryRegroup(province, most) || battles.TryAttack(province, battle, LocalBattle.Margin, most) : Fail(target);
        if (battle.CanAttackNow)
            return battles.TryAttack(province, battle, isStrategic ? 1 : 0.95f, most) || Fail(target);
        // Whoever has to come from afar must be the stronger.
        return defence.TryDirectMove(province, battle)
            || battles.TryAttack(province, battle, LocalBattle.Margin, most)
            || (battle.ShouldRegroup && battles.TryRegroup(province, most))
            || Fail(target);
    }

    /// <summary>Always false: the province has to wait.</summary>
    private bool Fail(OccupiedProvinceTarget target)
    {
        _recentFailedRetakeMonthByProvince[target.Province.Index] = country.CurrentMonthCounter;
        return false;
    }

    /// <summary>Neither has it just failed, nor is an army freeing it already.</summary>
    private bool IsOpen(OccupiedProvinceTarget target) => !HasFailed(target) && !front.IsBeingTaken(target.Province);

    private bool HasFailed(OccupiedProvinceTarget target) =>
        _recentFailedRetakeMonthByProvince.TryGetValue(target.Province.Index, out var month) && country.CurrentMonthCounter - month < MonthsAfterFailure;

    private OccupiedProvinceTarget? FindBest(WarRuntimeContext war, bool strategicOnly)
    {
        Refresh(war);
        return _targets.Where(target => !strategicOnly || target.Industry is not null)
            .MaxBy(target => target.Priority - (IsOpen(target) ? 0 : Later));
    }

    private void Refresh(WarRuntimeContext war)
    {
        var month = world.Time.GetMonthCountFromStartGame();
        if (month == _month)
            return;
        _month = month;
        _targets =
        [
            .. country.provinces.Where(province => province.ProvinceOccupation.isOccupied)
                .Select(province =>
                {
                    var industry = FrontView.GetIndustry(province);
                    return new OccupiedProvinceTarget(province, province.HolderIndex, industry, GetPriority(province, industry, war));
                })
                .OrderByDescending(target => target.Priority),
        ];
    }

    private float GetPriority(Province province, BuildingType? industry, WarRuntimeContext war) => 10
        + 20 * front.GetNearness01(province)
        + (industry is { } type ? 30 + GetNeedOf(type) : 0)
        + (war.occupiedOwnRatio01 > 0.3f ? 10 : 0)
        + (front.Enemies.Count == 1 ? 5 : 0);

    /// <summary>Industry that can't be had elsewhere is worth most.</summary>
    private int GetNeedOf(BuildingType industry)
    {
        var (pool, isWanted) = industry switch
        {
            BuildingType.Airport => (country.army.aviationAvailableUnit, country.IsNeedBuildAviation()),
            BuildingType.Shipyard => (country.army.fleetAvailableUnit, country.IsNeedBuildShip()),
            _ => (country.army.landArmyAvailableUnit, true),
        };
        if (!isWanted || pool.Count == 0)
            return 0;
        return country.HasOperationalProvinceForBuilding(industry) && country.CanAffordAnyPoolUnit(pool) ? 20 : 80;
    }

    private sealed record OccupiedProvinceTarget(Province Province, int Occupier, BuildingType? Industry, float Priority);
}
