/*
 * Shows and edits one text attribute per country, and saves or loads the attributes of the whole
 * map. A country is chosen from the list or by a click on the map; both set Country, whose change
 * handler fills Resource. Typing alters only Resource: the update button writes it to the country,
 * and saving exports what the map holds. A panel follows the pointer each frame, while lasting
 * markers stand on updated countries.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Workshop.Provinces;

/// <summary>Edits an attribute of countries on the map, and keeps those of all countries in a file.</summary>
public sealed partial class GameLogic2 : Component
{
    private const string ResourceKey = "Resources";
    private const string FileName = "CountriesAttributes";

    /// <summary>
    /// One marker for each country updated so far; later updates and loads change its text instead
    /// of adding another.
    /// </summary>
    private readonly Dictionary<MapCountry, MapNote> _markers = [];
    private WorldMap _map = null!;
    private CountryList _countries = null!;
    private MapNote _infoPanel = null!;

    public GameLogic2()
    {
        UpdateButton = new AnimatedButton(this, UpdateButtonClick);
        SaveButton = new AnimatedButton(this, SaveButtonClick);
        LoadButton = new AnimatedButton(this, LoadButtonClick);
    }

    public AnimatedButton UpdateButton { get; }

    public AnimatedButton SaveButton { get; }

    public AnimatedButton LoadButton { get; }

    public IEnumerable<string> Countries => _countries.Names;

    /// <summary>The chosen entry of <see cref="Countries"/>.</summary>
    [ObservableProperty]
    public partial int Country { get; set; } = -1;

    /// <summary>The attribute of the chosen country, as it is being edited.</summary>
    [ObservableProperty]
    public partial string Resource { get; set; } = "";

    /// <summary>What came of the last work with the file.</summary>
    [ObservableProperty]
    public partial string Message { get; private set; } = "";

    protected override void OnCreated()
    {
        _map = WorldMap.Current!;
        _countries = new CountryList(_map);
        _infoPanel = SceneObject.With<MapNote>();
        // Hidden until ShowToolTip finds a country under the pointer.
        _infoPanel.Owner.SetActive(false);
        // Loading needs the map and the country list, so it comes after both are set.
        LoadButtonClick();
        _map.OnProvinceClick.Add(SelectCountryFromList);
    }

    protected override void OnFrame() => ShowToolTip();

    partial void OnCountryChanged(int value)
    {
        var country = _countries[value];
        // Replaces whatever was typed for the previous country and not yet applied with the update
        // button.
        Resource = ResourceOf(country);
        if (country is not null)
            _map.BlinkCountry(country, Signal.Red, Signal.Yellow, 2, 0.3f);
    }

    private static string ResourceOf(MapCountry? country) => country?.Attributes.GetValueOrDefault(ResourceKey) ?? "";

    /// <summary>
    /// Puts a dollar sign before the attribute: "5" becomes "$5", and a country without the
    /// attribute shows "$" alone.
    /// </summary>
    private static string TextOf(MapCountry country) => $"${ResourceOf(country)}";

    /// <summary>
    /// EntryOf gives -1 for a country that is not in the list, which clears the choice and empties
    /// Resource.
    /// </summary>
    private void SelectCountryFromList(ProvinceClick click) => Country = _countries.EntryOf(_map.Provinces[click.Province].countryIndex);

    private void ShowToolTip()
    {
        // Null when the pointer is off the map or over no province; the panel is then hidden and
        // its old text left alone.
        var country = _map.PointedPlace is { } place && _map.ProvinceAt(place) is { } province ? _map.Countries[province.countryIndex] : null;
        _infoPanel.Owner.SetActive(country is not null);
        if (country is null)
            return;
        _infoPanel.Position = _map.PointedPlace!.Value;
        _infoPanel.Title = country.name;
        _infoPanel.Text = TextOf(country);
    }

    private void UpdateButtonClick()
    {
        // The empty entry and -1 have no country to write to.
        if (_countries[Country] is not { } country)
            return;
        country.Attributes[ResourceKey] = Resource;
        if (!_markers.TryGetValue(country, out var marker))
            marker = _markers[country] = SceneObject.With<MapNote>(setUp: note => note.Position = country.Centroid);
        marker.Text = TextOf(country);
    }

    private void SaveButtonClick() => Message = ToolFile.Try(() =>
    {
        ToolFile.Write(FileName, _map.Export().CountryAttributes);
        return $"Saved in {ToolFile.PathOf(FileName)}";
    });

    private void LoadButtonClick() => Message = ToolFile.Try(() =>
    {
        ToolFile.Read(FileName, _map.ImportCountryAttributes);
        // Country keeps its value during a load, so its change handler does not run and the field
        // must be refreshed here.
        Resource = ResourceOf(_countries[Country]);
        foreach (var (country, marker) in _markers)
            marker.Text = TextOf(country);
        return $"Loaded from {ToolFile.PathOf(FileName)}";
    });
}
