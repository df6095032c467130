using Kestrava.Game.Ai;
using Kestrava.Game.Ai.Planners;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Events;

/// <summary>The tasks and missions of the player.</summary>
public interface ITaskService : IService;
