using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>Only a place among the services: windows are found and opened through <see cref="IUIFactory"/>.</summary>
public interface IWindowService : IService;

public sealed class WindowService : IWindowService;
