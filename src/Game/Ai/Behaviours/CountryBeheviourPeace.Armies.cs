using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>What becomes of the armies when a war is over.</summary>
public sealed partial class CountryBeheviourPeace
{
    /// <summary>How often the country has acted since peace came.</summary>
    private int _checkCount;

    /// <summary>One thing at a time: first all go home, then a unit is dismissed, and then small armies join.</summary>
    private void AfterInitCheckArmyPositionAndDemobilization()
    {
        switch (_checkCount++)
        {
            case 2:
                CheackArmyPosition();
                break;
            case 3:
                _country.army.DemobilizeCount(1);
                break;
            case 4:
                _country.CheckToMergeArmy();
                break;
        }
    }

    /// <summary>Armies abroad go to the nearest land of their own. Those that can't get there are disbanded.</summary>
    private void CheackArmyPosition()
    {
        List<ArmyBaseUnit> stranded = [];
        foreach (var army in _country.army.LandArmy.ToList())
        {
            army.StopUnit();
            if (_world.Map.ProvinceAt(army.Position)?.countryIndex == _country.CountryIndex)
                continue;
            if (!_country.GoToClosestOwnProvince(army))
                stranded.AddRange(army.armyBaseUnits);
        }
        if (stranded.Count > 0)
            _country.army.DemobilizationDeley(stranded, stranded.Count);
    }
}
