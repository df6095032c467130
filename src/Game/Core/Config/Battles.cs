namespace Kestrava.Game.Core;

/// <summary>What a cell of the battle board is covered with.</summary>
public enum CellType
{
    Default,
    Mountain,
    Forest,
    River,
}

/// <summary>How the cells are laid out: flat-topped with staggered columns (_q), or pointed with staggered rows (_r).</summary>
public enum HexGridType
{
    even_q,
    odd_q,
    even_r,
    odd_r,
}

/// <summary>What ground or enemies do to a unit; the place is that of its icon.</summary>
public enum TBBuffType
{
    DefenceBuff,
    DefenceDeBuff,
    RangeAttackBuff,
    MissedBuff,
    SurroundedDebuff,
    AttackBuff,

    /// <summary>Gives strength back, once.</summary>
    HealingBuff,
}

public enum TurnResolverType
{
    SubsequentTurnResolver,
    SpeedTurnResolver,
}

public enum GameEndConditionType
{
    DominationCondition,
    ObjectiveDestroyCondition,
    PositionCondition,
    TurnLimitCondition,
}

public enum UnitSelectionType
{
    SubsequentUnitSelection,
    MovementFreedomUnitSelection,
}

public enum CellEvaluatorType
{
    AlliesNerbyEvaluator,
    DamageCellEvaluator,
    DamageRecievedCellEvaluator,
    DistanceCellEvaluator,
    PositionProximityCellEvaluator,
    RandomCellEvaluator,
    UnitProximityCellEvaluator,
}

public enum UnitEvaluatorType
{
    DamageUnitEvaluator,
    HPUnitEvaluator,
}

/// <summary>An effect that a cell has on the unit in it.</summary>
public sealed class Buff
{
    public TBBuffType buffType;

    /// <summary>The turns of the unit for which it stays, unless the unit leaves the cell before.</summary>
    public int Duration;

    /// <summary>A share of defence or lost attack, points of attack or strength, cells of range, or the highest of a hundred lots that miss.</summary>
    public float factor;

    /// <summary>The factor for those on foot and in light vehicles; 0 means the same as for all.</summary>
    [Optional] public float factorInfantry;

    public float FactorFor(ArmyUnitType type) => type == ArmyUnitType.LAV && factorInfantry != 0 ? factorInfantry : factor;
}

/// <summary>One kind of ground, which boards name by its letter.</summary>
public sealed class GroundConfig
{
    public string letter = "";
    public CellType cellType;

    /// <summary>The movement points that it takes to enter.</summary>
    public float MovementCost;
    public List<Buff> buffAbilities = [];
}

/// <summary>When a battle ends. Which of the other fields count depends on the condition.</summary>
public sealed class GameEndConditionConfig
{
    public GameEndConditionType condition;
    [Optional] public int AppliesToPlayerNo;

    /// <summary>The place, in that side's order, of the unit that must survive.</summary>
    [Optional] public int Objective;

    // The cell that must be reached
    [Optional] public int column;
    [Optional] public int row;
    [Optional] public bool AnyPlayer;

    /// <summary>The rounds after which the side has won or, unless it is positive, lost.</summary>
    [Optional] public int TurnLimit;
    [Optional] public bool isPositive;
}

/// <summary>A battle board, drawn with a letter for each cell.</summary>
public sealed class BoardConfig
{
    public const char NoGround = ' ';
    public const char PlayerPlane = '+';
    public const char EnemyPlane = '*';

    public string name = "";

    /// <summary>The letters of the ground, row by row; a blank is no cell at all.</summary>
    public List<string> ground = [];

    /// <summary>
    /// Where units begin: small letters for the player's, capitals for the enemy's, from a on in the order of the army;
    /// + and * are the planes.
    /// </summary>
    public List<string> start = [];
    public TurnResolverType turnResolver;
    public List<GameEndConditionConfig> endConditions = [];
    [Optional] public HexGridType HexGridType = HexGridType.even_q;

    /// <summary>Squares in place of hexagons. The battlefields of the game are not painted for them.</summary>
    [NotInData] public bool HasSquares;

    /// <summary>How many land units each side can field.</summary>
    public int StartCells => start.Sum(row => row.Count(char.IsAsciiLetterLower));
}

/// <summary>Something that the computer looks at in a cell. Which of the other fields count depends on what it is.</summary>
public sealed class CellEvaluatorConfig
{
    public CellEvaluatorType evaluator;
    public float Weight;
    [Optional] public int maxTurnsToGetThere = 3;

    // The cell to be near to, and what it is worth
    [Optional] public int column;
    [Optional] public int row;
    [Optional] public float score;

    // The unit to be near to, by its side and its place in the order of that side
    [Optional] public int PlayerNo;
    [Optional] public int TargetUnit;

    /// <summary>What each step away takes of that worth.</summary>
    [Optional] public float decayFactor = 0.9f;

    /// <summary>Farther away it counts for nothing.</summary>
    [Optional] public int cutoff = 4;
}

public sealed class UnitEvaluatorConfig
{
    public UnitEvaluatorType evaluator;
    public float Weight;
}

/// <summary>The battle on the board: its pace, what ground does, how the computer thinks, and the boards.</summary>
public sealed class BattleConfig
{
    // How much faster than real time things happen in the turns of each side
    public float playerSpeed;
    public float computerSpeed;

    /// <summary>The cells that a unit walks in a second.</summary>
    public float MovementAnimationSpeed;

    /// <summary>The bombs that a plane has with it.</summary>
    public int airplaneBombingMax;

    /// <summary>What enemies on two opposite sides do to a unit.</summary>
    public Buff surrounded = new();
    public List<GroundConfig> grounds = [];

    // What the computer looks at
    public UnitSelectionType unitSelection;

    /// <summary>Whether a unit goes as far as it can, or stops at the best cell of its way.</summary>
    public bool ShouldMoveAllTheWay;
    public List<CellEvaluatorConfig> cellEvaluators = [];
    public List<UnitEvaluatorConfig> unitEvaluators = [];

    /// <summary>From the smallest to the largest.</summary>
    public List<BoardConfig> boards = [];

    /// <summary>One of the smallest boards with room for an army, else of the largest.</summary>
    /// <param name="place">Where the battle is fought: a place always has the same board.</param>
    public BoardConfig GetBoard(int units, int place)
    {
        var size = (boards.Find(board => board.StartCells >= units) ?? boards[^1]).StartCells;
        var fit = boards.FindAll(board => board.StartCells == size);
        return fit[place % fit.Count];
    }
}
