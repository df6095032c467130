using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>Tells whether a battle is over, and who has won.</summary>
public abstract class GameEndCondition
{
    /// <summary>The result, or nothing while the battle goes on.</summary>
    public abstract GameResult? CheckCondition(CellGrid grid);

    /// <summary>Makes the condition that a board names, once all units stand there.</summary>
    public static GameEndCondition Create(GameEndConditionConfig config, CellGrid grid) => config.condition switch
    {
        GameEndConditionType.ObjectiveDestroyCondition => new ObjectiveDestroyCondition(grid.GetUnit(config.AppliesToPlayerNo, config.Objective)!),
        GameEndConditionType.PositionCondition =>
            new PositionCondition(grid.GetCell(config.column, config.row)!, config.AnyPlayer, config.AppliesToPlayerNo),
        GameEndConditionType.TurnLimitCondition =>
            new TurnLimitCondition(grid, config.TurnLimit, config.AppliesToPlayerNo, config.isPositive),
        _ => new DominationCondition(),
    };
}

/// <summary>The last side with land units wins; planes alone hold no ground.</summary>
public sealed class DominationCondition : GameEndCondition
{
    public override GameResult? CheckCondition(CellGrid grid)
    {
        var sides = grid.Units.Where(unit => unit.armyType == ArmyTypeId.Land).Select(unit => unit.PlayerNumber).Distinct().ToList();
        return sides.Count switch
        {
            // Nobody is left: the player has not won.
            0 => GameResult.Loss(0, grid),
            1 => GameResult.Win(sides[0], grid),
            _ => null,
        };
    }
}

/// <summary>A side loses with one certain unit.</summary>
public sealed class ObjectiveDestroyCondition(Unit objective) : GameEndCondition
{
    public override GameResult? CheckCondition(CellGrid grid) =>
        objective.IsDead ? GameResult.Loss(objective.PlayerNumber, grid) : null;
}

/// <summary>Who reaches a cell wins: one certain side, or any.</summary>
public sealed class PositionCondition(Cell destinationCell, bool anyPlayer, int appliesToPlayerNo) : GameEndCondition
{
    public override GameResult? CheckCondition(CellGrid grid) =>
        destinationCell.CurrentUnit is { } unit && (anyPlayer || unit.PlayerNumber == appliesToPlayerNo)
            ? GameResult.Win(unit.PlayerNumber, grid)
            : null;
}

/// <summary>A side wins or loses when it has the turn after so many rounds.</summary>
public sealed class TurnLimitCondition : GameEndCondition
{
    private readonly int _turnLimit;
    private readonly int _appliesToPlayerNo;
    private readonly bool _isPositive;
    private int _endedTurns;
    private int _rounds;

    public TurnLimitCondition(CellGrid grid, int turnLimit, int appliesToPlayerNo, bool isPositive)
    {
        (_turnLimit, _appliesToPlayerNo, _isPositive) = (turnLimit, appliesToPlayerNo, isPositive);
        grid.TurnEnded.Add(() => CountTurn(grid));
    }

    public override GameResult? CheckCondition(CellGrid grid)
    {
        if (grid.CurrentPlayerNumber != _appliesToPlayerNo || _rounds < _turnLimit)
            return null;
        return _isPositive ? GameResult.Win(_appliesToPlayerNo, grid) : GameResult.Loss(_appliesToPlayerNo, grid);
    }

    /// <summary>A round is over when every side that still has units has had its turn.</summary>
    private void CountTurn(CellGrid grid)
    {
        var sides = grid.Units.Select(unit => unit.PlayerNumber).Distinct().Count();
        _endedTurns++;
        if (sides > 0 && _endedTurns % sides == 0)
            _rounds++;
    }
}
