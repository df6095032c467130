using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>Fights battles on the map day by day.</summary>
public interface IAutoBattleService : IService;

public sealed class AutoBattleService : IAutoBattleService;
