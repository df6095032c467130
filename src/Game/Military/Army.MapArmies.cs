using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The armies of the country on the map.</summary>
public sealed partial class Army
{
    private readonly List<ArmyBase> _landArmy = [];
    private readonly List<ArmyBase> _airplanes = [];
    private readonly List<ArmyBase> _ships = [];
    private readonly List<ArmyBase> _unfinished = [];

    // Worked out when somebody asks, and forgotten when an army changes
    private UnitCounts? _counts;
    private float? _maintenance;
    private float? _attack;

    // Raised with the new number of armies of the branch
    public EventList<int> tankCountEvent { get; } = new();

    public EventList<int> airplaneCountEvent { get; } = new();

    public EventList<int> shipCountEvent { get; } = new();

    public IReadOnlyList<ArmyBase> LandArmy => _landArmy;

    public IReadOnlyList<ArmyBase> Airplanes => _airplanes;

    public IReadOnlyList<ArmyBase> Ships => _ships;

    /// <summary>Air groups and fleets that are still being built. They are of no use yet, but count towards the limit.</summary>
    public IReadOnlyList<ArmyBase> Unfinished => _unfinished;

    internal IEnumerable<ArmyBase> ReadyArmies => LandArmy.Concat(Airplanes).Concat(Ships);

    private IEnumerable<ArmyBase> AllArmies => ReadyArmies.Concat(Unfinished);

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

    public void AddUnfinished(ArmyBase army)
    {
        _unfinished.Add(army);
        ForgetSums();
    }

    /// <summary>The group or fleet has been built, or is lost. False if it was ready before.</summary>
    public bool RemoveUnfinished(ArmyBase army)
    {
        ForgetSums();
        return _unfinished.Remove(army);
    }

    /// <summary>The air groups or fleets of the country, with those that it has ordered.</summary>
    public int CountWithUnfinished(ArmyTypeId branch) =>
        (branch == ArmyTypeId.Plane ? _airplanes : _ships).Count + _unfinished.Count(army => army.armyTypeId == branch);

    /// <summary>The aircraft or ships themselves, with those that it has ordered.</summary>
    public int CountUnitsWithUnfinished(ArmyTypeId branch) =>
        GetAllLandDevisionCount(branch) + _unfinished.Where(army => army.armyTypeId == branch).Sum(army => army.armyBaseUnits.Count);

    /// <summary>The units in all armies of one branch.</summary>
    public int GetAllLandDevisionCount(ArmyTypeId branch) => branch switch
    {
        ArmyTypeId.Land => Counts.LandUnits,
        ArmyTypeId.Plane => Counts.Aircraft,
        _ => Counts.Ships,
    };

    /// <summary>All that the country has to lead, with what is still being built.</summary>
    public int GetAllArmyUnitsCount() => Counts.LandUnits + Counts.Aircraft + Counts.Ships + Counts.Unfinished;

    /// <summary>The units of one model, in whatever army they serve.</summary>
    public int CountUnits(ArmyUnit model) => AllUnits.Count(unit => unit.armyUnit == model);

    /// <summary>The armies of all branches, whatever their size.</summary>
    public int GetArmyAllTypeUnitsCount() => _landArmy.Count + _airplanes.Count + _ships.Count;

    /// <summary>What all units cost in a month, in money.</summary>
    public float GetAllArmyMaintanceSpend()
    {
        _maintenance ??= ReadyArmies.SelectMany(army => army.armyBaseUnits).Sum(unit => _world.StaticData.GetUnitConfigByType(unit.armyUnit)?.armyBaseUnit.monthMaintenance ?? 0);
        return _maintenance.Value * _country.countryEconomy.Inflation.Value;
    }

    public int GetAllArmyAttackStrength() => (int)(_attack ??= ReadyArmies.Sum(army => army.GetArmyAttackStrange()));

    /// <summary>An army has changed: its country's sums are worked out anew when somebody asks.</summary>
    public void ForgetSums() => (_counts, _maintenance, _attack) = (null, null, null);

    /// <summary>Forgets the armies: their game ends.</summary>
    public void Clear()
    {
        _landArmy.Clear();
        _airplanes.Clear();
        _ships.Clear();
        _unfinished.Clear();
    }

    private UnitCounts Counts => _counts ??= new UnitCounts(CountUnits(_landArmy), CountUnits(_airplanes), CountUnits(_ships), CountUnits(_unfinished));

    private static int CountUnits(List<ArmyBase> armies)
    {
        var count = 0;
        foreach (var army in armies)
            count += army.armyBaseUnits.Count;
        return count;
    }

    private void Add(List<ArmyBase> branch, ArmyBase army, EventList<int> countEvent)
    {
        branch.Add(army);
        ForgetSums();
        countEvent.Raise(branch.Count);
    }

    private void Remove(List<ArmyBase> branch, ArmyBase army, EventList<int> countEvent)
    {
        if (!branch.Remove(army))
            return;
        ForgetSums();
        countEvent.Raise(branch.Count);
    }

    private sealed record UnitCounts(int LandUnits, int Aircraft, int Ships, int Unfinished);
}
