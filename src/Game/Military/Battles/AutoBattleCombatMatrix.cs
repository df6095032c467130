using Kestrava.Game.Core;
using static Kestrava.Game.Core.ArmyUnitType;

namespace Kestrava.Game.Military;

/// <summary>How well the units of one army do against those of another: by their types, their age and, if wanted, the ground.</summary>
public static class AutoBattleCombatMatrix
{
    private const float WeakestType = 0.35f;
    private const float StrongestType = 1.65f;
    private const float WeakestArmy = 0.7f;
    private const float StrongestArmy = 1.35f;
    private const float SmallestWeight = 0.1f;

    private static readonly ArmyUnitType[] _landTypes = [Infantry, Rebel, LAV, APC, IFV, Tank, Artillery, MLRS, SRBM, AA];
    private static readonly ArmyUnitType[] _navalTypes = [Kater, Frigate, Cruiser, Submarine, Carrier];

    // Rows attack, columns defend, both in the order of the types above
    private static readonly Dictionary<(ArmyUnitType Attacker, ArmyUnitType Defender), float> _landMatrix = Table(_landTypes, _landTypes,
    [
        [1.0f, 1.1f, 0.95f, 0.9f, 0.85f, 0.7f, 1.05f, 0.95f, 0.8f, 1.0f],
        [0.9f, 1.0f, 0.75f, 0.7f, 0.65f, 0.5f, 0.8f, 0.7f, 0.55f, 0.85f],
        [1.1f, 1.2f, 1.0f, 1.0f, 0.95f, 0.75f, 1.15f, 1.1f, 0.9f, 1.05f],
        [1.1f, 1.2f, 1.0f, 1.0f, 0.95f, 0.8f, 1.15f, 1.1f, 0.9f, 1.05f],
        [1.15f, 1.25f, 1.05f, 1.05f, 1.0f, 0.85f, 1.2f, 1.15f, 0.95f, 1.1f],
        [1.25f, 1.35f, 1.2f, 1.2f, 1.05f, 1.0f, 1.3f, 1.35f, 1.05f, 1.2f],
        [1.3f, 1.4f, 1.05f, 1.05f, 1.0f, 0.9f, 1.0f, 0.95f, 0.85f, 1.1f],
        [1.35f, 1.45f, 1.05f, 1.05f, 1.0f, 0.95f, 1.05f, 1.0f, 0.9f, 1.1f],
        [1.2f, 1.3f, 1.1f, 1.1f, 1.05f, 1.0f, 1.1f, 1.1f, 1.0f, 1.0f],
        [0.85f, 0.95f, 0.9f, 0.9f, 0.85f, 0.6f, 0.95f, 0.9f, 0.85f, 1.0f],
    ]);

    private static readonly Dictionary<(ArmyUnitType Attacker, ArmyUnitType Defender), float> _navalMatrix = Table(_navalTypes, _navalTypes,
    [
        [1.0f, 0.8f, 0.65f, 0.7f, 0.6f],
        [1.2f, 1.0f, 0.9f, 1.1f, 0.85f],
        [1.35f, 1.1f, 1.0f, 0.85f, 1.1f],
        [1.1f, 1.2f, 1.25f, 1.0f, 1.35f],
        [1.25f, 1.0f, 1.05f, 0.75f, 1.0f],
    ]);

    // Ships do not care
    private static readonly Dictionary<(ArmyUnitType Unit, TerrainType Terrain), float> _terrainMatrix = Table(_landTypes, Enum.GetValues<TerrainType>(),
    [
        [1.0f, 1.05f, 1.1f, 1.05f, 0.95f, 0.95f, 0.95f],
        [1.0f, 1.1f, 1.1f, 1.05f, 0.95f, 0.95f, 1.1f],
        [1.05f, 0.95f, 0.8f, 0.95f, 1.0f, 0.9f, 0.75f],
        [1.05f, 0.95f, 0.8f, 0.95f, 1.0f, 0.9f, 0.75f],
        [1.05f, 0.95f, 0.8f, 0.95f, 1.0f, 0.9f, 0.75f],
        [1.1f, 0.9f, 0.7f, 0.9f, 1.05f, 0.85f, 0.65f],
        [1.0f, 0.95f, 0.9f, 1.0f, 1.0f, 0.95f, 0.9f],
        [1.05f, 0.95f, 0.85f, 0.95f, 1.0f, 0.95f, 0.85f],
        [1.0f, 1.0f, 1.0f, 1.0f, 1.0f, 1.0f, 1.0f],
        [1.0f, 0.95f, 0.9f, 0.95f, 1.0f, 0.95f, 0.85f],
    ]);

