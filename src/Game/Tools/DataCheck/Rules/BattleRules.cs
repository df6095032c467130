using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tools;

/// <summary>Every battle board is fair, and every unit can get everywhere on it.</summary>
internal static class BattleRules
{
    /// <summary>An army of five fights on the small board; of a large one, eleven units stand on the big board.</summary>
    private const int UnitsOnSmallBoard = 5;
    private const int UnitsOnBigBoard = 11;

    public static void Check(StaticDataService data, DataReport report) =>
        Check(data.BattleConfig, data.AllStaticArmyDictionary.Values, report);

    public static void Check(BattleConfig battles, IEnumerable<ArmyStaticData> units, DataReport report)
    {
        report.Count("battle boards", battles.boards.Count);
        report.Require(battles.playerSpeed > 0 && battles.computerSpeed > 0 && battles.MovementAnimationSpeed > 0, "battles.json: nothing moves without speed.");
        report.RequireUnique("battles.json, grounds", battles.grounds.Select(ground => ground.letter));
        report.RequireAll<CellType>("battles.json, grounds", type => battles.grounds.Exists(ground => ground.cellType == type));
        var slowest = units.Select(unit => unit.armyBaseUnit).Where(unit => unit.ArmyTypeId == ArmyTypeId.Land && unit.FightsOnBoard).Min(unit => unit.movementPoints);
        foreach (var ground in battles.grounds)
            report.Require(ground.MovementCost > 0 && ground.MovementCost <= slowest, $"battles.json: {ground.cellType} must cost more than 0 and not more than the {slowest} points of the slowest unit.");

        report.Require(battles.boards.Count > 0 && battles.boards[0].StartCells == UnitsOnSmallBoard, $"battles.json: the first board must have {UnitsOnSmallBoard} start cells on each side.");
        report.Require(battles.boards.Count > 0 && battles.boards[^1].StartCells == UnitsOnBigBoard, $"battles.json: the last board must have {UnitsOnBigBoard} start cells on each side.");
        foreach (var board in battles.boards)
            CheckBoard(board, battles, report);
    }

    private static void CheckBoard(BoardConfig board, BattleConfig battles, DataReport report)
    {
        var name = $"battles.json, board {board.name}";
        var isDrawn = board.ground.Count > 0
            && board.ground.Select(row => row.Length).SequenceEqual(board.start.Select(row => row.Length))
            && board.ground.TrueForAll(row => row.Length == board.ground[0].Length);
        report.Require(isDrawn, $"{name}: its rows, and those of its start cells, must all be of one length.");
        var unknown = board.ground.SelectMany(row => row).Where(letter => letter != BoardConfig.NoGround && !battles.grounds.Exists(ground => ground.letter == $"{letter}")).ToList();
        report.Require(unknown.Count == 0, $"{name}: no ground is called '{unknown.FirstOrDefault()}'.");
        report.Require(board.endConditions.Exists(condition => condition.condition == GameEndConditionType.DominationCondition), $"{name}: without a DominationCondition it may never end.");
        if (!isDrawn || unknown.Count > 0)
            return;
        CheckSides(board, name, report);
        CheckWays(board, battles, name, report);
    }

    /// <summary>Each start cell has its counterpart, equally far from the other edge, and all are on plain ground.</summary>
    private static void CheckSides(BoardConfig board, string name, DataReport report)
    {
        var starts = board.start.SelectMany((row, y) => row.Select((letter, x) => (Letter: letter, X: x, Y: y))).Where(start => start.Letter != '.').ToList();
        var pairs = Enumerable.Range(0, board.StartCells).Select(place => ((char)('a' + place), (char)('A' + place)))
            .Append((BoardConfig.PlayerPlane, BoardConfig.EnemyPlane)).ToList();
        report.Require(starts.Count == pairs.Count * 2, $"{name}: the sides have different numbers of start cells.");
        foreach (var (own, enemy) in pairs)
        {
            var edge = board.start[0].Length - 1;
            var isFair = starts.Exists(start => start.Letter == own && starts.Exists(other => other.Letter == enemy && other.X == edge - start.X));
            report.Require(isFair, $"{name}: the start cells {own} and {enemy} must both be there, equally far from their edges.");
        }
        foreach (var (letter, x, y) in starts)
            report.Require(board.ground[y][x] == '.', $"{name}: start cell {letter} is not on plain ground.");
    }

    private static void CheckWays(BoardConfig board, BattleConfig battles, string name, DataReport report)
    {
        var grid = CellGrid.Create(battles, board);
        var ways = DijkstraPathfinding.FindAllPaths(grid.Cells, grid.Cells[0], _ => true);
        foreach (var cell in grid.Cells.Skip(1).Where(cell => ways.CostTo(cell) == 0))
            report.Require(false, $"{name}: cell {cell} cannot be reached.");
        grid.Owner.Destroy();
    }
}
