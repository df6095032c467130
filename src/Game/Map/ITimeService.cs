using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>The calendar of the running game.</summary>
public interface ITimeService : IService;
