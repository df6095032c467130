using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

/// <summary>How the map looks, as the player has set it.</summary>
public interface IGameSettingService : IService;
