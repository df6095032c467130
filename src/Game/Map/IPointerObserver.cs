using Kestrava.Game.Ui.Hud;

namespace Kestrava.Game.Map;

/// <summary>What the player does on the map with the pointer.</summary>
public interface IPointerObserver
{
    HudUI? HudUI { set; }

    /// <summary>Listens to the map for the game that begins.</summary>
    void InitPlayerData(WorldMap map, MapGameController mapGameController);

    /// <summary>Closes the windows that belong to a place or to the country, and forgets the chosen province.</summary>
    void CloseAllActionWindows();

    /// <summary>Takes the mark from the province that was chosen last.</summary>
    void UnColorizeSelectedProvince();

    void Clear();
}
