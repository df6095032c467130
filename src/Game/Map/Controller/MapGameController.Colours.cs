using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>Gives every country its colour and the player's its border.</summary>
public sealed partial class MapGameController
{
    // How much of the view the player's country fills at the start, and the nearest and farthest view of it.
    private const float FilledShare = 0.65f;
    private const float NearestStartZoom = 0.03f;
    private const float FarthestStartZoom = 0.35f;

    private bool _isColoringCountries;

    public void ColoredCountriesEveryProvince()
    {
        foreach (var country in map.Countries)
            map.ColourCountry(country.Index, Services.GameSettings.GetCountryColorByIndex(country.Index));
    }

    public void ColoredPlayerCountryBorder()
    {
        var settings = Services.GameSettings.CurrentMapSettings;
        map.OutlineCountry(CountryIndex, new CountryOutline(settings.playerCountryBorderColor.To32(), settings.playerCountryBorderWidth));
    }

    /// <summary>Paints all countries anew after the present frame; what is asked for meanwhile is done by the same pass.</summary>
    public void WaitOneFrameToColoredCountries()
    {
        if (_isColoringCountries)
            return;
        _isColoringCountries = true;
        StartRoutine(ColourCountries());
    }

    /// <summary>Brings the player's country into view as a whole.</summary>
    internal void FlyHome(float seconds)
    {
        if (map.GetCountry(CountryIndex) is { provinces.Count: > 0 } home)
            map.FlyTo(home.MainlandBox.Centre, seconds, map.Camera.ZoomFor(home.MainlandBox, FilledShare, NearestStartZoom, FarthestStartZoom));
    }

    private IEnumerator<Wait> ColourCountries()
    {
        yield return Wait.EndOfFrame;
        ColoredCountriesEveryProvince();
        occupiedProvinces.ColourAll(map.Game!);
        ColoredPlayerCountryBorder();
        _isColoringCountries = false;
    }
}
