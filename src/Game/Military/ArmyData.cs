using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The forces of a country as saved games keep them.</summary>
public sealed class ArmyData
{
    public Doctrine doctrine;

    // The armies on the map
    public List<ArmySaveData> tanks = [];
    public List<ArmySaveData> airplanes = [];
    public List<ArmySaveData> ships = [];

    public float landArmyAttackTechPoints;
    public float airplaneAttackTechPoints;
    public float fleetAttackTechPoints;
    public float landArmyDefenceTechPoints;
    public float airplaneDefenceTechPoints;
    public float fleetDefenceTechPoints;
    public List<ArmyUnit> landArmyAvailableUnit = [];
    public List<ArmyUnit> aviationAvailableUnit = [];
    public List<ArmyUnit> fleetAvailableUnit = [];
    public List<ArmyUnitTypeBuffs> armyUnitTypeAttackBuffs = [];
    public List<ArmyUnitTypeBuffs> armyUnitTypeDefanceBuffs = [];
    public bool isHasAtomic;
    public NuclearArsenalData nuclearArsenalData = new();

    /// <summary>Empty for computer countries.</summary>
    public List<GeneralSaveData> generalsInHeadquater = [];
}

/// <summary>An army on the map.</summary>
public sealed class ArmySaveData
{
    public ArmyTypeId armyTypeId;
    public ArmyUnitType armyUnitType;
    public ArmyUnit dominationUnitType;
    public ArmyUnit armyUnit;
    public bool isBot;
    public List<UnitSaveData> unitSaveDatas = [];

    /// <summary>Without a name where nobody leads the army.</summary>
    public GeneralSaveData generalSaveData = new();
    public float armyExperience;
    public int provinceIndexPosition;
    public Vector2Data mapPosition = new();

    /// <summary>Days until its missiles and guns are loaded again.</summary>
    public int daysToReload;

    /// <summary>Days for which it still flees.</summary>
    public int daysToEscape;

    /// <summary>The days that the taking of the province has lasted and those that it needs; 0 if it takes none.</summary>
    public int takeoverDays;
    public int takeoverLength;

    /// <summary>Where it marches; the middle of the map for an army that stands.</summary>
    public Vector2Data goal = new();

    /// <summary>Where the army stands that it is about to strike; the middle of the map for none.</summary>
    public Vector2Data target = new();

    /// <summary>The land army aboard, if any.</summary>
    public List<ArmySaveData> troopsAboard = [];

    /// <summary>The player has paid for a faster march.</summary>
    public bool isUpSpeed;

    /// <summary>The same number for the parts of a divided army that have not been sent away yet; 0 for all others.</summary>
    public int partOf;

    /// <summary>Days until it has been raised, and where that happens; 0 for an army that is ready.</summary>
    public int daysToRaise;
    public int provinceWereCreated;
}

public sealed class UnitSaveData
{
    public ArmyUnitType armyUnitType;
    public ArmyUnit armyUnit;

    /// <summary>Its strength.</summary>
    public float unitNumber;
    public float fightSpirit;
}

public sealed class Vector2Data
{
    public float X;
    public float Y;

    public static Vector2Data Of(MapPoint point) => new() { X = point.X, Y = point.Y };

    public MapPoint ToPoint() => new(X, Y);
}

[Sparse]
public sealed class ArmyUnitTypeBuffs
{
    public ArmyUnitType armyUnitType;
    public int buffValue;
}

public sealed class GeneralSaveData
{
    /// <summary>Always <see cref="PersonStatus.Default"/>: where he stands tells whether he leads an army.</summary>
    public PersonStatus genegalBehaviour;
    public string name = "";
    public string idImage = "";
    public float experience;

    public static GeneralSaveData Of(General general) => new() { name = general.name, idImage = general.idImage, experience = general.experience };

    public General ToGeneral() => new() { name = name, idImage = idImage, experience = experience };
}
