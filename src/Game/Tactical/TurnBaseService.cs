using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>Hands a battle over between map and grid.</summary>
public interface ITurnBaseService : IService;

public sealed class TurnBaseService : ITurnBaseService;
