namespace Kestrava.Game.Core;

/// <summary>Reminds the player of the game while it is closed.</summary>
public interface INotificationService : IService
{
    void Init();

    void OnApplicationPauseChanged(bool isPaused);

    void OnApplicationQuit();
}
