using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>At the start of its turn, the unit gives an effect to the allies around it.</summary>
public sealed class AoeBuffAbility : Ability
{
    public Buff Buff { get; set; } = new();

    /// <summary>In cells.</summary>
    public int Range { get; set; } = 1;

    public bool ApplyToSelf { get; set; }

    public override void OnTurnStart() => StartRoutine(Act());

    public override IEnumerator<Wait> Act()
    {
        foreach (var unit in Grid.GetCurrentPlayerUnits())
        {
            if (unit.Cell.GetDistance(UnitReference.Cell) <= Range && (unit != UnitReference || ApplyToSelf))
                unit.AddBuff(Buff);
        }
        yield return Wait.Frame;
    }
}
