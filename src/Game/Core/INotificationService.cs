using Kestrava.Game.Menu;

namespace Kestrava.Game.Core;

/// <summary>Reminds the player of the game while it is closed.</summary>
public interface INotificationService : IService;
