using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The forces of a country as saved games keep them.</summary>
public sealed class ArmyData
{
    public Doctrine doctrine;
    public float landArmyAttackTechPoints;
    public float airplaneAttackTechPoints;
    public float fleetAttackTechPoints;
    public float landArmyDefenceTechPoints;
    public float airplaneDefenceTechPoints;
    public float fleetDefenceTechPoints;
    public NuclearArsenalData nuclearArsenalData = new();
    public List<ArmyUnitTypeBuffs> armyUnitTypeAttackBuffs = [];
    public List<ArmyUnitTypeBuffs> armyUnitTypeDefanceBuffs = [];
    public List<ArmyUnit> landArmyAvailableUnit = [];
    public List<ArmyUnit> aviationAvailableUnit = [];
    public List<ArmyUnit> fleetAvailableUnit = [];
    public bool isHasAtomic;
    public List<GeneralSaveData> generalsInHeadquater = [];
}

public sealed class ArmyUnitTypeBuffs
{
    public ArmyUnitType armyUnitType;
    public int buffValue;
}

public sealed class GeneralSaveData
{
    public string name = "";
    public string idImage = "";
    public float experience;
}
