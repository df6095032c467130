using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Country;

/// <summary>What each country earns, spends and becomes in a month.</summary>
public interface IResourceCalculator : IService;
