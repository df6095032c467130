using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>Reminds the player of his country while he is away.</summary>
public interface INotificationService : IService
{
    /// <summary>Gets the system ready and asks the player, if need be, whether he wants reminders.</summary>
    void Init();

    /// <summary>The player has left for another program, or has come back.</summary>
    void OnApplicationPauseChanged(bool isPaused);

    void OnApplicationQuit();
}
