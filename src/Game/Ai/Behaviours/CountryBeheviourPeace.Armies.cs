using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>What becomes of the armies when a war is over.</summary>
public sealed partial class CountryBeheviourPeace
{
    private const int ChecksBeforeVoyage = 3;

    /// <summary>How often the country has acted since peace came.</summary>
    private int _checkCount;

    private Ferry Ferry => field ??= new Ferry(_country, _world);
    private Airfields Airfields => field ??= new Airfields(_country, _world);

    /// <summary>One thing at a time: first all go home, then a unit is dismissed, and then small armies join.</summary>
    private void AfterInitCheckArmyPositionAndDemobilization()
    {
        BringAircraftHome();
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

    private void CheackArmyPosition()
    {
        foreach (var army in _country.army.LandArmy.Where(army => !army.IsAboard).ToList())
            army.StopUnit();
        BringHome(FindAbroad());
    }

    /// <summary>Air groups leave the allies whom they helped.</summary>
    private void BringAircraftHome()
    {
        foreach (var group in _country.army.Airplanes.OfType<AirplaneBase>())
        {
            if (group.armyState == ArmyState.Idle && !group.IsInOwnCountry())
                Airfields.BringHome(group, isSafe: _ => true);
        }
    }

    /// <summary>Goes on with the voyages home.</summary>
    private void BringTroopsOverSea()
    {
        if (_country.army.Ships.Count > 0)
        {
            foreach (var fleet in Ferry.Loaded.ToList())
                Ferry.BringHome(fleet);
        }
        BringHome(FindAbroad());
    }

    /// <summary>Those in an exclave count too: there they would be of no use in the next war.</summary>
    private List<ArmyBase> FindAbroad()
    {
        List<ArmyBase> abroad = [];
        foreach (var army in _country.army.LandArmy)
        {
            if (army.IsWaiting && !_country.IsInHomeland(army.Province))
                abroad.Add(army);
        }
        return abroad;
    }

    /// <summary>Armies that have no way to any land of their own are disbanded.</summary>
    private void BringHome(List<ArmyBase> abroad)
    {
        var stranded = abroad.FindAll(army => !HasWayHome((LandArmy)army)).SelectMany(army => army.armyBaseUnits).ToList();
        if (stranded.Count > 0)
            _country.army.DemobilizationDeley(stranded, stranded.Count);
    }

    /// <summary>It goes to the homeland, or waits for a fleet if water lies between. If none can come, any other own land will do.</summary>
    private bool HasWayHome(LandArmy army) =>
        _country.GoToHomeland(army) || Ferry.Fetch(army) || army.IsInOwnCountry() || _country.GoToClosestOwnProvince(army);
}
