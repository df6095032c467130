using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>
/// Looks whether a saved game can be played, before anything is left for it: its file may be damaged or come from anywhere.
/// </summary>
public sealed partial class SaveCheck
{
    // Five hundred times what a long game reaches.
    private const float LargestAmount = 1e9f;
    private const int LargestNumber = 1_000_000_000;

    // Files from elsewhere count the land's people and product one by one.
    private const float LargestAttribute = 1e18f;
    private const int LongestText = 2_000;
    private const int LongestList = 20_000;
    private const int FastestTime = 100;
    private const int LongestResearch = 100_000;
    private const float SlowestResearch = 10;
    private const int MostArmies = 3_000;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> _fields = [];

    private readonly PlayerProgress _progress;
    private readonly IStaticDataService _data;
    private readonly List<StoredCountry> _countries;
    private readonly List<StoredProvince> _provinces;
    private readonly Dictionary<int, Dictionary<string, string?>?> _attributes;
    private readonly HashSet<int> _technologies;

    private SaveCheck(MapData saved, IStaticDataService data)
    {
        (_progress, _data) = (saved.playerProgress, data);
        _countries = saved.CountryData.ToDeserialized<List<StoredCountry>>() ?? [];
        _provinces = saved.ProvinceData.ToDeserialized<List<StoredProvince>>() ?? [];
        _attributes = saved.ProvinceAttributeData.Length > 0 ? ReadAttributes(saved.ProvinceAttributeData) : [];
        ReadAttributes(saved.CountryAttributeData);
        _technologies = [.. data.TechTreeConfigList.Select(technology => technology.techId)];
    }

    private IEnumerable<CountryData> Countries => _progress.countriesWithAI.Prepend(_progress.playerCountry);

    /// <summary>What is wrong with the game, for the log; nothing if it can be played.</summary>
    public static string? Find(MapData saved, IStaticDataService data)
    {
        try
        {
            return FindOddValue(saved.playerProgress) is { } fault ? $"playerProgress{fault}" : new SaveCheck(saved, data).FindFaults().FirstOrDefault();
        }
        catch (JsonException exception)
        {
            return $"The map cannot be read: {exception.Message}";
        }
    }

    private IEnumerable<string> FindFaults() =>
        FindFaultsOfMap().Concat(FindFaultsOfTime()).Concat(Countries.SelectMany(FindFaultsOfCountry)).Concat(FindFaultsOfLand()).Concat(FindFaultsBetweenCountries());

    private IEnumerable<string> FindFaultsOfMap()
    {
        if (_countries.Count < _data.GetPeriod(_progress.period)!.allCountriesConfigs.Count || _countries.Count > LongestList)
            yield return $"The map has {_countries.Count} countries.";
        if (_provinces.Count < World.Shared.Provinces.Count || _provinces.Count > LongestList)
            yield return $"The map has {_provinces.Count} provinces.";
        if (FindOddValue(_countries) is { } oddCountry)
            yield return $"CountryData{oddCountry}";
        if (FindOddValue(_provinces) is { } oddProvince)
            yield return $"ProvinceData{oddProvince}";
        if (_provinces.Find(province => province.countryIndex < 0 || province.countryIndex >= _countries.Count) is { } lost)
            yield return $"Province {lost.name} belongs to country {lost.countryIndex}.";
        foreach (var (province, attributes) in _attributes)
        {
            foreach (var (key, text) in attributes!)
            {
                if (!IsAttribute(key, text!))
                    yield return $"Province {province}: {key} is {text}.";
            }
        }
    }

    private IEnumerable<string> FindFaultsOfTime()
    {
        var time = _progress.timeData;
        if (time.startMonth is < 1 or > 12 || time.startDay is < 1 or > 31 || time.startYear is < 1 or > 9999)
            yield return $"The date is {time.startDay}.{time.startMonth}.{time.startYear}.";
        if (time._minimumTimeScale is <= 0 or > FastestTime || time._maxTimeScale is <= 0 or > FastestTime)
            yield return $"Time runs at {time._minimumTimeScale} and {time._maxTimeScale}.";
        if ((int)_progress.complicationData >= _data.GameComplicationDatas.Count)
            yield return $"There is no difficulty {_progress.complicationData}.";
    }

