namespace Kestrava.Game.Startup;

/// <summary>What kind of game is played.</summary>
public enum GameRegime
{
    Sandbox,
    Scenario,
    Tutorial,
    Save,
    TurnBase,
    DirectBattle,
}
