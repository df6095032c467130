namespace Kestrava.Game.Online;

/// <summary>Tells a publisher which players have come through his advertising.</summary>
public interface IAttributionService
{
    bool IsActive { get; }

    /// <summary>The player has agreed to it.</summary>
    bool IsPermitted { get; }

    void OptIn();

    void OptOut();

    void Connect();

    void SendEvent(string eventName);
}
