using Kestrava.Game.Core;

namespace Kestrava.Game.Ui.Framework;

/// <summary>Marks that windows can be made; they are reached through their root's <see cref="WindowsHolder"/>.</summary>
public interface IWindowService : IService;

public sealed class WindowService(IUIFactory uiFactory) : IWindowService
{
    private readonly IUIFactory _uiFactory = uiFactory;

    public override string ToString() => $"Windows of {_uiFactory}";
}
