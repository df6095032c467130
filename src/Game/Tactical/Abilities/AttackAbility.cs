using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

public sealed class AttackAbility : Ability
{
    private const float SecondsUntilFree = 1.21f;

    public Unit? UnitToAttack { get; set; }

    /// <summary>Planes count as well, though they are never marked.</summary>
    public override bool CanPerform() => Grid.Units.Any(CanAttack);

    public override void Display()
    {
        foreach (var enemy in Grid.GetEnemyUnits(UnitReference.PlayerNumber).Where(CanAttack))
            enemy.MarkAsReachableEnemy();
    }

    public override void CleanUp()
    {
        foreach (var unit in Grid.Units)
            unit.UnMark();
    }

    public override bool OnUnitClicked(Unit unit)
    {
        if (!CanAttack(unit))
            return false;
        UnitToAttack = unit;
        HumanExecute();
        return true;
    }

    /// <summary>Does not wait for the hit.</summary>
    public override IEnumerator<Wait> Act()
    {
        if (UnitToAttack is not { } target || !CanAttack(target))
            yield break;
        UnitReference.AttackHandler(target);
        yield return Wait.Seconds(SecondsUntilFree);
    }

    private bool CanAttack(Unit unit) => UnitReference.IsUnitAttackable(unit, UnitReference.Cell);
}
