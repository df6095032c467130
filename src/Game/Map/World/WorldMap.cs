using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Country;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Map;

/// <summary>
/// The living map of a running game: who owns what. Made anew for each map scene; the shapes of the land are
/// shared and never change. Lists only grow, so an index stays true for ever.
/// </summary>
public sealed partial class WorldMap : Component
{
    private readonly List<MapCountry> _countries = [];
    private readonly List<Province> _provinces = [];

    /// <summary>The map of the present scene; nothing once that scene is gone.</summary>
    public static WorldMap? Current { get; private set; }

    public World Shapes { get; private set; } = null!;

    /// <summary>All countries by their index. Country 0 stands for "none".</summary>
    public IReadOnlyList<MapCountry> Countries => _countries;

    /// <summary>All provinces by their index. Province 0 stands for "none".</summary>
    public IReadOnlyList<Province> Provinces => _provinces;

    public MapCamera Camera { get; } = new();

    public MapPools Pools { get; private set; } = null!;

    /// <summary>The game that is played on this map; nothing until its countries are set up.</summary>
    public GameWorld? Game { get; set; }

    /// <summary>How fast the calendar runs and everything on the map moves.</summary>
    public float TimeSpeed { get; set; } = 1;

    /// <summary>Holds everything that moves on the map; the camera stays free.</summary>
    public bool IsPaused { get; set; }

    /// <summary>
    /// Nothing moves: the player has paused the game, leads a battle on its board, has a question to answer, takes a break or
    /// has minimised the window.
    /// </summary>
    public bool IsStill => !IsActiveAndEnabled || IsPaused || UIPopupController.IsAsking || CASAds.IsOnBreak || Device.IsWindowMinimised;

    /// <summary>Seconds by which moving objects go on in this frame.</summary>
    public float FrameTime => IsStill ? 0 : Clock.FrameTime * TimeSpeed;

    /// <summary>Puts the map into the scene. All land belongs to nobody until a period or a saved game is loaded.</summary>
    public static WorldMap Create(World shapes, IReadOnlyList<CountryEntry> countries) =>
        new SceneObject("WorldMap").AddComponent<WorldMap>(map => map.Build(shapes, countries));

    /// <summary>The country of that index, or nothing.</summary>
    public MapCountry? GetCountry(int index) => index >= 0 && index < _countries.Count ? _countries[index] : null;

    /// <summary>The province of that index, or nothing.</summary>
    public Province? GetProvince(int index) => index >= 0 && index < _provinces.Count ? _provinces[index] : null;

    /// <summary>Where a mission of the campaign places something in a country: at a prescribed place, or anywhere.</summary>
    public Province GetMissionProvince(ICountry country, int prescribed, bool isRandom) =>
        isRandom ? Dice.Rules.Pick(country.provinces) : _provinces[prescribed];

    public Province? ProvinceAt(MapPoint point) => GetProvince(Shapes.ProvinceAt(point));

    /// <summary>Raised when a province has come to another country.</summary>
    public EventList<LandTransfer> OnProvinceTransferred { get; } = new();

    /// <summary>Hands a province to another country, whoever owns it. False if either does not exist.</summary>
    public bool TransferProvince(int provinceIndex, int countryIndex)
    {
        if (provinceIndex <= 0 || GetProvince(provinceIndex) is not { } province || GetCountry(countryIndex) is not { } country)
            return false;
        if (province.countryIndex == countryIndex)
            return true;
        province.EndOrders();
        var former = _countries[province.countryIndex];
        former.Remove(province);
        country.Add(province);
        // Only those next to the province have other neighbours now.
        former.ForgetLand();
        country.ForgetLand();
        foreach (var neighbour in province.neighbours)
            _countries[_provinces[neighbour].countryIndex].ForgetLand();
        MarkChanged();
        province.UpdateProvinceBuildingSlotsStatusAfterConquier();
        OnProvinceTransferred.Raise(new LandTransfer(province, former.Index));
        return true;
    }

    /// <summary>Founds a country without land and returns its index.</summary>
    public int CreateCountry(string name, string continent)
    {
        _countries.Add(new MapCountry(this, _countries.Count, name, continent));
        MarkChanged();
        return _countries.Count - 1;
    }

    /// <summary>
    /// Adds a province that is no part of the world's land, as a dead country needs one to stay on the map's lists.
    /// Returns its index.
    /// </summary>
    public int CreateProvince(string name, int countryIndex, params MapPoint[] outline)
    {
        var shape = new ProvinceShape
        {
            Index = _provinces.Count,
            Name = name,
            Centre = MapBox.Around(outline).Centre,
            InnerRadius = 0,
            SeaPoint = null,
            Parts = [],
        };
        var province = new Province(this, shape);
        _provinces.Add(province);
        _countries[countryIndex].Add(province);
        MarkBordersChanged();
        return province.Index;
    }

    protected override void OnCreated()
    {
        Current = this;
        Pools = new MapPools(Owner);
        OnChangeZoom.Add(SwitchView);
    }

    protected override void OnDestroyed()
    {
        if (Current == this)
            Current = null;
    }

    protected override void OnFrame()
    {
        Camera.Advance(Clock.RealFrameTime);
        ReportClicks();
    }

    internal void MarkBordersChanged()
    {
        foreach (var country in _countries)
            country.ForgetLand();
        MarkChanged();
    }

    private void Build(World shapes, IReadOnlyList<CountryEntry> countries)
    {
        Shapes = shapes;
        foreach (var country in countries)
            CreateCountry(country.Name, country.Continent);
        foreach (var shape in shapes.Provinces)
        {
            var province = new Province(this, shape);
            _provinces.Add(province);
            _countries[0].Add(province);
        }
    }
}

/// <summary>A province that has changed hands, and the country that had it before.</summary>
public readonly record struct LandTransfer(Province Province, int Former);
