using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Map;

/// <summary>A country as the map knows it: its name and its land. Who leads it is told elsewhere.</summary>
public sealed class MapCountry
{
    private readonly WorldMap _map;
    private readonly List<Province> _provinces = [];
    private string _name;
    private string _customLabel = "";
    private List<int>? _neighbours;
    private Land? _land;
    private BuildingsInCountry? _buildings;

    internal MapCountry(WorldMap map, int index, string name, string continent)
    {
        _map = map;
        _name = name;
        Index = index;
        Continent = continent;
    }

    /// <summary>The position in <see cref="WorldMap.Countries"/>, for ever.</summary>
    public int Index { get; }

    public string name
    {
        get => _name;
        set
        {
            _name = value;
            _map.MarkChanged();
        }
    }

    /// <summary>What the player has named the country on the map; empty for its usual name.</summary>
    public string customLabel
    {
        get => _customLabel;
        set
        {
            _customLabel = value;
            _map.MarkChanged();
        }
    }

    /// <summary>Its name as the player reads it.</summary>
    public string Label => _customLabel.Length > 0 ? _customLabel : CountryNaming.Translate(_name);

    /// <summary>The same inside a sentence.</summary>
    public string LabelInSentence => _customLabel.Length > 0 ? _customLabel : CountryNaming.TranslateInSentence(_name);

    public string Continent { get; internal set; }

    /// <summary>Its land in the order in which it was gained.</summary>
    public IReadOnlyList<Province> provinces => _provinces;

    /// <summary>Nobody plays it until the player has to do with it.</summary>
    public bool IsSmallCountry { get; set; }

    /// <summary>Values stored by name, such as "Money"; they travel with a saved game.</summary>
    public Dictionary<string, string> Attributes { get; } = [];

    /// <summary>The countries with a common border, in the order met along the provinces. Follows every change of owner.</summary>
    public IReadOnlyList<int> neighbours => _neighbours ??= FindNeighbours();

    /// <summary>The middle of the homeland; the camera flies there.</summary>
    public MapPoint Centroid => CurrentLand.Centroid;

    /// <summary>The box around the homeland, as far as it lies at one end of the map.</summary>
    public MapBox MainlandBox => CurrentLand.Box;

    /// <summary>Where most people live on land that is the country's own by birth, with all that its armies reach from there on foot without leaving it.</summary>
    public IReadOnlyList<Province> Homeland => CurrentLand.Homeland;

    /// <summary>The finished buildings on its land; counted anew only after a change.</summary>
    public BuildingsInCountry Buildings => _buildings ??= new BuildingsInCountry(_provinces);

    internal Rgba32 Colour { get; set; } = new(0x8A, 0x93, 0x9A);

    private Land CurrentLand => _land ??= Survey();

    public override string ToString() => $"{Index} {_name}";

    /// <summary>Whether the player or the rules know it by a name. One that he has replaced is free again.</summary>
    public bool IsCalled(string text) => text == Label || (_customLabel.Length == 0 && text == _name);

    internal void Add(Province province)
    {
        _provinces.Add(province);
        province.countryIndex = Index;
    }

    internal void Remove(Province province) => _provinces.Remove(province);

    internal void SetProvinces(IEnumerable<Province> provinces)
    {
        _provinces.Clear();
        foreach (var province in provinces)
            Add(province);
    }

    internal void ForgetLand()
    {
        _neighbours = null;
        _land = null;
        _buildings = null;
    }

    internal void ForgetBuildings() => _buildings = null;

    private List<int> FindNeighbours()
    {
        var neighbours = new List<int>();
        foreach (var neighbour in _provinces.SelectMany(province => province.neighbours))
        {
            var owner = _map.Provinces[neighbour].countryIndex;
            if (owner > 0 && owner != Index && !neighbours.Contains(owner))
                neighbours.Add(owner);
        }
        return neighbours;
    }

    /// <summary>Takes its time, so it waits until somebody asks for the homeland.</summary>
    private Land Survey()
    {
        var homeland = FindHomeland();
        if (homeland.Count == 0)
            return new Land(homeland, MapPoint.None, MapBox.Empty);
        // What goes on beyond the date line lies at the other end of the map, and would stretch the view around the world.
        var middle = FindMiddle(homeland);
        var inView = homeland.Where(province => !Route.PassesMapEdge(province.Centre, middle)).ToList();
        return new Land(homeland, FindMiddle(inView), Province.BoxAround(inView));
    }

    private static MapPoint FindMiddle(List<Province> land)
    {
        var area = land.Sum(province => province.Shape.AreaKm2);
        return new MapPoint(
            land.Sum(province => province.Centre.X * province.Shape.AreaKm2) / area,
            land.Sum(province => province.Centre.Y * province.Shape.AreaKm2) / area);
    }

    /// <summary>A colony may have more people than the country that holds it, and an empty island be larger than the peopled one.</summary>
    private List<Province> FindHomeland() =>
        FindPieces().MaxBy(piece => (CountPeople(piece.Where(province => province.motherLandCountryIndex == Index)), CountPeople(piece))) ?? [];

    private static double CountPeople(IEnumerable<Province> land) => land.Sum(province => (double)province.Population.Value);

    /// <summary>Its land in pieces that its armies leave only by ship, or with the leave of others.</summary>
    private IEnumerable<List<Province>> FindPieces()
    {
        var left = new HashSet<Province>(_provinces.Where(province => province.Shape.AreaKm2 > 0));
        foreach (var seed in _provinces)
        {
            if (!left.Remove(seed))
                continue;
            var reached = _map.Shapes.FindAllOnFoot(seed.Centre, province => _map.Provinces[province].countryIndex == Index);
            yield return [seed, .. reached.Select(province => _map.Provinces[province]).Where(left.Remove)];
        }
    }

    private sealed record Land(IReadOnlyList<Province> Homeland, MapPoint Centroid, MapBox Box);
}
