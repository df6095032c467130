using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>The computer's side. Each unit considers a move first, then an attack.</summary>
public class AIPlayer : ComputerPlayer
{
    private AIAction[] _actions = [];

    // What the computer looks at may be a certain unit, which must have its place by then.
    protected override void OnCreated() =>
        Grid.GameStarted.Add(() => _actions = [new MoveToPositionAIAction(Grid, CreateCellEvaluators()), new AttackAIAction(CreateUnitEvaluators())]);

    protected virtual CellEvaluator[] CreateCellEvaluators() => CellEvaluator.Create(Grid.Rules.cellEvaluators, Grid);

    protected virtual UnitEvaluator[] CreateUnitEvaluators() => UnitEvaluator.Create(Grid.Rules.unitEvaluators);

    protected override IEnumerable<Unit> SelectUnits() => UnitSelection.SelectNext(Grid);

    protected override IEnumerator<Wait> Play(Unit unit)
    {
        foreach (var action in _actions)
        {
            yield return Wait.Frame;
            var steps = CarryOut(action.Plan(unit));
            while (steps.MoveNext())
                yield return steps.Current;
        }
        // Who plans while a shot is still in the air may fire at the dead.
        yield return Wait.While(() => Grid.AttacksUnderWay > 0);
    }

    /// <summary>Does what a unit has planned; nothing if it had better not act.</summary>
    protected virtual IEnumerator<Wait> CarryOut(Ability? plan) => plan?.Act() ?? Enumerable.Empty<Wait>().GetEnumerator();
}
