using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>
/// Keeps the arsenal of a computer country roughly in step with the player's: once a year, when the player has come
/// clearly further than at the start of the game, the country may build some newer units too.
/// </summary>
public sealed class AITechBalancer
{
    private const float SkipTwoPeriods = 2;

    private static readonly ArmyUnitType[] _comparedTypes = [.. Enum.GetValues<ArmyUnitType>().Where(type => type != ArmyUnitType.Rebel)];

    private readonly IStaticDataService _staticDataService;
    private readonly ICountry _country;
    private readonly ICountry _player;
    private readonly TechBalanceConfig _config;
    private readonly float _initialPlayerScore;

    public AITechBalancer(ICountry country, GameWorld world)
    {
        _staticDataService = world.StaticData;
        _country = country;
        _player = world.Player;
        _config = world.GameData.GameComplicationData.techBalanceConfig;
        _initialPlayerScore = GetScore(_player.army);
    }

    public void NewYearUpdateBalance()
    {
        var progress = _initialPlayerScore > 0 ? GetScore(_player.army) / _initialPlayerScore : 1;
        if (progress >= _config.maxTechGapMultiplier && _comparedTypes.Any(IsBehind))
            Upgrade(progress);
    }

    /// <summary>Units count for more, the newer they are.</summary>
    private static float GetScore(Army army) => GetAvailableUnits(army).Sum(unit => (int)unit.unitPeriod + 1);

    private static IEnumerable<ArmyStaticData> GetAvailableUnits(Army army) =>
        army.landArmyAvailableUnit.Concat(army.aviationAvailableUnit).Concat(army.fleetAvailableUnit);

    /// <summary>How many units of a type a country can build, and from which period they are on average.</summary>
    private static (int Count, int Period) GetState(ICountry country, ArmyUnitType type)
    {
        var count = 0;
        var periods = 0f;
        foreach (var unit in GetAvailableUnits(country.army))
        {
            if (unit.armyUnitType != type)
                continue;
            count++;
            periods += (int)unit.unitPeriod;
        }
        return (count, count > 0 ? (int)MathF.Round(periods / count) : 0);
    }

    private bool IsBehind(ArmyUnitType type)
    {
        var own = GetState(_country, type);
        return own.Count < _config.minUnitsPerCategory || GetState(_player, type).Period > own.Period + 1;
    }

    private void Upgrade(float progress)
    {
        var skippedPeriods = (progress - 1) * _config.catchUpSpeed >= SkipTwoPeriods ? 2 : 1;
        foreach (var type in _comparedTypes)
        {
            if (GetArsenal(type) is not { } arsenal)
                continue;
            var own = GetState(_country, type);
            var oldestPeriod = Math.Clamp(
                Math.Max(own.Period + skippedPeriods, GetState(_player, type).Period - 1), 0, (int)UnitPeriod.Period1985_2025);
            var count = own.Count < _config.minUnitsPerCategory
                ? _config.minUnitsPerCategory - own.Count
                : Dice.Rules.Range(0, _config.maxUnitsToAdd + 1);
            AddUnits(arsenal, FindCandidates(type, oldestPeriod, arsenal), count);
        }
    }

    /// <summary>The units of the branch that a type belongs to; infantry and missiles are in none.</summary>
    private List<ArmyStaticData>? GetArsenal(ArmyUnitType type) => type switch
    {
        <= ArmyUnitType.AA => _country.army.landArmyAvailableUnit,
        <= ArmyUnitType.Drone => _country.army.aviationAvailableUnit,
        <= ArmyUnitType.Carrier => _country.army.fleetAvailableUnit,
        _ => null,
    };

    private List<ArmyStaticData> FindCandidates(ArmyUnitType type, int oldestPeriod, List<ArmyStaticData> arsenal) =>
    [
        .. _staticDataService.AllStaticArmyDictionary.Values.Where(unit =>
            unit.armyUnitType == type
            && (int)unit.unitPeriod >= oldestPeriod
            && unit.doctrine == _country.countryConfig.doctrine
            && !arsenal.Contains(unit)),
    ];

    private static void AddUnits(List<ArmyStaticData> arsenal, List<ArmyStaticData> candidates, int count)
    {
        for (; count > 0 && candidates.Count > 0; count--)
        {
            var unit = Dice.Rules.Pick(candidates);
            arsenal.Add(unit);
            candidates.Remove(unit);
        }
    }
}
