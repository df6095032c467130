namespace Kestrava.Game.Online;

/// <summary>Counts events that carry a value, beside our own log.</summary>
public interface IEngineAnalytics
{
    bool IsInitialized { get; }

    void RecordEvent(CustomEvent customEvent);

    /// <summary>The player has agreed to it.</summary>
    void StartDataCollection();
}
