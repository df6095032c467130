using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tactical;

/// <summary>
/// A unit on the battle board. It stands for one or more units of an army and has no strength of its own: what it
/// suffers, they suffer.
/// </summary>
public partial class Unit : Component
{
    private readonly List<Ability> _abilities = [];

    public CellGrid cellGrid { get; private set; } = null!;

    /// <summary>The side: 0 is the player, 1 the enemy.</summary>
    public int PlayerNumber { get; private set; }

    public ArmyTypeId armyType { get; private set; }

    /// <summary>Foot soldiers count as light vehicles here.</summary>
    public ArmyUnitType armyUnitType { get; private set; }

    public LandArmyUnitType landArmyUnitType { get; private set; }

    public UnitPeriod unitPeriod { get; private set; }

    public ArmyUnit armyUnit { get; private set; }

    /// <summary>The units of the army that it stands for; those of a map army are shared with it.</summary>
    public List<ArmyBaseUnit> armyBaseUnits { get; } = [];

    /// <summary>The panel over the unit.</summary>
    public TBUnitUI unitUI { get; private set; } = null!;

    public AttackAbility AttackAbility { get; private set; } = null!;

    public MoveAbility MoveAbility { get; private set; } = null!;

    public IReadOnlyList<Ability> Abilities => _abilities;

    /// <summary>The cell that the unit stands on or walks to.</summary>
    public Cell Cell { get; private set; } = null!;

    public int HitPoints
    {
        get
        {
            var sum = 0f;
            foreach (var unit in armyBaseUnits)
                sum += unit.unitNumber;
            return (int)sum;
        }
    }

    /// <summary>The strength at the start of the battle.</summary>
    public int TotalHitPoints { get; private set; }

    public float TotalMovementPoints { get; private set; }

    public float TotalActionPoints { get; private set; }

    public float MovementPoints { get; private set; }

    /// <summary>An attack costs one.</summary>
    public float ActionPoints { get; private set; }

    /// <summary>True from the last hit on, while its wreck still burns.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Puts the unit on the board, with the units of the army that it stands for.</summary>
    public void Initialize(CellGrid grid, Cell cell, int playerNumber, IEnumerable<ArmyBaseUnit> units)
    {
        (cellGrid, Cell, PlayerNumber) = (grid, cell, playerNumber);
        armyBaseUnits.AddRange(units);
        var first = armyBaseUnits[0];
        (armyType, landArmyUnitType, unitPeriod, armyUnit) = (first.ArmyTypeId, first.landArmyUnitType, first.unitPeriod, first.armyUnit);
        armyUnitType = first.ArmyUnitType == ArmyUnitType.Infantry ? ArmyUnitType.LAV : first.ArmyUnitType;
        MovementPoints = TotalMovementPoints = first.movementPoints;
        ActionPoints = TotalActionPoints = first.actionPoints;

        cell.CurrentUnit = this;
        Position = cell.Centre;
        FacesLeft = playerNumber != 0;
        airplaneBombingCurrent = grid.Rules.airplaneBombingMax;
        TotalHitPoints = HitPoints;
        unitUI.Init(this);
    }

    /// <summary>A later unit of the same model fights as part of this one.</summary>
    public void Reinforce(ArmyBaseUnit unit)
    {
        armyBaseUnits.Add(unit);
        TotalHitPoints = HitPoints;
    }

    protected override void OnCreated()
    {
        unitUI = Owner.AddComponent<TBUnitUI>();
        AttackAbility = AddAbility<AttackAbility>();
        MoveAbility = AddAbility<MoveAbility>();
        AddAbility<AttackRangeHighlightAbility>();
    }

    protected T AddAbility<T>() where T : Ability, new()
    {
        var ability = Owner.AddComponent<T>();
        _abilities.Add(ability);
        return ability;
    }
}
