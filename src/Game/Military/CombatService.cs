using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Military;

public sealed class CombatService(IGameData gameData, IStaticDataService staticData, ITutorialService tutorial) : ICombatService;
