using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>How a battle ends.</summary>
public sealed partial class CellGrid
{
    /// <summary>More than any unit stands.</summary>
    private const int DamageOfGivingUp = 400;

    private List<GameEndCondition> _endConditions = [];

    /// <summary>Who has won; nothing while the battle goes on.</summary>
    public GameResult? Result { get; private set; }

    public bool GameFinished => Result is not null;

    /// <summary>The player has ended the battle himself.</summary>
    public bool IsGivenUp { get; private set; }

    /// <summary>Raised once, with the result.</summary>
    public EventList<GameResult> GameEnded { get; } = new();

    /// <summary>The player gives up, which costs all units that he has here. While one of them acts, this waits for it.</summary>
    public void PlayerDraw() => WhenFree(GiveUp);

    /// <summary>Looks whether the battle is over. It ends only once: what still happens later changes nothing.</summary>
    public bool CheckGameFinished()
    {
        if (Result is null && _endConditions.Select(condition => condition.CheckCondition(this)).OfType<GameResult>().FirstOrDefault() is { } result)
        {
            Result = result;
            CellGridState = new CellGridStateGameOver(this);
            GameEnded.Raise(result);
        }
        return GameFinished;
    }

    private void GiveUp()
    {
        IsGivenUp = true;
        if (_units.Find(unit => unit.PlayerNumber != 0) is { } aggressor)
        {
            foreach (var unit in _units.FindAll(unit => unit.PlayerNumber == 0))
                unit.DefendHandler(aggressor, DamageOfGivingUp * unit.armyBaseUnits.Count, isDraw: true);
        }
        EndTurn();
    }

    private void CreateEndConditions() => _endConditions = Board.endConditions.ConvertAll(config => GameEndCondition.Create(config, this));
}
