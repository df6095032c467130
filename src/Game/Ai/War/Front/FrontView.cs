using System.Runtime.InteropServices;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>
/// What a country sees of its wars each time it acts: where armies stand, which of its own are free, and where its land and
/// that of its allies meets the enemy's. Whatever takes work is worked out when first asked for.
/// </summary>
internal sealed class FrontView(CountryAI country, GameWorld world)
{
    private readonly HashSet<ArmyBase> _reserved = [];
    private readonly List<ArmyBase> _ready = [];
    private readonly Dictionary<int, List<ArmyBase>> _own = [];
    private readonly Dictionary<int, Dictionary<int, List<ArmyBase>>> _enemies = [];
    private readonly HashSet<int> _friends = [];
    private readonly Dictionary<int, List<Province>> _frontiers = [];
    private readonly Dictionary<int, float> _distances = [];

    public IReadOnlyList<int> Enemies => country.diplomaticReletions.GetWarList();

    /// <summary>The land armies that could set out at the beginning of the update, ordered since or not.</summary>
    public IReadOnlyList<ArmyBase> Ready => _ready;

    public void Look()
    {
        _reserved.Clear();
        _ready.Clear();
        _own.Clear();
        _enemies.Clear();
        _friends.Clear();
        _friends.UnionWith(country.diplomaticReletions.Allies.OfType<CountryAI>().Select(ally => ally.CountryIndex).Prepend(country.CountryIndex));
        _frontiers.Clear();
        _distances.Clear();
        foreach (var army in country.army.LandArmy)
        {
            if (army.IsAboard)
                continue;
            if (army.Province is { } province)
                Add(_own, province.Index, army);
            if (IsReady(army))
                _ready.Add(army);
        }
    }

    /// <summary>The army has its orders for this update.</summary>
    public void Reserve(ArmyBase army) => _reserved.Add(army);

    public bool IsReserved(ArmyBase army) => _reserved.Contains(army);

    /// <summary>Healthy, idle and without orders.</summary>
    public bool IsReady(ArmyBase army) => army.armyState == ArmyState.Idle && IsHealthy(army) && !IsReserved(army);

    public static bool IsHealthy(ArmyBase army) => army.GetArmyUnitHpMedium() > CountryAI.minArmyHP;

    /// <summary>The building for which a province is fought: a factory before all, as without it no soldiers are equipped.</summary>
    public static BuildingType? GetIndustry(Province province) =>
        province.IsHasTypeBuilding(BuildingType.MilitaryFactory) ? BuildingType.MilitaryFactory
        : province.IsHasTypeBuilding(BuildingType.Airport) ? BuildingType.Airport
        : province.IsHasTypeBuilding(BuildingType.Shipyard) ? BuildingType.Shipyard
        : null;

    /// <summary>Those that are ready still, the nearest to a province first.</summary>
    public List<ArmyBase> GetReadyFor(Province province) => [.. _ready.Where(IsReady).OrderBy(army => army.Position.PlaneDistanceSquared(province.Centre))];

    public IReadOnlyList<ArmyBase> GetOwnIn(int province) => _own.GetValueOrDefault(province) ?? [];

    public IReadOnlyList<ArmyBase> GetEnemiesIn(int enemy, int province) => GetArmiesOf(enemy).GetValueOrDefault(province) ?? [];

    /// <summary>The provinces in which an enemy has armies.</summary>
    public Dictionary<int, List<ArmyBase>> GetArmiesOf(int enemy)
    {
        if (_enemies.TryGetValue(enemy, out var armies))
            return armies;
        _enemies[enemy] = armies = [];
        foreach (var army in world.Countries.GetCountry(enemy)?.army.LandArmy ?? [])
        {
            if (!army.IsAboard && army.Province is { } province)
                Add(armies, province.Index, army);
        }
        return armies;
    }

    /// <summary>Near is near 1. No other reason weighs so little, so this only decides between equals.</summary>
    public float GetNearness01(Province province)
    {
        if (_ready.Count == 0)
            return 0;
        ref var distance = ref CollectionsMarshal.GetValueRefOrAddDefault(_distances, province.Index, out var isKnown);
        if (!isKnown)
            distance = _ready.Min(army => army.Position.PlaneDistance(province.Centre));
        return Math.Clamp(1 - distance / 20, 0, 1);
    }

    /// <summary>Enough soldiers are on their way there or busy there. More would march for nothing.</summary>
    public bool IsBeingTaken(Province province)
    {
        var coming = country.GetArmiesAfter(province).Sum(army => BattlePlanner.CalculateArmyCombatPower(army, province, isDefender: false));
        return coming > 0 && coming >= LocalBattle.Margin
            * GetEnemiesIn(province.HolderIndex, province.Index).Sum(army => BattlePlanner.CalculateArmyCombatPower(army, province, isDefender: true));
    }

    /// <summary>The army can walk to land of the country that others hold.</summary>
    public bool IsLostLandInReach(ArmyBase army) =>
        army.FindNearest(province => province.countryIndex == country.CountryIndex && province.ProvinceOccupation.isOccupied, keepsOffNeutralLand: true) is not null;

    /// <summary>The country or an ally holds the province, so that an attack can begin there.</summary>
    public bool IsStaging(int province) => _friends.Contains(world.Map.Provinces[province].HolderIndex);

    /// <summary>The enemy's provinces next to them, the nearest first.</summary>
    public IReadOnlyList<Province> GetFrontier(int enemy)
    {
        if (_frontiers.TryGetValue(enemy, out var frontier))
            return frontier;
        return _frontiers[enemy] =
        [
            .. (world.Map.GetCountry(enemy)?.provinces ?? [])
                .Where(province => !province.ProvinceOccupation.isOccupied && province.neighbours.Any(IsStaging))
                .OrderByDescending(GetNearness01),
        ];
    }

    private static void Add(Dictionary<int, List<ArmyBase>> armies, int province, ArmyBase army)
    {
        ref var there = ref CollectionsMarshal.GetValueRefOrAddDefault(armies, province, out _);
        (there ??= []).Add(army);
    }
}
