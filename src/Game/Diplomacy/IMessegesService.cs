using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>The log of what happened in the running game.</summary>
public interface IMessegesService : IService;
