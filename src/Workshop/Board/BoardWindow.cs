using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Trials;

namespace Kestrava.Workshop.Board;

/// <summary>
/// A battle board on which the computer can be watched while it plans, with what it thinks of each cell. All
/// units stand anywhere at the start, and can be carried to where a situation needs them.
/// </summary>
public sealed partial class BoardWindow : Component
{
    private const int KillingBlow = 10_000;
    private const int YearOfUnits = 1990;
    private const int DrawnUnits = 4;

    private static readonly UnitPrefab[] _examples =
    [
        UnitPrefab.Of<Archer>(Fighter(strength: 40, attack: 15, range: 3, movement: 3)),
        UnitPrefab.Of<Paladin>(Fighter(strength: 50, attack: 20, range: 1, movement: 5)),
        UnitPrefab.Of<Spearman>(Fighter(strength: 60, attack: 15, range: 1, movement: 3)),
        UnitPrefab.Of<Hero>(Fighter(strength: 50, attack: 20, range: 1, movement: 4)),
    ];

    public BoardWindow()
    {
        EndTurnButton = new AnimatedButton(this, EndTurn);
        KillAllEnemyButton = new AnimatedButton(this, KillAllEnemy);
        RestartLevelButton = new AnimatedButton(this, RestartLevel);
        BuffButton = new AnimatedButton(this, () => OfferedBuff?.Activate()) { IsVisible = false };
    }

    public AnimatedButton EndTurnButton { get; }

    public AnimatedButton KillAllEnemyButton { get; }

    public AnimatedButton RestartLevelButton { get; }

    /// <summary>Lets the selected unit use the effect that it has for itself.</summary>
    public AnimatedButton BuffButton { get; }

    public CellGrid Grid { get; private set; } = null!;

    public WatchedAIPlayer Computer { get; private set; } = null!;

    [ObservableProperty]
    public partial bool HasSquares { get; set; }

    /// <summary>The computer shows its plans and waits.</summary>
    [ObservableProperty]
    public partial bool DebugMode { get; set; } = true;

    [ObservableProperty]
    public partial string InfoText { get; private set; } = "";

    /// <summary>What the pointer is over.</summary>
    [ObservableProperty]
    public partial string StatsText { get; private set; } = "";

    private ApplyBuffAbility? OfferedBuff => Grid.SelectedUnit?.Abilities.OfType<ApplyBuffAbility>().FirstOrDefault(ability => ability.IsOffered);

    /// <summary>Whether units can be carried now: nobody is on his way, and no plan would be overturned.</summary>
    private bool IsAtRest => !Grid.GameFinished && !Grid.IsActing && Grid.AttacksUnderWay == 0
        && (Grid.CurrentPlayer is HumanPlayer || Computer.Awaited == PlanStep.NextUnit);

    public void EndTurn() => Grid.NextTurn();

    public void Click(Cell? cell, Unit? unit)
    {
        if (Explain(cell, unit) is { } explanation)
            Log.Info(explanation);
        if (unit is not null)
            Grid.Click(unit);
        else if (cell is not null)
            Grid.Click(cell);
    }

    /// <summary>Carries a unit over a point of the board, if it can be carried now.</summary>
    public bool TryCarry(Unit unit, BoardPoint place)
    {
        if (!IsAtRest)
            return false;
        Grid.DropSelection();
        ((SampleUnit)unit).Carry(place);
        return true;
    }

    /// <summary>Puts a unit that was carried into the nearest cell, or back where it came from if that one is taken.</summary>
    public void SnapToGrid(Unit unit, Cell nearest) => ((SampleUnit)unit).PutDown(nearest.IsTaken ? unit.Cell : nearest);

    protected override void OnCreated() => RestartLevel();

    protected override void OnFrame()
    {
        InfoText = TellState();
        StatsText = Explain(Grid.CellUnderPointer, Grid.UnitUnderPointer) ?? Describe(Grid.CellUnderPointer, Grid.UnitUnderPointer);
        EndTurnButton.Interactable = Grid.CurrentPlayer is HumanPlayer && !Grid.GameFinished;
        KillAllEnemyButton.Interactable = EndTurnButton.Interactable;
        BuffButton.IsVisible = OfferedBuff is not null;
    }

