using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>What ground and encirclement do to a unit.</summary>
public partial class Unit
{
    private readonly List<ActiveBuff> _buffs = [];

    /// <summary>The effects of the ground, in the order in which they came, and of enemies all around.</summary>
    public IEnumerable<TBBuffType> Buffs => _buffs.Select(active => active.Buff.buffType).Concat(IsSurrounded() ? [TBBuffType.SurroundedDebuff] : []);

    /// <summary>The factor of an effect, or 0. A second one of the same kind adds nothing.</summary>
    public float GetBuff(TBBuffType type)
    {
        // Who steps away opens the ring at once.
        if (type == TBBuffType.SurroundedDebuff)
            return IsSurrounded() ? cellGrid.Rules.surrounded.FactorFor(armyUnitType) : 0;
        foreach (var active in _buffs)
        {
            if (active.Buff.buffType == type)
                return active.Buff.FactorFor(armyUnitType);
        }
        return 0;
    }

    public void AddBuff(Buff buff)
    {
        _buffs.RemoveAll(active => active.Buff.buffType == buff.buffType);
        _buffs.Add(new ActiveBuff(buff));
        if (buff.buffType == TBBuffType.HealingBuff)
            Heal(buff.factor);
    }

    /// <summary>Whether enemies stand on two opposite sides. At the edge of the board, the cells that are there are paired.</summary>
    public bool IsSurrounded()
    {
        var neighbours = Cell.Neighbours;
        foreach (var (one, other) in Cell.OppositeNeighbours)
        {
            if (other < neighbours.Count && IsEnemyIn(neighbours[one]) && IsEnemyIn(neighbours[other]))
                return true;
        }
        return false;
    }

    /// <summary>Takes on the effects of the cell that the unit has come to.</summary>
    private void FeelNewPlace()
    {
        foreach (var buff in Cell.buffAbilities)
            AddBuff(buff);
    }

    private bool IsEnemyIn(Cell cell) => cell.CurrentUnit is { } unit && unit.PlayerNumber != PlayerNumber;

    private void EndBuffs(Predicate<ActiveBuff> isOver) => _buffs.RemoveAll(isOver);

    private sealed class ActiveBuff(Buff buff)
    {
        public Buff Buff { get; } = buff;

        public int TurnsLeft { get; set; } = buff.Duration;
    }
}