    /// <summary>Scales the attack of one army on another: the mean over all pairs of their units, weighted by strength.</summary>
    public static float GetArmyInteractionCoef(IBattleArmy attacker, IBattleArmy defender, TerrainType terrainType, bool useTerrainModifiers)
    {
        var isNaval = IsNavalBattle(attacker, defender);
        var attackers = GroupFighters(attacker, isNaval);
        var defenders = GroupFighters(defender, isNaval);
        if (attackers.Count == 0 || defenders.Count == 0)
            return 1;

        var sum = 0f;
        foreach (var (own, ownWeight) in attackers)
        {
            var terrain = useTerrainModifiers ? GetTerrainCoef(own.Type, terrainType) : 1;
            foreach (var (enemy, enemyWeight) in defenders)
                sum += ownWeight * enemyWeight * terrain * GetPairCoef(own, enemy, isNaval);
        }
        return Math.Clamp(sum / (attackers.Values.Sum() * defenders.Values.Sum()), WeakestArmy, StrongestArmy);
    }

    public static float GetTypeVsTypeCoef(ArmyUnitType attackerType, ArmyUnitType defenderType, bool isNavalBattle) =>
        Math.Clamp((isNavalBattle ? _navalMatrix : _landMatrix).GetValueOrDefault((attackerType, defenderType), 1), WeakestType, StrongestType);

    /// <summary>Newer weapons win.</summary>
    public static float GetPeriodAdvantageCoef(UnitPeriod own, UnitPeriod enemy) => Math.Clamp(1 + 0.05f * (own - enemy), 0.8f, 1.2f);

    /// <summary>Both sides do a little better against weapons they do not know from their own army.</summary>
    public static float GetDoctrineAdvantageCoef(Doctrine own, Doctrine enemy, ArmyTypeId armyTypeId) => armyTypeId switch
    {
        _ when own == enemy => 1,
        ArmyTypeId.Land => 1.02f,
        ArmyTypeId.Ship => 1.01f,
        _ => 1,
    };

    public static float GetTerrainCoef(ArmyUnitType unitType, TerrainType terrainType) => _terrainMatrix.GetValueOrDefault((unitType, terrainType), 1);

    /// <summary>One ship makes it a battle at sea.</summary>
    public static bool IsNavalBattle(IBattleArmy armyA, IBattleArmy armyB) => HasShip(armyA) || HasShip(armyB);

    /// <summary>Planes stand in no line of battle.</summary>
    public static bool IsBattleDomainUnit(ArmyBaseUnit unit, bool isNavalBattle) =>
        unit.ArmyTypeId == (isNavalBattle ? ArmyTypeId.Ship : ArmyTypeId.Land);

    private static bool HasShip(IBattleArmy army) => army.armyBaseUnits.Exists(unit => unit.ArmyTypeId == ArmyTypeId.Ship);

    private static float GetPairCoef(Kind own, Kind enemy, bool isNaval) =>
        GetTypeVsTypeCoef(own.Type, enemy.Type, isNaval)
        * GetPeriodAdvantageCoef(own.Period, enemy.Period)
        * GetDoctrineAdvantageCoef(own.Doctrine, enemy.Doctrine, own.Branch);

    /// <summary>The strength of an army by kind of unit: a pair of kinds counts once, however many units there are.</summary>
    private static Dictionary<Kind, float> GroupFighters(IBattleArmy army, bool isNaval)
    {
        var groups = new Dictionary<Kind, float>();
        foreach (var unit in army.armyBaseUnits)
        {
            if (unit.unitNumber <= 0 || !unit.IsAbleToFight() || !IsBattleDomainUnit(unit, isNaval))
                continue;
            var kind = new Kind(unit.ArmyUnitType, unit.unitPeriod, unit.doctrine, unit.ArmyTypeId);
            groups[kind] = groups.GetValueOrDefault(kind) + MathF.Max(SmallestWeight, unit.unitNumber);
        }
        return groups;
    }

    private static Dictionary<(TRow, TColumn), float> Table<TRow, TColumn>(TRow[] rows, TColumn[] columns, float[][] values) =>
        (from row in Enumerable.Range(0, rows.Length)
         from column in Enumerable.Range(0, columns.Length)
         select ((rows[row], columns[column]), values[row][column])).ToDictionary();

    private readonly record struct Kind(ArmyUnitType Type, UnitPeriod Period, Doctrine Doctrine, ArmyTypeId Branch);
}
