using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Shapes;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder;

/// <summary>Makes the provinces from the regions of the world and writes their shapes, names, numbers and owners.</summary>
public static class WorldCutter
{
    /// <param name="countries">All countries of the game.</param>
    /// <param name="towns">All towns of the world.</param>
    /// <param name="places">What the game knows by number.</param>
    /// <param name="joins">What was joined on the map. Each list starts from the provinces that the one before it has left.</param>
    /// <exception cref="JoinException">Something of that cannot be joined; nothing has been written then.</exception>
    public static void Run(IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, Places places, IEnumerable<IReadOnlyList<LandJoin>> joins)
    {
        var made = joins.Aggregate(new ProvinceMaker(countries, towns, places).Make(), (provinces, list) => Joiner.Join(provinces, list, places));
        var provinces = Islets.LeaveOut(Numbering.Sort(made, countries, places));
        Stages.Report($"{provinces.Count} provinces cut out");

        var census = new Census(countries, towns, [.. provinces.Select(province => province.Land)], [.. provinces.Select(province => province.Owners.In2025)]);
        var names = new Naming(provinces, census.Towns, countries).Choose(places);
        WorldFile.Write(Path.Combine(SourceFolder.World, WorldFile.FileName), WorldMaker.Make(provinces, names, Lakes.ReadAll()));
        Stages.Report("shapes written");

        var numbers = countries.ToDictionary(country => country.Code, country => country.Index);
        foreach (var year in Country.Years)
        {
            var owners = provinces.Select(province => numbers[province.Owners.In(year)]).Prepend(0);
            new Period { NonPlayers = [], Provinces = [.. owners.Select(Bare)] }.Write(SourceFolder.PeriodOf(year));
        }
    }

    private static PeriodProvince Bare(int owner) => new() { Owner = owner, Motherland = owner, Population = 0, GDP = 0 };
}
