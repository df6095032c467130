using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Which parts of the map the player sees.</summary>
public interface IFogOfWarService : IService;
