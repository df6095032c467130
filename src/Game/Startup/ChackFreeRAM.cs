using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Startup;

/// <summary>Keeps a machine that is short of memory from what would end the game. Where it cannot tell, all is well.</summary>
public static class ChackFreeRAM
{
    private const float NeedFreeRamLoad = 300;

    /// <summary>Just what it takes: where memory runs out, a save may be all that is left of the game.</summary>
    private const float NeedFreeRamSave = 50;

    public static LocalizedText Title { get; } = new("memory.problem");

    public static LocalizedText Description { get; } = new("memory.low");

    /// <summary>Before there is any window of the game: the program tells the player itself.</summary>
    public static bool IsGoodRamStartGame() => IsMoreFreeThan(NeedFreeRamLoad);

    /// <summary>Tells the player when there is too little; the caller then leaves it.</summary>
    /// <param name="isLoad">A game is to begin, which takes more than to save it.</param>
    public static bool IsGoodRam(bool isLoad)
    {
        if (IsMoreFreeThan(isLoad ? NeedFreeRamLoad : NeedFreeRamSave))
            return true;
        FirebaseInit.LogEvent(AnalyticsEvents.LowRAMEvent);
        UIPopupController.ShowSmallPopUp(new PopUpMessage(Title[Languages.OfPlayer], Description[Languages.OfPlayer]) { Informative = true });
        return false;
    }

    private static bool IsMoreFreeThan(float needed)
    {
        var free = Device.FreeMegabytes();
        Log.Info($"Available RAM {free?.ToString(CultureInfo.InvariantCulture) ?? "unknown"}");
        return free is null || free > needed;
    }
}
