using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>How a country stands with every other.</summary>
public sealed partial class DiplomaticReletions
{
    public int diplomaticCoefPoints { get; set; }

    public float diplomaticEffectivenessGovModificator { get; set; }

    public void ChangeGomernmentType(GovernmentType newType, GovernmentType oldType)
    {
    }
}
