namespace Kestrava.Game.Ai;

/// <summary>The next step of a country that arms.</summary>
public enum AIWarIntent : byte
{
    HandleRebels,
    BuildMilitaryIndustry,
    BuildUnits,
    AttackFront,
    Defend,
    SeekPeace,
    SeekAllies,
    DoNothing,
}
