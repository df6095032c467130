using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>Rules of combat that battles on the map and on the grid share.</summary>
public interface ICombatService : IService;

public sealed class CombatService : ICombatService;
