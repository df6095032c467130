namespace Kestrava.Game.Core;

public enum ArmyTypeId
{
    Land = 1,
    Plane = 2,
    Ship = 3,
    Missiles = 4,
}

public enum ArmyUnitType
{
    LAV,
    APC,
    IFV,
    Tank,
    Artillery,
    MLRS,
    SRBM,
    AA,
    Fighter,
    FighterBomber,
    Bomber,
    Helicopter,
    TransportPlane,
    Drone,
    Kater,
    Frigate,
    Cruiser,
    Submarine,
    Carrier,
    Rebel,
    Infantry,
    Missiles,
}

/// <summary>Who beats whom among land units: artillery beats armour, armour beats infantry, infantry beats artillery.</summary>
public enum LandArmyUnitType
{
    None = -1,
    Infantry = 0,
    Armor = 1,
    Artillery = 2,
}

public enum NuclearMissileType
{
    None,
    TacticalMissile,
    IntercontinentalMissile,
}

public enum UnitPeriod
{
    Period1945_1955,
    Period1955_1965,
    Period1965_1975,
    Period1975_1985,
    Period1985_2025,
}

/// <summary>The unit models. Their numbers are stored in saves.</summary>
public enum ArmyUnit
{
    BRDM2 = 0, GAZ2975Tigr, BTR60, BTR70, BTR80, MTLB, BMP1, BMP2, BMP3,
    T34, T55, T72, T80, T90, SU85, SPA2C1, SPA2C3, SPA2C19,
    BM21Grad, BM30Smerch, TOS1Buratino, Tochka, Iskander, ZSU23Shilka, PanzirS1,
    M706, HMMWV, LAV25, Hrim2, M113, TPZ1Fuchs, Stryker, FV107Scimiter, M2Bradly,
    Leopard1, M1Abrams, Leopard2A7, M40, PZH2000, XM2001Crusader, M270,
    Mig15, Mig17, Mig21, Su17, Su27, Su35, Su57, Mi8, Mi24, Ka52, Tu22m, Tu160, Li2, Il76, Forpost,
    B26, F86, F84, F111, F14, F15, F16, F22, F35, A10, B52, B2, AH1, AH64, C130, C17, MQ9, X47,
    Pr183, Pr03160, Pr50, Pr1135, Lider, Pr23, Pr1164, Pr1143Kuznezov, K3LenKomsomol, Akula,
    PT109, LCS1Freedom, OHPerry, ArleighBurke, Zumwalt, IowaLinkor, KittyHawk, GFord, PermitSSN, OhioSSN,
    B29, DC3, Toyota, M3Stuart, Tu4, S300, MIM104, M247, AN12,

    Infantry1945 = 200, Infantry1960, Infantry1990, Infantry2025, AirborneInfantry, Marines, SpecialForces,

    Pershing = 300, IskanderM, MinutemanIII, R36M,
}

public enum ProjectileType
{
    TankProjectile,
    PlaneBombMap,
    InfantryBullet,
    IFVProjectile,
    ArtaProjectile,
    MLRSProjectile,
    FighterBomb,
    DroneBomb,
    AtomicMissile,
    AtomicMissileMap,
    SRBMMissileMap,
}

public sealed class ProjectileConfig
{
    public ProjectileType projectileType;

    /// <summary>The flying thing itself, as it is drawn.</summary>
    public string projectileTemplate = "";

    /// <summary>What moves it over the map; empty for those that only fly in battles on the grid.</summary>
    [Optional] public string objectTemplate = "";
}
