/*
 * Tells how far a technology has come; the first match counts, with researched before searching.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Ui.Country;

/// <summary>
/// TechBranchSlotUI sorts these in descending order, so Researched must stay last.
/// </summary>
public enum TechState
{
    Locked,
    Available,
    Searching,
    Researched,
}

internal static class TechStates
{
    public static TechState Of(TechConfig technology, TechTree techTree)
    {
        if (techTree.IsTechResearched(technology.techId))
            return TechState.Researched;
        if (techTree.IsTechResearching(technology.techId))
            return TechState.Searching;
        return techTree.ArePrerequisitesResearched(technology) ? TechState.Available : TechState.Locked;
    }
}
