using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Shapes;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder;

/// <summary>Makes the provinces from the regions of the world and writes their shapes, names, numbers and owners.</summary>
public static class WorldCutter
{
    public static void Run(IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, Places places)
    {
        var provinces = Islets.LeaveOut(Numbering.Sort(new ProvinceMaker(countries, towns, places).Make(), countries, places));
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
