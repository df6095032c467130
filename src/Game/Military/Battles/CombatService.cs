using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>Only a place among the services: battles are settled by <see cref="IAutoBattleService"/> or on the board.</summary>
public interface ICombatService : IService;

public sealed class CombatService : ICombatService;
