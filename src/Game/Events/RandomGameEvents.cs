using Kestrava.Game.Core;

namespace Kestrava.Game.Events;

public sealed class RandomGameEvents : IRandomGameEvents;
