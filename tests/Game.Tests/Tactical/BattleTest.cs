/*
 * Gives the tactical tests boards drawn as rows of text, made-up soldiers and the means to play a
 * battle by clicks. Begin has to come first, because it sets the Grid that the other helpers read,
 * places both sides and starts the game. Move, Attack and PassTurn then give an order and step the
 * game loop until it has been carried out, so a test can check the outcome on the very next line.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

/// <summary>Small battles on boards that a test draws itself.</summary>
public abstract class BattleTest : GameTest
{
    /// <summary>
    /// Read once and shared, so a test must not change it. BoardCheckTests reads rules of its own
    /// for that reason.
    /// </summary>
    protected static BattleConfig Rules { get; } = DataFiles.Read<BattleConfig>("battles.json");

    protected CellGrid Grid { get; private set; } = null!;

    /// <summary>
    /// The place of the type in its enum decides the arm: Fighter up to Drone become planes,
    /// anything else land forces. Strength fills both the present and the full number, so the unit
    /// starts unhurt.
    /// </summary>
    protected static ArmyBaseUnit Soldiers(
        ArmyUnitType type = ArmyUnitType.Tank, float strength = 50, int attack = 10, int range = 1, int movement = 3,
        LandArmyUnitType landType = LandArmyUnitType.None, ArmyUnit model = ArmyUnit.T55) => new()
        {
            ArmyTypeId = type is >= ArmyUnitType.Fighter and <= ArmyUnitType.Drone ? ArmyTypeId.Plane : ArmyTypeId.Land,
            ArmyUnitType = type,
            armyUnit = model,
            landArmyUnitType = landType,
            unitNumber = strength,
            unitNumberMax = strength,
            attackMax = attack,
            attackRange = range,
            actionPoints = 1,
            movementPoints = movement,
        };

    /// <summary>
    /// In the start rows small letters are cells of the first side and capitals those of the
    /// second. Without end conditions the board gets a single default one.
    /// </summary>
    protected static BoardConfig Draw(string[] ground, string[] start, params GameEndConditionConfig[] endConditions) => new()
    {
        ground = [.. ground],
        start = [.. start],
        endConditions = endConditions.Length > 0 ? [.. endConditions] : [new GameEndConditionConfig()],
    };

    /// <summary>Begins a battle on plain ground. Unless somebody else leads the enemy, he waits for the test's commands too.</summary>
    protected void Begin(string[] start, BattleSide player, BattleSide enemy) =>
        Begin<HumanPlayer>(Draw([.. start.Select(row => new string('.', row.Length))], start), player, enemy);

    protected void Begin<TEnemy>(BoardConfig board, BattleSide player, BattleSide enemy) where TEnemy : Player, new()
    {
        // The human joins first and so becomes player 0, the enemy player 1; tests filter by these
        // numbers.
        Grid = CellGrid.Create(Rules, board);
        Grid.AddPlayer<HumanPlayer>();
        Grid.AddPlayer<TEnemy>();
        Grid.customUnitGenerator.SpawnUnits(player, enemy);
        Grid.StartGame();
        GameLoop.Step();
    }

    protected Cell At(int column, int row) => Grid.GetCell(column, row)!;

    /// <summary>
    /// Looks up by place, so a test that wants to follow a unit has to fetch it before it moves. An
    /// empty cell gives null despite the type.
    /// </summary>
    protected Unit UnitAt(int column, int row) => At(column, row).CurrentUnit!;

    /// <summary>Selects a unit and lets it go to a cell.</summary>
    protected void Move(Unit unit, Cell cell)
    {
        Grid.Click(unit);
        Grid.Click(cell);
        AwaitPeace();
    }

    /// <summary>Selects a unit and lets it fire until the shot has arrived.</summary>
    protected void Attack(Unit unit, Unit target)
    {
        Grid.Click(unit);
        Grid.Click(target);
        AwaitPeace();
    }

    protected void PassTurn()
    {
        // Noted before the turn ends, or there would be nothing to compare with. A battle that
        // ends here may bring no further turn, hence the second condition.
        var turn = Grid.TurnCount;
        Grid.NextTurn();
        Assert.True(GameLoop.StepUntil(() => Grid.TurnCount > turn || Grid.GameFinished, 60));
    }

    protected void AwaitPeace() => Assert.True(GameLoop.StepUntil(() => !Grid.IsActing && Grid.AttacksUnderWay == 0, 60));
}
