using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tools;

/// <summary>Checks the shapes of the world and counts what they and the periods hold.</summary>
public sealed class MapCheck
{
    public static readonly IReadOnlyList<int> Years = [2025, 1990, 1960];

    private const int CountryCount = 225;

    /// <summary>Searches stop at 4,096 provinces, and play adds some.</summary>
    private const int MostProvinces = 3850;

    /// <summary>The classes of countries by the number of provinces from which they begin.</summary>
    private static readonly (int From, string Name)[] _classes =
        [(1, "of one province"), (2, "small"), (11, "middle"), (31, "regional powers"), (101, "great powers")];

    /// <summary>Its only border runs through small islands far out in the Arctic, to which no bridge leads.</summary>
    private const int EllesmereIsland = 573;

    /// <summary>Borders on which the tutorial counts: from its first armies to the rebels, and from its second army to the opponent.</summary>
    private static readonly (int, int)[] _neededBorders = [(LessonPlaces.Capital, LessonPlaces.Rising), (LessonPlaces.Border, LessonPlaces.Target)];

    private readonly World _world;
    private readonly IReadOnlyList<CountryEntry> _countries = CountryEntry.ReadAll();

    private MapCheck(World world) => _world = world;

    public IReadOnlyList<FixedPlace> FixedProvinces { get; private set; } = [];

    public DataReport Report { get; } = new();

    public static MapCheck Run(World world)
    {
        var check = new MapCheck(world);
        check.CheckShapes();
        foreach (var year in Years)
            check.CheckPeriod(year);
        check.CheckFixedPlaces();
        return check;
    }

    private void CheckShapes()
    {
        var provinces = _world.Provinces.Skip(1).ToArray();
        Report.Count("provinces", provinces.Length);
        Report.Count("of them without a neighbour over land", provinces.Count(province => province.Neighbours.Count == 0));
        Report.Count("of them with a port", provinces.Count(province => province.CanHavePort));
        Report.Require(provinces.Length <= MostProvinces, $"There are more than {MostProvinces} provinces.");
        Report.Require(_countries.Count == CountryCount, $"There are {_countries.Count} countries instead of {CountryCount}.");
        Report.Require(_world.Provinces[0].Parts.Count == 0, "Province 0 must be empty.");
        foreach (var channel in _world.Sea.Channels)
            CheckChannel(channel);
        Report.Count("straits that armies cross", _world.Crossings.Count);
        foreach (var crossing in _world.Crossings)
            CheckCrossing(crossing);
        foreach (var province in provinces)
        {
            Report.Require(province.Parts.Count > 0, $"{province} has no land.");
            Report.Require(_world.ProvinceAt(province.Centre) == province.Index && _world.IsLand(province.Centre), $"{province} has its centre outside its land.");
            Report.Require(province.SeaPoint is not { } sea || _world.IsSea(sea), $"{province} has its port's ships on land.");
            Report.Require(province.Neighbours.Count == 0 || province.Index == EllesmereIsland || CanLeave(province), $"{province} has neighbours over land, but no way leads from its centre to any of them.");
            foreach (var other in province.Neighbours)
                Report.Require(_world.Provinces[other].Neighbours.Contains(province.Index), $"{province} has the neighbour {_world.Provinces[other]}, but not the other way round.");
        }
    }

    private bool CanLeave(ProvinceShape province) => _world.FindAllOnFoot(province.Centre, index => index == province.Index).Count > 1;

    /// <summary>Ships must take a strait or canal; a way round it means that one of its ends lies on land.</summary>
    private void CheckChannel(MapPoint[] line)
    {
        var km = new Route(line, []).LengthKm;
        var sailed = _world.FindSeaRoute(line[0], line[^1])?.LengthKm;
        Report.Require(sailed <= km * 1.1f, $"The strait or canal from {line[0].Longitude:0.0}, {line[0].Latitude:0.0} is closed: ships sail {sailed:0} km instead of {km:0}.");
    }

    /// <summary>Armies must cross there both ways, and by the straight line.</summary>
    private void CheckCrossing(Crossing crossing)
    {
        var km = crossing.From.KmTo(crossing.To);
        var (there, back) = (_world.FindLandRoute(crossing.From, crossing.To)?.LengthKm, _world.FindLandRoute(crossing.To, crossing.From)?.LengthKm);
        Report.Require(there <= km * 1.01f + 0.1f && back <= km * 1.01f + 0.1f, $"{crossing.Name} cannot be crossed: {there:0.0} and {back:0.0} km instead of {km:0.0}.");
    }

    private void CheckPeriod(int year)
    {
        var period = Period.Read(year);
        var sizes = period.Provinces.Skip(1).CountBy(province => province.Owner).ToDictionary();
        Report.Count($"countries with land in {year}", sizes.Count);
        for (var i = 0; i < _classes.Length; i++)
        {
            var end = i + 1 < _classes.Length ? _classes[i + 1].From : int.MaxValue;
            Report.Count($"of them {_classes[i].Name}", sizes.Values.Count(size => size >= _classes[i].From && size < end));
        }
        foreach (var country in _countries.Where(country => !sizes.ContainsKey(country.Index)))
            Report.Require(period.NonPlayers.Contains(country.Index), $"{year}: {country.Name} ({country.Index}) has no land, but a computer would play it.");
        var namesakes = period.Provinces
            .Zip(_world.Provinces, (start, shape) => (start.Owner, Name: start.Name ?? shape.Name))
            .CountBy(province => province)
            .Where(count => count.Value > 1);
        foreach (var ((owner, name), count) in namesakes)
            Report.Require(false, $"{year}: {_countries[owner].Name} has {count} provinces named {name}.");
    }

    private void CheckFixedPlaces()
    {
        foreach (var country in FixedPlace.ReadAll("Countries"))
            Report.Require(_countries[country.Index].Name == country.Name, $"Country {country.Index} is {_countries[country.Index].Name} instead of {country.Name}.");

        FixedProvinces = FixedPlace.ReadAll("Provinces");
        foreach (var province in FixedProvinces)
            Report.Require(_world.Provinces[province.Index].Name == province.Name, $"Province {_world.Provinces[province.Index]} is not {province.Name}.");
        foreach (var (one, other) in _neededBorders)
            Report.Require(_world.Provinces[one].Neighbours.Contains(other), $"{_world.Provinces[one]} and {_world.Provinces[other]} have no common border.");
    }
}
