using World = Kestrava.Engine.Geography;

namespace Kestrava.Game.Core;

/// <summary>One of the times in which a game can start. What the menu does not show is read at its first use.</summary>
public sealed class Period
{
    private const int PresentYear = 2025;

    private readonly Lazy<World.Period> _world;

    public Period(PeriodType periodType, int year, List<CountryConfig> allCountriesConfigs)
    {
        this.periodType = periodType;
        this.allCountriesConfigs = allCountriesConfigs;
        _world = new Lazy<World.Period>(() => Read(year));
    }

    public PeriodType periodType { get; }

    /// <summary>The countries, each at the place of its index.</summary>
    public IReadOnlyList<CountryConfig> allCountriesConfigs { get; }

    /// <summary>Countries that nobody plays: those without land, those too small, and the empty entry 0.</summary>
    public IReadOnlyList<int> minusCountriesList => _world.Value.NonPlayers;

    /// <summary>Owner, people, product and buildings of each province at the start.</summary>
    public IReadOnlyList<World.PeriodProvince> provincesAttributeDefault => _world.Value.Provinces;

    /// <summary>Terrain, faith and ways of life are told for the present only, and hold for the decades before it too.</summary>
    private static World.Period Read(int year)
    {
        var period = World.Period.Read(year);
        return year == PresentYear ? period : period with
        {
            Provinces =
            [
                .. period.Provinces.Zip(
                    World.Period.Read(PresentYear).Provinces,
                    (then, now) => then with { Terrain = now.Terrain, Religion = now.Religion, Culture = now.Culture }),
            ],
        };
    }
}
