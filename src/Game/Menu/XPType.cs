namespace Kestrava.Game.Menu;

/// <summary>What the player gains experience for.</summary>
public enum XPType
{
    None,
    CreateUnit,
    BuildBuilding,
    DeclareWar,
    OccupationRegion,
    ExpansionRegion,
    WinBattle,
    FinishTutorial,
    WinAutoBattle,
}
