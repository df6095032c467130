using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>One side of a battle.</summary>
public abstract class Player : Component
{
    /// <summary>0 is the human player, 1 the enemy.</summary>
    public int PlayerNumber { get; private set; }

    protected CellGrid Grid { get; private set; } = null!;

    public void Initialize(CellGrid grid, int playerNumber) => (Grid, PlayerNumber) = (grid, playerNumber);

    /// <summary>The turn of this side begins.</summary>
    public abstract void Play();
}

/// <summary>Plays with mouse and keys.</summary>
public sealed class HumanPlayer : Player
{
    public override void Play()
    {
        Clock.TimeScale = Grid.Rules.playerSpeed;
        Grid.CellGridState = new CellGridStateWaitingForInput(Grid);
    }
}

/// <summary>A side whose units act by themselves, one after the other.</summary>
public abstract class ComputerPlayer : Player
{
    public override void Play()
    {
        Clock.TimeScale = Grid.Rules.computerSpeed;
        Grid.CellGridState = new CellGridStateBlockInput(Grid);
        StartRoutine(PlayTurn());
    }

    protected abstract IEnumerable<Unit> SelectUnits();

    protected abstract IEnumerator<Wait> Play(Unit unit);

    private IEnumerator<Wait> PlayTurn()
    {
        // The other side's last shot may still be in the air.
        yield return Wait.While(() => Grid.AttacksUnderWay > 0);
        foreach (var unit in SelectUnits())
        {
            if (Grid.GameFinished)
                yield break;
            if (unit.IsDead)
                continue;
            var turn = Play(unit);
            while (turn.MoveNext())
                yield return turn.Current;
        }
        yield return Wait.While(() => Grid.AttacksUnderWay > 0);
        Grid.EndTurn();
    }
}
