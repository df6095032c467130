namespace Kestrava.Game.Saving;

/// <summary>How the saving of a game has ended.</summary>
public enum SaveResult
{
    Saved,

    /// <summary>Nothing was to be saved: the game is over, or the player does not want autosaves.</summary>
    Skipped,
    NoRoom,
    NotAllowed,
    Failed,
}
