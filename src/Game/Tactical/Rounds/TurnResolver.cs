using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>The next turn: whose it is, and which units may act in it.</summary>
public sealed record TransitionResult(Player NextPlayer, List<Unit> PlayableUnits);

/// <summary>Says who moves next.</summary>
public abstract class TurnResolver
{
    public static TurnResolver Create(TurnResolverType type) =>
        type == TurnResolverType.SpeedTurnResolver ? new SpeedTurnResolver() : new SubsequentTurnResolver();

    public abstract TransitionResult ResolveStart(CellGrid grid);

    public abstract TransitionResult ResolveTurn(CellGrid grid);
}

/// <summary>The sides take turns, each with all its units. A side without any is passed over.</summary>
public sealed class SubsequentTurnResolver : TurnResolver
{
    public override TransitionResult ResolveStart(CellGrid grid) => TurnOf(grid.Players.MinBy(player => player.PlayerNumber)!, grid);

    public override TransitionResult ResolveTurn(CellGrid grid)
    {
        var count = grid.Players.Count;
        var next = Enumerable.Range(grid.CurrentPlayerNumber + 1, count)
            .Select(number => TurnOf(grid.Players[number % count], grid))
            .FirstOrDefault(turn => turn.PlayableUnits.Count > 0);
        return next ?? ResolveStart(grid);
    }

    private static TransitionResult TurnOf(Player player, CellGrid grid) =>
        new(player, [.. grid.Units.Where(unit => unit.PlayerNumber == player.PlayerNumber)]);
}

/// <summary>Each turn belongs to one unit; the fastest begins.</summary>
public sealed class SpeedTurnResolver : TurnResolver
{
    private Queue<Unit> _unitsOrdered = new();

    public override TransitionResult ResolveStart(CellGrid grid)
    {
        _unitsOrdered = new Queue<Unit>(grid.Units.OrderByDescending(unit => unit.TotalMovementPoints));
        return ResolveTurn(grid);
    }

    public override TransitionResult ResolveTurn(CellGrid grid)
    {
        _unitsOrdered = new Queue<Unit>(_unitsOrdered.Where(unit => !unit.IsDead));
        var unit = _unitsOrdered.Dequeue();
        _unitsOrdered.Enqueue(unit);
        return new TransitionResult(grid.Players[unit.PlayerNumber], [unit]);
    }
}