    private IEnumerable<string> FindFaultsOfCountry(CountryData country)
    {
        var name = $"Country {country.countryIndex}";
        if (!IsCountry(country))
            yield return $"{name} is no country.";
        foreach (var province in country.countryEconomyData.provincesData)
        {
            if (!IsProvince(province.provinceIndex))
                yield return $"{name} has province {province.provinceIndex}.";
        }
        if (country.countryEconomyData.provincesData is { Count: > 0 } land && land.TrueForAll(province => _provinces[province.provinceIndex].countryIndex != country.countryIndex))
            yield return $"{name} tells of land that belongs to others.";
        var tree = country.techTreeData;
        foreach (var technology in tree.researchedTechIds.Concat(tree.researchingTechs.Select(research => research.techId)))
        {
            if (!IsTechnology(technology))
                yield return $"{name} knows technology {technology}.";
        }
        if (tree.researchTechTimeCoef is < 0 or > SlowestResearch || !tree.researchingTechs.TrueForAll(WillEnd))
            yield return $"{name} will never end its research.";
        foreach (var relation in country.diplomaticData.countryReletionDatas)
        {
            if (!IsKnown(relation.countryConfigIndex))
                yield return $"{name} has relations with country {relation.countryConfigIndex}.";
        }
        foreach (var army in ArmiesOf(country))
        {
            if (!IsOnMap(army.mapPosition))
                yield return $"{name} has an army at {army.mapPosition.X}, {army.mapPosition.Y}.";
            if (!IsOnMap(army.goal))
                yield return $"{name} has an army on the way to {army.goal.X}, {army.goal.Y}.";
        }
    }

    private IEnumerable<string> FindFaultsOfLand()
    {
        // Behind the land of the map lie the remnants of countries that are gone.
        var owners = _provinces.Take(World.Shared.Provinces.Count).Select(province => province.countryIndex).ToHashSet();
        if (!owners.Contains(_progress.playerCountry.countryIndex))
            yield return "The player has no land.";
        owners.ExceptWith(_data.GetPeriod(_progress.period)!.minusCountriesList);
        owners.ExceptWith(Countries.Select(country => country.countryIndex));
        if (owners.Count > 0)
            yield return $"Nobody leads country {owners.First()}, which has land.";
    }

    private IEnumerable<string> FindFaultsBetweenCountries()
    {
        var armies = Countries.Sum(country => country.armyData.tanks.Count + country.armyData.airplanes.Count + country.armyData.ships.Count);
        if (armies > MostArmies)
            yield return $"There are {armies} armies.";
        foreach (var occupation in _progress.occupationData.occupationAllProvincesData)
        {
            if (!IsSound(occupation))
                yield return $"Country {occupation.occupatedCountryIndex} occupies province {occupation.provinceIndex}.";
        }
        foreach (var organisation in _progress.organizationData.organizations ?? [])
        {
            if (!IsKnown(organisation.leaderCountryIndex) || organisation.members?.Exists(member => !IsKnown(member.countryIndex)) == true)
                yield return $"Organisation {organisation.id} has an unknown member.";
        }
        foreach (var ultimatum in _progress.diplomacyUltimatumSaveData.activeUltimatums)
        {
            if (!IsSound(ultimatum))
                yield return $"Ultimatum {ultimatum.id} asks for what is not there.";
        }
    }

    private bool IsCountry(CountryData country)
    {
        var isPlayer = country == _progress.playerCountry;
        var isRebel = !isPlayer && country.countryConfig.isRebel;
        // Computer countries can do without a record of who they are.
        var isNamed = isPlayer || country.countryConfig.CountryIndex != 0;
        return IsKnown(country.countryIndex)
            && country.countryIndex < 0 == isRebel
            && (!isNamed || country.countryConfig.CountryIndex == country.countryIndex);
    }

    private bool IsSound(OccupationProvinceData occupation) => IsProvince(occupation.provinceIndex) && IsKnown(occupation.occupatedCountryIndex);

