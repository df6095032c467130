using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

public sealed class AutoBattleService : IAutoBattleService;
