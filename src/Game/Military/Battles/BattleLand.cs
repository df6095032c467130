namespace Kestrava.Game.Military;

/// <summary>What a battlefield can look like. No rule goes by it.</summary>
public enum BattleLand
{
    Green,
    Jungle,
    Desert,
    Snow,
}