    private bool IsSound(UltimatumData ultimatum) =>
        IsKnown(ultimatum.issuerCountryIndex)
        && IsKnown(ultimatum.targetCountryIndex)
        && IsKnown(ultimatum.thirdCountryIndex)
        && ultimatum.demandedProvinceIndexes.TrueForAll(IsProvince)
        && (ultimatum.demandedGovernmentType == -1 || Enum.IsDefined((GovernmentType)ultimatum.demandedGovernmentType))
        && Enum.IsDefined((MinistryType)ultimatum.demandedLeaderMinistryType);

    /// <summary>Rebels, which are told by numbers below 0, are known too.</summary>
    private bool IsKnown(int country) => country != 0 && country < _countries.Count;

    private bool IsProvince(int province) => province > 0 && province < _provinces.Count;

    private bool IsTechnology(int technology) => _technologies.Contains(technology);

    private static bool WillEnd(ResearchingTechData research) => research.day >= 0 && research.days <= LongestResearch;

    private static IEnumerable<ArmySaveData> ArmiesOf(CountryData country) =>
        WithTroops(country.armyData.tanks.Concat(country.armyData.airplanes).Concat(country.armyData.ships));

    private static IEnumerable<ArmySaveData> WithTroops(IEnumerable<ArmySaveData> armies) =>
        armies.SelectMany(army => WithTroops(army.troopsAboard).Prepend(army));

    private static bool IsOnMap(Vector2Data place) => Math.Abs(place.X) <= 0.5f && Math.Abs(place.Y) <= 0.5f;

    private static Dictionary<int, Dictionary<string, string?>?> ReadAttributes(string text)
    {
        var all = JsonSerializer.Deserialize<Dictionary<int, Dictionary<string, string?>?>>(text) ?? throw new JsonException("Attributes are missing.");
        return all.Values.All(attributes => attributes?.Values.All(value => value is not null) == true) ? all : throw new JsonException("An attribute is missing.");
    }

    private static bool IsAttribute(string key, string text) => key switch
    {
        "Population" or "GDP" => float.TryParse(text, CultureInfo.InvariantCulture, out var amount) && Math.Abs(amount) <= LargestAttribute,
        "Terrain" => IsKind<TerrainType>(text),
        "Religion" => IsKind<ReligionType>(text),
        "Culture" => IsKind<CultureType>(text),
        _ => true,
    };

    private static bool IsKind<T>(string text) where T : struct, Enum => Enum.TryParse<T>(text, out var kind) && Enum.IsDefined(kind);

    /// <summary>Where in a record there is something that no game has written: a gap in a list, a number beyond all bounds, an unknown kind.</summary>
    private static string? FindOddValue(object value) => value switch
    {
        // Files hold 0 in place of what is no number.
        float number => !float.IsFinite(number) || Math.Abs(number) <= LargestAmount ? null : $" is {number}",
        int number => Math.Abs((long)number) <= LargestNumber ? null : $" is {number}",
        Enum kind => Enum.IsDefined(kind.GetType(), kind) ? null : $" is {kind}",
        string text => text.Length <= LongestText ? null : $" has {text.Length} letters",
        IList list => FindOddEntry(list),
        _ => FindOddField(value),
    };

    private static string? FindOddEntry(IList list)
    {
        if (list.Count > LongestList)
            return $" has {list.Count} entries";
        for (var i = 0; i < list.Count; i++)
        {
            if ((list[i] is { } entry ? FindOddValue(entry) : " is missing") is { } fault)
                return $"[{i}]{fault}";
        }
        return null;
    }

    private static string? FindOddField(object record)
    {
        foreach (var field in _fields.GetOrAdd(record.GetType(), FindFields))
        {
            if (field.GetValue(record) is { } value && FindOddValue(value) is { } fault)
                return $".{field.Name}{fault}";
        }
        return null;
    }

    /// <summary>Of the simple values those that can be out of bounds.</summary>
    private static FieldInfo[] FindFields(Type type) =>
    [
        .. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => !field.FieldType.IsPrimitive || field.FieldType == typeof(float) || field.FieldType == typeof(int)),
    ];
}
