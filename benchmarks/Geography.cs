/*
 * Times questions to the world map: routes over land and sea, and the province at a point. The
 * setup prepares fixed sets of random points once, so the benchmarks spend their time on the
 * answers and not on choosing. Each benchmark goes through one set and returns a total, which
 * keeps the calls from being optimised away. A second class times the reading of the world file.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kestrava.Engine.Geography;

namespace Kestrava.Benchmarks;

/// <summary>
/// What the rules ask of the map in bursts: the figures are for one answer.
/// </summary>
[ShortRunJob]
public class Geography
{
    /// <summary>
    /// Both the size of each set and the divisor for the reported time, so the two must stay equal
    /// for the figure to mean one answer.
    /// </summary>
    private const int Calls = 100;

    private World _world = null!;
    private (MapPoint From, MapPoint To)[] _europe = [];
    private (MapPoint From, MapPoint To)[] _apart = [];
    private (MapPoint From, MapPoint To)[] _home = [];
    /// <summary>
    /// The owner of each province, looked up by province index, so the period's list has to be in
    /// that order.
    /// </summary>
    private int[] _owners = [];
    private (MapPoint From, MapPoint To)[] _oceans = [];
    private MapPoint[] _points = [];

    [GlobalSetup]
    public void Load()
    {
        _world = WorldFile.Read();
        // The fixed seed gives the same pairs in each run. A pick added or moved shifts the ones
        // after it and makes old figures hard to compare.
        var random = new Kestrava.Engine.RandomSource(1);
        var provinces = _world.Provinces.Skip(1).ToArray();
        var europe = provinces.Where(province => province.Centre is { Longitude: > -10 and < 60, Latitude: > 36 and < 70 }).ToArray();
        var america = provinces.Where(province => province.Centre.Longitude < -35).ToArray();
        // The filter comes first because SeaPoint can be null and its value is taken without a
        // check.
        var ports = provinces.Where(province => province.CanHavePort).Select(province => province.SeaPoint!.Value).ToArray();
        (MapPoint, MapPoint)[] Pairs(ProvinceShape[] from, ProvinceShape[] to) =>
            [.. Enumerable.Range(0, Calls).Select(_ => (random.Pick(from).Centre, random.Pick(to).Centre))];
        _europe = Pairs(europe, europe);
        _apart = Pairs(europe, america);
        _owners = [.. Period.Read(2025).Provinces.Select(province => province.Owner)];
        // Grouping reads _owners, which must be filled by then. Countries with a single province
        // are dropped, since both ends of a route would be the same place.
        var countries = provinces.GroupBy(province => _owners[province.Index]).Where(country => country.Count() > 1).Select(country => country.ToArray()).ToArray();
        // The country is drawn first and both ends from it, so a pair never crosses between
        // owners; the same province can still be drawn twice.
        _home = [.. Enumerable.Range(0, Calls).Select(_ => random.Pick(countries)).Select(country => (random.Pick(country).Centre, random.Pick(country).Centre))];
        _oceans = [.. Enumerable.Range(0, Calls).Select(_ => (random.Pick(ports), random.Pick(ports)))];
        _points = [.. Enumerable.Range(0, Calls).Select(_ => new MapPoint(random.Range(-0.5f, 0.5f), random.Range(-0.3f, 0.4f)))];
    }

    [Benchmark(OperationsPerInvoke = Calls)]
    public int LandRouteInEurope() => _europe.Count(pair => _world.FindLandRoute(pair.From, pair.To) is not null);

    [Benchmark(OperationsPerInvoke = Calls)]
    public int LandRouteThatStaysAtHome() => _home.Count(pair =>
    {
        // The owner at the start decides which provinces the route may enter. This lookup is part
        // of the measured time.
        var home = _owners[_world.ProvinceAt(pair.From)];
        return _world.FindLandRoute(pair.From, pair.To, province => _owners[province] == home) is not null;
    });

    [Benchmark(OperationsPerInvoke = Calls)]
    public int LandRouteThatDoesNotExist() => _apart.Count(pair => _world.FindLandRoute(pair.From, pair.To) is not null);

    [Benchmark(OperationsPerInvoke = Calls)]
    public int SeaRouteBetweenPorts() => _oceans.Count(pair => _world.FindSeaRoute(pair.From, pair.To) is not null);

    [Benchmark(OperationsPerInvoke = Calls)]
    public int ProvinceAtPoint() => _points.Sum(_world.ProvinceAt);
}

/// <summary>The world is read once in a run, so only a cold start counts. It must stay under 300 ms.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 10, warmupCount: 0, iterationCount: 1)]
public class WorldLoading
{
    /// <summary>
    /// Each of the ten launches is a new process that makes one call without warm-up, so the time
    /// includes compiling the code.
    /// </summary>
    [Benchmark]
    public object Load() => WorldFile.Read();
}
