using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>What a political month has changed at the top of a country.</summary>
public record struct PoliticalTickResult
{
    public bool hasLeaderChange;
    public bool hasRegimeChange;
    public GovernmentType previousGovernmentType;
    public GovernmentType currentGovernmentType;
    public string currentLeaderName;
    public PersonStatus previousLeaderStatus;

    public readonly bool HasAnyChange => hasLeaderChange || hasRegimeChange;
}
