using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>Builds and counts buildings.</summary>
public interface IBuildingsService : IService;
