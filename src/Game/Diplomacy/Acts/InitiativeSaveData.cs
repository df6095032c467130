using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>A meeting of the past that a saved game remembers: the next of its kind must wait.</summary>
public sealed class InitiativeSaveData
{
    public DiplomacyActionType action;
    public int organizer;

    /// <summary>0 for a meeting of many.</summary>
    public int target;
    public int untilMonth;
}
