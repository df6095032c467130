using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>Gives every country its colour and the player's its border.</summary>
public sealed partial class MapGameController
{
    private const float StartZoom = 0.03f;

    private bool _isColoringCountries;

    public void ColoredCountriesEveryProvince()
    {
        foreach (var country in map.Countries)
            map.ColourCountry(country.Index, _gameSettingService.GetCountryColorByIndex(country.Index));
    }

    public void ColoredPlayerCountryBorder()
    {
        var settings = _gameSettingService.CurrentMapSettings;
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

    private IEnumerator<Wait> ColourCountries()
    {
        yield return Wait.EndOfFrame;
        ColoredCountriesEveryProvince();
        ColoredPlayerCountryBorder();
        _isColoringCountries = false;
    }
}
