using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

public enum TurnBaseState
{
    Load,
    TurnBaseGameLoop,
    Finish,
}

/// <summary>Hands a battle over between map and grid.</summary>
public interface ITurnBaseService : IService
{
    TurnBaseState TurnBaseState { get; set; }
}
