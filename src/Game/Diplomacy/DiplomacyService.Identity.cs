using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Diplomacy;

// What a country is called and how it is governed.
public sealed partial class DiplomacyService
{
    private static readonly LocalizedText _sameNameExistString = new("country.nameTaken");

    public bool IsNameCountryUnique(string name)
    {
        // A country that has been renamed leaves its old name to others, and to itself.
        var isTaken = WorldMap.Current?.Countries.Any(country => country.Label == name) ?? false;
        if (name.Length > 0 && !isTaken)
            return true;
        UIPopupController.ShowLowSidePopUp(PopUpMessage.Info(_sameNameExistString[Languages.OfPlayer]));
        return false;
    }

    public void SetGovernmentType(int countryIndex, GovernmentType selectedGovType, bool isInit)
    {
        Log.Info("SetGovernmentType");
        _world?.Countries.GetCountry(countryIndex)?.government.SetGovernmentType(selectedGovType, isInit);
    }
}
