using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>One unit model.</summary>
public sealed class ArmyStaticData
{
    public ArmyUnitType armyUnitType;
    public Doctrine doctrine;
    public UnitPeriod unitPeriod;
    public ArmyUnit armyUnit;

    /// <summary>The key of the picture among the units.</summary>
    public string imageKey = "";
    public LocalizedText unitInfoArray;

    /// <summary>What one unit of the model can do. Every unit in the game is a clone of it.</summary>
    public ArmyBaseUnit armyBaseUnit = new();

    /// <summary>The object on the map that carries an army of this model.</summary>
    public string armyTemplate => $"Army/MapUnits/{armyBaseUnit.ArmyTypeId}";

    /// <summary>Gives the unit's own record what stands only once in the data.</summary>
    public void CompleteBaseUnit()
    {
        armyBaseUnit.doctrine = doctrine;
        armyBaseUnit.unitPeriod = unitPeriod;
        armyBaseUnit.ArmyUnitType = armyUnitType;
        armyBaseUnit.armyUnit = armyUnit;
        armyBaseUnit.unitInfoArray = unitInfoArray;
        armyBaseUnit.unitNumber = armyBaseUnit.unitNumberMax;
    }
}
