using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Menu;

/// <summary>Holds the achievements that a store could show, for the whole run. The game has none of those yet and reports none.</summary>
public sealed class AchievementManager : Singletone<AchievementManager>
{
    public IReadOnlyList<AchievementModel> achievements { get; set; } = [];

    public Dictionary<string, AchievementModel> achievementMap { get; } = [];
}

/// <summary>An achievement as the store knows it.</summary>
public sealed class AchievementModel : Component
{
    public string achievementKey { get; set; } = "";

    public string achievementID { get; set; } = "";

    /// <summary>It is reached in steps.</summary>
    public bool isIncremental { get; set; }
}
