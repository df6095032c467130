/*
 * Keeps the three army slots of the HUD in step with the player's army. FollowArmies listens to
 * the count events of an Army, UnfollowArmies stops that, and both use the same three handlers,
 * each of which writes one slot's Count.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ui.Hud;

/// <summary>The way to the player's armies.</summary>
public sealed partial class HudUI
{
    public HudArmySlot LandArmies { get; }

    public HudArmySlot AirArmies { get; }

    public HudArmySlot Fleets { get; }

    /// <summary>The player wants these buttons on the map.</summary>
    [ObservableProperty]
    public partial bool AreArmiesShown { get; private set; }

    private Army? Army => _mapGameController?.army;

    public void SwitchArmyBtnSetActive(bool showSwithArmyBtns) => AreArmiesShown = showSwithArmyBtns;

    private void FollowArmies(Army army)
    {
        // The events report later changes, so the present counts are written by hand below;
        // without that the slots would keep their old figures until the next change.
        army.tankCountEvent.Add(UpdateLandArmyCount);
        army.airplaneCountEvent.Add(UpdateAirplaneCount);
        army.shipCountEvent.Add(UpdateFleetCount);
        UpdateLandArmyCount(army.LandArmy.Count);
        UpdateAirplaneCount(army.Airplanes.Count);
        UpdateFleetCount(army.Ships.Count);
    }

    private void UnfollowArmies(Army army)
    {
        // Each Add in FollowArmies needs its Remove here, on the same Army object.
        army.tankCountEvent.Remove(UpdateLandArmyCount);
        army.airplaneCountEvent.Remove(UpdateAirplaneCount);
        army.shipCountEvent.Remove(UpdateFleetCount);
    }

    private void UpdateLandArmyCount(int count) => LandArmies.Count = count;

    private void UpdateAirplaneCount(int count) => AirArmies.Count = count;

    private void UpdateFleetCount(int count) => Fleets.Count = count;
}
