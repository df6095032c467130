using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Military;

/// <summary>Rules of combat that battles on the map and on the grid share.</summary>
public interface ICombatService : IService;
