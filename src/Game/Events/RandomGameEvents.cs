using Kestrava.Game.Core;

namespace Kestrava.Game.Events;

/// <summary>The events that chance brings the player each month.</summary>
public interface IRandomGameEvents : IService;

public sealed class RandomGameEvents : IRandomGameEvents;
