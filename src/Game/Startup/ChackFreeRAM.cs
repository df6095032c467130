using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Startup;

/// <summary>
/// Keeps a device that is short of memory from what would end the game. Desktops give programs what they ask for and
/// tell no limit; there all is well.
/// </summary>
public static class ChackFreeRAM
{
    private const float NeededMegabytes = 300;

    private static readonly LocalizedText _title = new("memory.title");
    private static readonly LocalizedText _description = new("memory.low");

    /// <summary>Tells the player when there is too little; the caller then leaves it.</summary>
    public static bool IsGoodRam()
    {
        if (Device.FreeMegabytes is not { } free || free > NeededMegabytes)
            return true;
        FirebaseInit.LogEvent(AnalyticsEvents.LowRAMEvent);
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_title[Languages.OfPlayer], _description[Languages.OfPlayer]) { Informative = true });
        return false;
    }
}
