using Kestrava.Game.Core;

namespace Kestrava.Game.Events;

/// <summary>The tasks and missions of the player.</summary>
public interface ITaskService : IService;

public sealed class TaskService : ITaskService;
