using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>What becomes of the armies when a war is over.</summary>
public sealed partial class CountryBeheviourPeace
{
    private const int ChecksBeforeVoyage = 3;

    /// <summary>How often the country has acted since peace came.</summary>
    private int _checkCount;

    private Ferry Ferry => field ??= new Ferry(_country, _world);

    /// <summary>One thing at a time: first all go home, then a unit is dismissed, and then small armies join.</summary>
    private void AfterInitCheckArmyPositionAndDemobilization()
    {
        if (_checkCount >= ChecksBeforeVoyage)
            BringTroopsOverSea();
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

    /// <summary>Armies abroad go to the nearest land of their own. Those that water parts from it wait for a fleet, or are disbanded if none can come.</summary>
    private void CheackArmyPosition()
    {
        List<ArmyBaseUnit> stranded = [];
        foreach (var army in _country.army.LandArmy.ToList())
        {
            if (army.IsAboard)
                continue;
            army.StopUnit();
            if (!army.IsInOwnCountry() && !TryGoHome(army))
                stranded.AddRange(army.armyBaseUnits);
        }
        if (stranded.Count > 0)
            _country.army.DemobilizationDeley(stranded, stranded.Count);
    }

    private bool TryGoHome(ArmyBase army) => _country.GoToClosestOwnProvince(army) || Ferry.Fetch((LandArmy)army);

    /// <summary>Goes on with the voyages home.</summary>
    private void BringTroopsOverSea()
    {
        if (_country.army.Ships.Count == 0)
            return;
        foreach (var fleet in Ferry.Loaded.ToList())
            Ferry.BringHome(fleet);
        foreach (var army in _country.army.LandArmy.Where(army => army.armyState == ArmyState.Idle && !army.IsAboard && !army.IsInOwnCountry()).ToList())
            TryGoHome(army);
    }
}
