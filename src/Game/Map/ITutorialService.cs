using Kestrava.Game.Core;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Map;

/// <summary>Counts the steps of the guided tutorial and of the first hints.</summary>
public interface ITutorialService : IService;
