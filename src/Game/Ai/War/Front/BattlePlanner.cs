using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Weighs battles before they are fought, and sends as many armies as it takes.</summary>
internal sealed class BattlePlanner(FrontView front, WarMoves moves)
{
    private const float SupportShare = 0.35f;
    private const float ReserveShare = 0.55f;
    private const float LoneArrivalShare = 0.6f;
    private const float LeadOfLoneArmy = 1.05f;
    private const int ReserveArmies = 3;
    private const int ComfortableUnits = 10;

    /// <summary>Counts every own army that is on the spot, or next door and free.</summary>
    public LocalBattle EvaluateLocalBattleAtProvince(Province target, int enemy, bool isStrategic)
    {
        var battle = Evaluate(target, enemy, isStrategic);
        foreach (var province in GetZone(target))
        {
            foreach (var army in front.GetOwnIn(province))
            {
                if (province == target.Index || (army.armyState == ArmyState.Idle && !front.IsReserved(army)))
                    battle = AddOwn(battle, army, province, target);
            }
        }
        return battle;
    }

    /// <summary>Counts only armies that are ready, but those from farther away as well: what the country could bring there.</summary>
    public LocalBattle EvaluateLocalBattleAtProvinceFast(Province target, int enemy)
    {
        var battle = Evaluate(target, enemy, isStrategic: false) with { CountsReserve = true };
        foreach (var province in GetZone(target))
        {
            foreach (var army in front.GetOwnIn(province))
            {
                if (front.IsReady(army))
                    battle = AddOwn(battle, army, province, target);
            }
        }
        return battle;
    }

    /// <summary>
    /// Sends the nearest armies, as many as the battle takes. If the first would arrive alone and be beaten, they become
    /// larger ones before, as far as that goes. False if the country can't do it.
    /// </summary>
    /// <param name="share">Of the enemy's strength that must be sent at least.</param>
    public bool TryAttack(Province target, LocalBattle battle, float share, int mostArmies)
    {
        var armies = new List<ArmyBase>();
        var power = 0f;
        foreach (var army in front.GetReadyFor(target))
        {
            if (armies.Count == mostArmies || (armies.Count > 0 && power >= share * battle.EnemyTotal))
                break;
            armies.Add(army);
            power += CalculateArmyCombatPower(army, target, isDefender: false);
        }
        if (armies.Count == 0 || power < share * battle.EnemyTotal)
            return false;
        if (armies.Count == 1 && battle.IsEnemyThere && power < LeadOfLoneArmy * battle.EnemyImmediate)
            return false;
        var isFirstTooWeak = armies.Count > 1 && IsSingleArmyTooWeakForTarget(armies[0], target, battle);
        return (isFirstTooWeak && moves.ExecuteRegroupTowardsAnchor(armies, target)) || moves.TryMoveAll(armies, target);
    }

    /// <summary>Lets the armies that stand farther away gather near the province.</summary>
    public bool TryRegroup(Province target, int mostArmies)
    {
        var outside = GetOutside(target).Take(mostArmies).ToList();
        return moves.ExecuteRegroupTowardsAnchor(outside.Count > 0 ? outside : front.Ready, target, front.Ready);
    }

    /// <summary>
    /// The strength of an army by the number of units and what is left of them, the same for friend and foe. In a crowd they
    /// stand in each other's way.
    /// </summary>
    public static float CalculateArmyCombatPower(ArmyBase army, Province battleProvince, bool isDefender) =>
        Math.Max(army.armyBaseUnits.Count, 1) * (0.45f + 0.55f * Math.Clamp(army.GetArmyUnitHpMedium(), 0, 1))
        * Math.Clamp(1 - 0.04f * (army.armyBaseUnits.Count - ComfortableUnits), 0.65f, 1)
        * (army.IsInOwnCountry() ? 1.1f : 1)
        * (isDefender && battleProvince.countryIndex == army.CountryIndex && battleProvince.IsBunker() ? 1.2f : 1);

    /// <summary>It would be beaten before the others arrive, as things stand now: the plan may be weeks old.</summary>
    private bool IsSingleArmyTooWeakForTarget(ArmyBase army, Province target, LocalBattle plan) =>
        CalculateArmyCombatPower(army, target, isDefender: false) < LoneArrivalShare * Evaluate(target, plan.Enemy, plan.IsStrategic).Required;

    private LocalBattle Evaluate(Province target, int enemy, bool isStrategic)
    {
        var (immediate, support) = (0f, 0f);
        foreach (var province in GetZone(target))
        {
            foreach (var army in front.GetEnemiesIn(enemy, province))
            {
                var power = CalculateArmyCombatPower(army, target, isDefender: true);
                if (province == target.Index)
                    immediate += power;
                else
                    support += SupportShare * power;
            }
        }
        return new LocalBattle
        {
            Enemy = enemy,
            IsStrategic = isStrategic,
            EnemyImmediate = immediate,
            EnemySupport = support,
            OurReserve = ReserveShare * GetOutside(target).Take(isStrategic ? ReserveArmies + 1 : ReserveArmies)
                .Sum(army => CalculateArmyCombatPower(army, target, isDefender: false)),
        };
    }

    private static LocalBattle AddOwn(LocalBattle battle, ArmyBase army, int province, Province target)
    {
        var power = CalculateArmyCombatPower(army, target, isDefender: false);
        return province == target.Index
            ? battle with { OurImmediate = battle.OurImmediate + power }
            : battle with { OurSupport = battle.OurSupport + SupportShare * power };
    }

    private static IEnumerable<int> GetZone(Province target) => target.neighbours.Prepend(target.Index);

    private IEnumerable<ArmyBase> GetOutside(Province target)
    {
        var zone = GetZone(target).ToList();
        return front.Ready.Where(army => army.Province is not { } province || !zone.Contains(province.Index))
            .OrderBy(army => army.Position.PlaneDistanceSquared(target.Centre));
    }
}
