using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Map;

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

    /// <summary>Lets the army wait for an order.</summary>
    void Select(ArmyBase army);

    /// <summary>Lets go of the selected army, and of a missile that was aimed; false with empty hands.</summary>
    bool TryPutDown();

    /// <summary>The army's next target is hit by its missiles.</summary>
    void EnableSRBMMissileBomb(LandArmy sourceArmy);

    /// <summary>The next place that the player clicks on is struck.</summary>
    /// <param name="sourceArmy">The launcher; nothing for a silo.</param>
    void EnableNuclearMissileTargeting(NuclearMissileType missileType, MapPoint originMapPos, LandArmy? sourceArmy);

    void Clear();
}
