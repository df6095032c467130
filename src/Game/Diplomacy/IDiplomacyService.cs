using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>What countries do to and with each other.</summary>
public interface IDiplomacyService : IService;
