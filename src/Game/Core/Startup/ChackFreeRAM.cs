using Kestrava.Engine;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework.PopUps;

namespace Kestrava.Game.Core;

/// <summary>
/// Keeps the game from starting or saving on a device that is short of memory. Desktops give programs what they ask
/// for and tell no limit; there all is well.
/// </summary>
public sealed class ChackFreeRAM : Component
{
    private static readonly LocalizedText _title = new("memory.title");
    private static readonly LocalizedText _description = new("memory.low");

    /// <summary>In megabytes, like the next.</summary>
    public float needFreeRamLoad { get; set; } = 300;

    public float needFreeRamSave { get; set; } = 300;

    public bool IsGoodRamStartGame() => HasMoreThan(needFreeRamLoad);

    /// <summary>Tells the player when there is too little; the caller then leaves it.</summary>
    public bool IsGoodRam(bool isLoad)
    {
        if (HasMoreThan(isLoad ? needFreeRamLoad : needFreeRamSave))
            return true;
        FirebaseInit.LogEvent(AnalyticsEvents.LowRAMEvent);
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_title[Languages.OfPlayer], _description[Languages.OfPlayer]) { Informative = true });
        return false;
    }

    private static bool HasMoreThan(float megabytes) => Device.FreeMegabytes is not { } free || free > megabytes;
}
