using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>The computer's side. Each unit considers a move first, then an attack.</summary>
public sealed class AIPlayer : ComputerPlayer
{
    private AIAction[] _actions = [];

    protected override void OnCreated() => _actions = [new MoveToPositionAIAction(Grid.Rules), new AttackAIAction(Grid.Rules)];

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
