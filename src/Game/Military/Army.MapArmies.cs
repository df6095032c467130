using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The armies of the country on the map.</summary>
public sealed partial class Army
{
    private readonly List<ArmyBase> _landArmy = [];
    private readonly List<ArmyBase> _airplanes = [];
    private readonly List<ArmyBase> _ships = [];

    // Raised with the new number of armies of the branch
    public EventList<int> tankCountEvent { get; } = new();

    public EventList<int> airplaneCountEvent { get; } = new();

    public EventList<int> shipCountEvent { get; } = new();

    public IReadOnlyList<ArmyBase> LandArmy => Living(_landArmy);

    public IReadOnlyList<ArmyBase> Airplanes => Living(_airplanes);

    public IReadOnlyList<ArmyBase> Ships => Living(_ships);

    private IEnumerable<ArmyBase> AllArmies => LandArmy.Concat(Airplanes).Concat(Ships);

    private IEnumerable<ArmyBaseUnit> AllUnits => AllArmies.SelectMany(army => army.armyBaseUnits);

    public void AddTank(ArmyBase army) => Add(_landArmy, army, tankCountEvent);

    public void AddAirplane(ArmyBase army) => Add(_airplanes, army, airplaneCountEvent);

    public void AddShip(ArmyBase army) => Add(_ships, army, shipCountEvent);

    /// <summary>A rebel movement ends with its last land army.</summary>
    public void RemoveTank(ArmyBase army)
    {
        Remove(_landArmy, army, tankCountEvent);
        if (_country.isRebel && _landArmy.Count == 0)
            _world.Countries.DeleteCountryAI(_country.CountryIndex);
    }

    public void RemoveAirplane(ArmyBase army) => Remove(_airplanes, army, airplaneCountEvent);

    public void RemoveShip(ArmyBase army) => Remove(_ships, army, shipCountEvent);

    /// <summary>The units in all armies of one branch.</summary>
    public int GetAllLandDevisionCount(ArmyTypeId branch) => CountUnits(branch switch
    {
        ArmyTypeId.Land => LandArmy,
        ArmyTypeId.Plane => Airplanes,
        _ => Ships,
    });

    public int GetAllArmyUnitsCount() => CountUnits(LandArmy) + CountUnits(Airplanes) + CountUnits(Ships);

    /// <summary>The armies of all branches, whatever their size.</summary>
    public int GetArmyAllTypeUnitsCount() => LandArmy.Count + Airplanes.Count + Ships.Count;

    /// <summary>What all units cost in a month, in money.</summary>
    public float GetAllArmyMaintanceSpend()
    {
        var spend = 0f;
        foreach (var unit in AllUnits)
            spend += (_world.StaticData.GetUnitConfigByType(unit.armyUnit)?.armyBaseUnit.monthMaintenance ?? 0) * _country.countryEconomy.Inflation.Value;
        return spend;
    }

    public int GetAllArmyAttackStrength()
    {
        var strength = 0f;
        foreach (var army in AllArmies)
            strength += army.GetArmyAttackStrange();
        return (int)strength;
    }

    /// <summary>Forgets the armies: their game ends.</summary>
    public void Clear()
    {
        _landArmy.Clear();
        _airplanes.Clear();
        _ships.Clear();
    }

    /// <summary>An army that the scene has lost is no army any more.</summary>
    private static List<ArmyBase> Living(List<ArmyBase> armies)
    {
        armies.RemoveAll(army => !army.IsAlive);
        return armies;
    }

    private static int CountUnits(IReadOnlyList<ArmyBase> armies)
    {
        var count = 0;
        foreach (var army in armies)
            count += army.armyBaseUnits.Count;
        return count;
    }

    private static void Add(List<ArmyBase> branch, ArmyBase army, EventList<int> countEvent)
    {
        branch.Add(army);
        countEvent.Raise(branch.Count);
    }

    private static void Remove(List<ArmyBase> branch, ArmyBase army, EventList<int> countEvent)
    {
        branch.Remove(army);
        countEvent.Raise(branch.Count);
    }
}
