/*
 * Lets the user choose a country and then one of its provinces, blinks each choice on the map, and
 * flies to the province on request. Setting Country rebuilds the sorted provinces and clears
 * Province; setting Province switches the zoom button. The chosen numbers are positions in sorted
 * lists, not map indexes. OnCreated has to run before Countries is read or Country is set, since
 * both need the country list.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Workshop.Provinces;

/// <summary>Finds a country and one of its provinces on the map.</summary>
public sealed partial class GameLogic : Component
{
    private const int Nothing = -1;

    private WorldMap _map = null!;
    private CountryList _countries = null!;
    private Province[] _provinces = [];
    private int _marked;

    public GameLogic() => ZoomButton = new AnimatedButton(this, ZoomInClick) { Interactable = false };

    public AnimatedButton ZoomButton { get; }

    public IEnumerable<string> Countries => _countries.Names;

    [ObservableProperty]
    public partial IEnumerable<string> Provinces { get; private set; } = [];

    /// <summary>The chosen entry of <see cref="Countries"/>.</summary>
    [ObservableProperty]
    public partial int Country { get; set; } = Nothing;

    /// <summary>The chosen entry of <see cref="Provinces"/>.</summary>
    [ObservableProperty]
    public partial int Province { get; set; } = Nothing;

    protected override void OnCreated()
    {
        _map = WorldMap.Current!;
        _countries = new CountryList(_map);
    }

    partial void OnCountryChanged(int value)
    {
        // Entry 0 and -1 both give null, which leaves the province list empty.
        var country = _countries[value];
        if (country is not null)
            _map.BlinkCountry(country, Signal.Red, Signal.Yellow, 0.5f, 0.3f);
        _provinces = country is null ? [] : [.. country.provinces.OrderBy(province => province.name, StringComparer.InvariantCulture)];
        // The new array is already in place here, and the names follow in the same order, so that
        // position 2 means the same province in both.
        Province = Nothing;
        Provinces = _provinces.Select(province => province.name);
    }

    partial void OnProvinceChanged(int value)
    {
        ZoomButton.Interactable = value != Nothing;
        if (_provinces.ElementAtOrDefault(value) is { } province)
            _map.BlinkProvince(province.Index, Signal.Black, Signal.Green, 2, 0.3f);
    }

    private void ZoomInClick()
    {
        if (_provinces.ElementAtOrDefault(Province) is not { } province)
            return;
        // Takes the colour off the last province zoomed to, so that one stays marked at a time.
        _map.UncolourProvince(_marked);
        _marked = province.Index;
        _map.ColourProvince(_marked, new ProvinceSurface(Signal.Green with { a = 128 }));
        _map.FlyToProvince(_marked, 2, 0.1f);
    }
}
