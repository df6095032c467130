using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tactical;

/// <summary>
/// A battle on its board: it knows cells, units and sides, lets the sides take turns, and tells the end. Put together
/// by <see cref="Create"/>, filled through <see cref="customUnitGenerator"/>, begun with
/// <see cref="StartGame"/>.
/// </summary>
public sealed partial class CellGrid : Component
{
    private readonly List<Player> _players = [];
    private readonly List<Cell> _cells = [];
    private readonly List<Unit> _units = [];

    public BattleConfig Rules { get; private set; } = null!;

    public BoardConfig Board { get; private set; } = null!;

    /// <summary>What the land around looks like.</summary>
    public BattleLand Scenery { get; set; }

    public CustomUnitGenerator customUnitGenerator { get; private set; } = null!;

    public IReadOnlyList<Player> Players => _players;

    public IReadOnlyList<Cell> Cells => _cells;

    /// <summary>The living units, those of the air first.</summary>
    public IReadOnlyList<Unit> Units => _units;

    /// <summary>Raised for each unit that is put on the board.</summary>
    public EventList<Unit> UnitAdded { get; } = new();

    /// <summary>A board on which nobody stands yet. Destroying its object takes everything on it away.</summary>
    public static CellGrid Create(BattleConfig rules, BoardConfig board)
    {
        var grid = SceneObject.With<CellGrid>(setUp: grid => (grid.Rules, grid.Board) = (rules, board));
        grid.LayOutCells();
        grid.customUnitGenerator = new CustomUnitGenerator(grid);
        return grid;
    }

    /// <summary>The sides are numbered in the order in which they join.</summary>
    public T AddPlayer<T>() where T : Player, new()
    {
        var player = new SceneObject(typeof(T).Name, Owner).AddComponent<T>(player => player.Initialize(this, _players.Count));
        _players.Add(player);
        return player;
    }

    public void AddUnit(Unit unit)
    {
        _units.Add(unit);
        UnitAdded.Raise(unit);
    }

    public Cell? GetCell(int column, int row) => _cells.Find(cell => cell.Column == column && cell.Row == row);

    /// <summary>A unit by its place in the order of its side, among those that still live.</summary>
    public Unit? GetUnit(int playerNumber, int place) => _units.Where(unit => unit.PlayerNumber == playerNumber).ElementAtOrDefault(place);

    /// <summary>The land units of all other sides.</summary>
    public List<Unit> GetEnemyUnits(int playerNumber) =>
        _units.FindAll(unit => unit.PlayerNumber != playerNumber && unit.armyType == ArmyTypeId.Land);

    protected override void OnDestroyed() => Clock.TimeScale = 1;

    private void LayOutCells()
    {
        var grounds = Rules.grounds.ToDictionary(ground => ground.letter[0]);
        var places = new Dictionary<(int Column, int Row), Cell>();
        for (var row = 0; row < Board.ground.Count; row++)
        {
            for (var column = 0; column < Board.ground[row].Length; column++)
            {
                if (Board.ground[row][column] is var letter && letter == BoardConfig.NoGround)
                    continue;
                Cell cell = Board.HasSquares ? SceneObject.With<Square>(Owner) : SceneObject.With<Hexagon>(Owner);
                cell.Init(_cells.Count, column, row, Board, grounds[letter]);
                _cells.Add(cell);
                places.Add((column, row), cell);
            }
        }
        foreach (var cell in _cells)
            cell.FindNeighbours(places);
    }
}
