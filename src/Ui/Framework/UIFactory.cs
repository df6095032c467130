/*
 * Owns the two window roots and the HUD, and makes the windows below them. The properties hide a
 * component that is no longer alive, so callers see null instead of a dead root, and CreateRoot
 * uses them to clear old references before it instantiates the next root. Each new root or HUD
 * replaces the reference to the one before.
 */
using Kestrava.Engine;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Map;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Framework;

public sealed partial class UIFactory(GameServices services) : IUIFactory, IBattleScreen
{
    private WindowsHolder? _gameRoot;
    private WindowsHolder? _menuRoot;
    private HudUI? _hud;

    public WindowsHolder? windowsGameHolder => IfAlive(_gameRoot);

    public WindowsHolder? windowsMenuHolder => IfAlive(_menuRoot);

    public LoadingCurtain? LoadingCurtain { get; set; }

    public HudUI? HudUI => IfAlive(_hud);

    public WindowsHolder CreateUIRoot() => _gameRoot = CreateRoot("UI/UIRoot");

    public WindowsHolder CreateMenuUIRoot() => _menuRoot = CreateRoot("UI/MenuUIRoot");

    public TWindow Create<TWindow>(WindowsHolder root) where TWindow : WindowBase, new()
    {
        // Services come before the entry in root.windows, so a window found in that list is
        // already constructed.
        var window = SceneObject.With<TWindow>(root.Owner);
        window.Construct(services);
        root.windows.Add(window);
        return window;
    }

    public GlobalSettingWindow CreateGlobalSettingWindow()
    {
        // Neither constructed with services nor entered in root.windows here, unlike windows from
        // Create. The object is switched off before the component joins it.
        var panel = new SceneObject(nameof(GlobalSettingWindow), windowsMenuHolder!.Owner);
        panel.SetActive(false);
        return panel.AddComponent<GlobalSettingWindow>();
    }

    public HudUI CreateHud(IPointerObserver pointerObserver)
    {
        _hud = SceneObject.With<HudUI>();
        _hud.Constract(services, pointerObserver);
        return _hud;
    }

    /// <summary>Roots and main screen end with their scene.</summary>
    private static T? IfAlive<T>(T? component) where T : Component => component is { IsAlive: true } ? component : null;

    private WindowsHolder CreateRoot(string path)
    {
        // What has ended must not keep its scene in memory.
        (_gameRoot, _menuRoot, _hud) = (windowsGameHolder, windowsMenuHolder, HudUI);
        return services.Assets.Instantiate(path).GetComponent<WindowsHolder>()!;
    }
}
