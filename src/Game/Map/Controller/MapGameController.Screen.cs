using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

/// <summary>Gives the player the main screen and the map to click on.</summary>
public sealed partial class MapGameController
{
    private IPointerObserver? _pointerObserver;
    private HudUI? _hudUI;

    /// <summary>Shows at once what a finished building changes.</summary>
    public void UpdatePlayerStats(BuildingType buildingType) => _hudUI?.UpdatePlaneStats(buildingType);

    internal void OpenScreen()
    {
        _pointerObserver = Scenes.Find<IPointerObserver>()!;
        _pointerObserver.InitPlayerData(map, this);
        _hudUI = Services.UIFactory.CreateHud(_pointerObserver);
        _pointerObserver.HudUI = _hudUI;
        _hudUI.Init(this);
    }

    internal void CloseScreen()
    {
        _pointerObserver?.CloseAllActionWindows();
        _pointerObserver?.Clear();
        _hudUI?.Owner.Destroy();
        _hudUI = null;
    }
}
