namespace Kestrava.Game.Core;

/// <summary>A desktop does not call people back to a game that they have closed.</summary>
public sealed class NotificationService : INotificationService
{
    public void Init()
    {
    }

    public void OnApplicationPauseChanged(bool isPaused)
    {
    }

    public void OnApplicationQuit()
    {
    }
}
