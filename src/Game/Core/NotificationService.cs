using Kestrava.Game.Menu;

namespace Kestrava.Game.Core;

public sealed class NotificationService(IStaticDataService staticData, IGameData gameData) : INotificationService;
