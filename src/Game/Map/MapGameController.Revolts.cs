using Kestrava.Game.Core;
using Kestrava.Game.Ui.Framework.PopUps;

namespace Kestrava.Game.Map;

/// <summary>What low stability does to a country.</summary>
public sealed partial class MapGameController
{
    private static readonly LocalizedText lowStabiltyString = new("revolt.lowStability");

    /// <summary>Tells the player that the country is about to fall apart.</summary>
    public void LowStabilityWarningPopUp() =>
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info(lowStabiltyString[_gameData.gameLanguage]));

    /// <summary>Called for a country that has lost all stability.</summary>
    public void RevoltDevideCountry(int countryIndex)
    {
    }
}
