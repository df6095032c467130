namespace Kestrava.Game.Online;

public enum PostingPermission
{
    NotRequested,
    Pending,
    Allowed,
    Denied,
}

/// <summary>The system's own messages that come at a set time, whether the game runs or not.</summary>
public interface IReminderSystem
{
    PostingPermission Permission { get; }

    void RegisterChannel(string id, string name, string description);

    /// <summary>Asks the player. The answer shows in <see cref="Permission"/>.</summary>
    void RequestPermission();

    /// <summary>Takes the place of an earlier one with the same number.</summary>
    void Schedule(int id, string channel, string title, string text, DateTimeOffset time);

    void Cancel(int id);
}
