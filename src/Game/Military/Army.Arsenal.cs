using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>What research lets the country build and improves.</summary>
public sealed partial class Army
{
    /// <summary>No research makes a unit harder to hurt than this.</summary>
    private const float BestDefence = 0.9f;

    private const float DefencePerPoint = 0.01f;

    private readonly Dictionary<ArmyUnitType, int> _armyUnitTypeAttackDictionary = Enum.GetValues<ArmyUnitType>().ToDictionary(type => type, _ => 0);
    private readonly Dictionary<ArmyUnitType, int> _armyUnitTypeDefenceDictionary = Enum.GetValues<ArmyUnitType>().ToDictionary(type => type, _ => 0);

    // What the country may build, by branch: sorted by type, the newest first
    public List<ArmyStaticData> landArmyAvailableUnit { get; } = [];

    public List<ArmyStaticData> aviationAvailableUnit { get; } = [];

    public List<ArmyStaticData> fleetAvailableUnit { get; } = [];

    /// <summary>Raised when the country has learnt to build another model.</summary>
    public EventList newModelEvent { get; } = new();

    public IReadOnlyList<ArmyStaticData> GetAvailable(ArmyTypeId branch) => branch switch
    {
        ArmyTypeId.Plane => aviationAvailableUnit,
        ArmyTypeId.Ship => fleetAvailableUnit,
        _ => landArmyAvailableUnit,
    };

    /// <summary>How often the attack of each type of unit has been improved.</summary>
    public IReadOnlyDictionary<ArmyUnitType, int> armyUnitTypeAttackDictionary => _armyUnitTypeAttackDictionary;

    public IReadOnlyDictionary<ArmyUnitType, int> armyUnitTypeDefenceDictionary => _armyUnitTypeDefenceDictionary;

    public void LandArmyAddUnlockedUnitTechConfig(ArmyStaticData unit) => Unlock(landArmyAvailableUnit, unit);

    public void AviationAddUnlockedUnitTechConfig(ArmyStaticData unit) => Unlock(aviationAvailableUnit, unit);

    public void FleetAddUnlockedUnitTechConfig(ArmyStaticData unit) => Unlock(fleetAvailableUnit, unit);

    public void IncrementAttackArmyUnitValue(ArmyUnitType unitType, int increment)
    {
        _armyUnitTypeAttackDictionary[unitType] += increment;
        ForgetSums();
    }

    public void IncrementDefenceArmyUnitValue(ArmyUnitType unitType, int increment) => _armyUnitTypeDefenceDictionary[unitType] += increment;

    /// <summary>What research adds to the attack of such a unit: to its branch and to its type.</summary>
    public float GetAttackTechPoints(ArmyBaseUnit unit) => _armyUnitTypeAttackDictionary[unit.ArmyUnitType] + unit.ArmyTypeId switch
    {
        ArmyTypeId.Land => landArmyAttackTechPoints.Value,
        ArmyTypeId.Plane => airplaneAttackTechPoints.Value,
        ArmyTypeId.Ship => fleetAttackTechPoints.Value,
        _ => 0,
    };

    /// <summary>The share of damage that such a unit keeps off thanks to research into its branch and its type.</summary>
    public float GetDefenceTechPoints(ArmyBaseUnit unit)
    {
        var points = _armyUnitTypeDefenceDictionary[unit.ArmyUnitType] + unit.ArmyTypeId switch
        {
            ArmyTypeId.Land => landArmyDefenceTechPoints.Value,
            ArmyTypeId.Plane => airplaneDefenceTechPoints.Value,
            ArmyTypeId.Ship => fleetDefenceTechPoints.Value,
            _ => 0,
        };
        return Math.Clamp(points * DefencePerPoint, 0, Math.Max(0, BestDefence - unit.defenceMax));
    }

    /// <summary>A new model pushes those of its type out that are two periods older or more.</summary>
    private void Unlock(List<ArmyStaticData> units, ArmyStaticData unit)
    {
        if (units.Exists(other => other.armyUnit == unit.armyUnit))
            return;
        units.RemoveAll(other => other.armyUnitType == unit.armyUnitType && unit.unitPeriod - other.unitPeriod > 1);
        units.Add(unit);
        units.Sort((a, b) => (a.armyUnitType, b.unitPeriod, a.armyUnit).CompareTo((b.armyUnitType, a.unitPeriod, b.armyUnit)));
        newModelEvent.Raise();
    }
}
