using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

public sealed class GameSettingService(IStaticDataService staticData, IUIFactory uiFactory, IGameFactory gameFactory) : IGameSettingService;
