using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>The finished buildings of a country at one moment. It never changes: ask for a new one.</summary>
public sealed class BuildingsInCountry
{
    private static readonly int _typeCount = Enum.GetValues<BuildingType>().Length;

    public static readonly BuildingsInCountry None = new([]);

    // By the number of the type
    private readonly int[] _counts = new int[_typeCount];
    private readonly List<int>?[] _provinces = new List<int>?[_typeCount];

    public BuildingsInCountry(IReadOnlyList<Province> provinces)
    {
        foreach (var province in provinces)
        {
            foreach (var slot in province.provinceBuildingSlots)
            {
                if (slot.WorkingConfig is { } config)
                    Add(config.buildingType, province.Index);
            }
        }
    }

    /// <summary>The number of buildings of the type, however many of them share a province.</summary>
    public int this[BuildingType buildingType] => _counts[(int)buildingType];

    /// <summary>The number of provinces with at least one building of the type.</summary>
    public int GetBuindingsCountInCountryByType(BuildingType buildingType) => GetProvincesWithBuildingsType(buildingType)?.Count ?? 0;

    /// <summary>The indexes of those provinces, each once; nothing if there are none.</summary>
    public IReadOnlyList<int>? GetProvincesWithBuildingsType(BuildingType buildingType) => _provinces[(int)buildingType];

    /// <summary>Garrison towns serve their own province alone; their number has never mattered to the country.</summary>
    public static bool Counts(BuildingType buildingType) =>
        buildingType is not (BuildingType.NonBuilding or BuildingType.ArmyBase or BuildingType.NuclearEffect);

    private void Add(BuildingType buildingType, int provinceIndex)
    {
        if (!Counts(buildingType))
            return;
        _counts[(int)buildingType]++;
        var provinces = _provinces[(int)buildingType] ??= [];
        // Provinces come one after another, so a second building finds its province last in the list.
        if (provinces.Count == 0 || provinces[^1] != provinceIndex)
            provinces.Add(provinceIndex);
    }
}
