using Kestrava.Game.Ai.Planners;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Ai;

/// <summary>All countries that the computer plays.</summary>
public interface ICountryAIService : IService;
