namespace Kestrava.Game.Diplomacy;

/// <summary>Saboteurs who have not acted yet, as saved games keep them.</summary>
public sealed class SpySaveData
{
    public int fromCountryIndex;
    public int toCountryIndex;
    public int provinceIndex;
    public SpyActionType action;
    public int daysLeft;
    public bool succeeds;
}
