using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>The computer's side. Each unit considers a move first, then an attack.</summary>
public sealed class AIPlayer : ComputerPlayer
{
    private AIAction[] _actions = [];

    // What the computer looks at may be a certain unit, which must have its place by then.
    protected override void OnCreated() =>
        Grid.GameStarted.Add(() => _actions = [new MoveToPositionAIAction(Grid), new AttackAIAction(Grid.Rules)]);

    protected override IEnumerable<Unit> SelectUnits() => UnitSelection.SelectNext(Grid);

    protected override IEnumerator<Wait> Play(Unit unit)
    {
        foreach (var action in _actions)
        {
            yield return Wait.Frame;
            if (action.Plan(unit) is not { } ability)
                continue;
            var steps = ability.Act();
            while (steps.MoveNext())
                yield return steps.Current;
        }
        // Who plans while a shot is still in the air may fire at the dead.
        yield return Wait.While(() => Grid.AttacksUnderWay > 0);
    }
}