    partial void OnHasSquaresChanged(bool value) => RestartLevel();

    partial void OnDebugModeChanged(bool value) => Computer.DebugMode = value;

    private static ArmyBaseUnit Fighter(float strength, int attack, int range, int movement) => new()
    {
        ArmyTypeId = ArmyTypeId.Land,
        ArmyUnitType = ArmyUnitType.Infantry,
        unitNumber = strength,
        unitNumberMax = strength,
        attackMax = attack,
        attackRange = range,
        actionPoints = 1,
        movementPoints = movement,
    };

    /// <summary>Begins anew, by the rules as they stand in the data now.</summary>
    private void RestartLevel()
    {
        Grid?.Owner.Destroy();
        var rules = DataFiles.Read<BattleConfig>("battles.json");
        var board = rules.GetBoard(int.MaxValue, place: 0);
        board.HasSquares = HasSquares;
        Grid = CellGrid.Create(rules, board);
        Grid.Owner.SetParent(Owner);
        Grid.AddPlayer<HumanPlayer>();
        Computer = Grid.AddPlayer<WatchedAIPlayer>();
        Computer.DebugMode = DebugMode;
        var models = TrialBattle.DrawArmy(StaticDataService.LoadAll().AllStaticArmyDictionary.Values, YearOfUnits, DrawnUnits);
        new RandomUnitGenerator(Grid).SpawnUnits([.. _examples, .. models.Select(model => UnitPrefab.Of<SampleUnit>(model.armyBaseUnit))]);
        Grid.StartGame();
    }

    private void KillAllEnemy()
    {
        if (Grid.GetUnit(0, 0) is { } aggressor)
        {
            foreach (var enemy in Grid.Units.Where(unit => unit.PlayerNumber != 0).ToList())
                enemy.DefendHandler(aggressor, KillingBlow, isDraw: true);
        }
        EndTurn();
    }

    private string TellState() => Grid.Result is { } result ? $"Player {result.Winner + 1} wins!" : $"Player {Grid.CurrentPlayerNumber + 1}{TellPlan()}";

    private string TellPlan() => (Computer.Awaited, Computer.Plan) switch
    {
        (PlanStep.NextUnit, _) => $"\n{TitleOf(Computer.Unit)} is next: N",
        (PlanStep.NextAction, MoveAbility move) => $"\n{TitleOf(Computer.Unit)} goes to {move.Destination}: A",
        (PlanStep.NextAction, AttackAbility attack) => $"\n{TitleOf(Computer.Unit)} attacks {TitleOf(attack.UnitToAttack)}: A",
        (PlanStep.NextAction, _) => $"\n{TitleOf(Computer.Unit)} {(Computer.CellScores.Candidates.Count > 0 ? "stays" : "has no target")}: A",
        _ => "",
    };

    /// <summary>What the computer thinks of a cell or unit, if it is thinking about such.</summary>
    private string? Explain(Cell? cell, Unit? unit)
    {
        if (Computer.Awaited != PlanStep.NextAction)
            return null;
        if (unit is not null && Computer.UnitScores.Candidates.Contains(unit))
            return Computer.UnitScores.Explain(unit);
        return cell is not null && Computer.CellScores.Candidates.Contains(cell) ? Computer.CellScores.Explain(cell) : null;
    }

    private static string Describe(Cell? cell, Unit? unit)
    {
        if (unit is null)
            return cell is null ? "" : $"{cell} {cell.cellType}\nMovement cost: {cell.MovementCost}";
        return $"""
            {TitleOf(unit)}
            Strength: {unit.HitPoints} / {unit.TotalHitPoints}
            Attack: {unit.MinAttack} - {unit.MaxAttack}
            Armour: {unit.DefenceFactor * 100:0}
            Range: {unit.AttackRange}
            {string.Join(", ", unit.Buffs)}
            """;
    }

    private static string TitleOf(Unit? unit) => (unit as SampleUnit)?.Title ?? "";
}
