namespace Kestrava.Game.Ai;

/// <summary>What a computer country puts its means into.</summary>
public enum Strategy
{
    None,
    DevelopEconomy,
    PrepareToWar,
    Diplomacy,
    InvestInTechnologies,
    WarStrategy,
}
