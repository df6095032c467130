using Kestrava.Game.Online;

namespace Kestrava.Game.Map;

/// <summary>What the player's country can pay, and what happens when it cannot.</summary>
public sealed partial class MapGameController
{
    /// <summary>Holds the game, for the player must find money.</summary>
    public void Bankrupt()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptEvent);
        TimeWindow?.OnPause();
    }
}
