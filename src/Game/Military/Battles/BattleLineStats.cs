using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What an army brings to a day of battle: its best units stand in front, the others help from behind.</summary>
public readonly record struct BattleLineStats(float Attack, float Defence, float Spirit, float EffectivePresence)
{
    private const float ReserveAttack = 0.35f;
    private const float ReserveDefence = 0.45f;
    private const float ReservePresence = 0.4f;
    private const float ReserveSpirit = 0.35f;
    private const float SmallestPresence = 0.1f;
    private const float SmallestSpiritWeight = 0.25f;
    private const float FullStrengthPriority = 1.5f;
    private const int MostInFrontOnLand = 5;
    private const int MostInFrontAtSea = 4;

    public static BattleLineStats Of(IBattleArmy army, bool isNavalBattle)
    {
        if (army.armyBaseUnits.Count == 0)
            return default;
        var units = army.armyBaseUnits
            .Where(unit => unit.unitNumber > 0 && unit.FightingSpirit >= 0 && AutoBattleCombatMatrix.IsBattleDomainUnit(unit, isNavalBattle))
            .OrderByDescending(GetFrontlinePriority)
            .ThenByDescending(unit => unit.AttackPower)
            .ToList();
        var slots = CalculateFrontlineSlots(units.Count, isNavalBattle);
        var (front, reserve) = (Sum(units.Take(slots)), Sum(units.Skip(slots)));

        var weight = front.SpiritWeight + ReserveSpirit * reserve.SpiritWeight;
        // An army that has no line, such as one of planes, counts as a whole.
        return new BattleLineStats(
            PositiveOr(front.Attack + ReserveAttack * reserve.Attack, army.GetArmyAttackStrange()),
            PositiveOr(front.Defence + ReserveDefence * reserve.Defence, army.GetArmyDefence()),
            weight > 0 ? (front.Spirit + ReserveSpirit * reserve.Spirit) / weight : army.GetArmyFightSpirit(),
            PositiveOr(front.Presence + ReservePresence * reserve.Presence, MathF.Max(1, army.GetArmyUnitNumber())));
    }

    /// <summary>How many of so many units find room in front.</summary>
    public static int CalculateFrontlineSlots(int eligibleCount, bool isNavalBattle)
    {
        var most = isNavalBattle ? MostInFrontAtSea : MostInFrontOnLand;
        return Math.Min(eligibleCount, Math.Max(2, Math.Min((eligibleCount + 2) / 3 + 1, most)));
    }

    private static float GetFrontlinePriority(ArmyBaseUnit unit) =>
        FullStrengthPriority * MathF.Min(1, unit.unitNumber / unit.unitNumberMax) + unit.ArmyUnitType switch
        {
            ArmyUnitType.Tank => 6,
            ArmyUnitType.IFV => 5.6f,
            ArmyUnitType.APC => 5.2f,
            ArmyUnitType.Infantry => 5,
            ArmyUnitType.LAV => 4.7f,
            ArmyUnitType.Rebel => 4.2f,
            ArmyUnitType.AA => 3.6f,
            ArmyUnitType.Artillery => 3.2f,
            ArmyUnitType.MLRS => 3,
            ArmyUnitType.SRBM => 2.2f,
            ArmyUnitType.Cruiser => 6,
            ArmyUnitType.Submarine => 5.8f,
            ArmyUnitType.Frigate => 5.5f,
            ArmyUnitType.Carrier => 4.6f,
            ArmyUnitType.Kater => 4,
            _ => 2.5f,
        };

    private static float PositiveOr(float value, float fallback) => value > 0 ? value : fallback;

    private static Group Sum(IEnumerable<ArmyBaseUnit> units)
    {
        var sum = default(Group);
        foreach (var unit in units)
        {
            var weight = MathF.Max(SmallestSpiritWeight, unit.unitNumber);
            sum.Attack += unit.AttackPower;
            sum.Defence += unit.Defence;
            sum.Presence += MathF.Max(SmallestPresence, unit.unitNumber);
            sum.Spirit += weight * unit.ArmyUnitFightSpiritCoef;
            sum.SpiritWeight += weight;
        }
        return sum;
    }

    private struct Group
    {
        public float Attack;
        public float Defence;
        public float Presence;
        public float Spirit;
        public float SpiritWeight;
    }
}
