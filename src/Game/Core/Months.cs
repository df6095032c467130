namespace Kestrava.Game.Core;

/// <summary>Months since the start of the game.</summary>
internal static class Months
{
    /// <summary>For the last time of something that has not happened yet: longer ago than any cooldown.</summary>
    public const int Never = -999999;
}
