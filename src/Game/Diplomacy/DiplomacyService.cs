using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;

namespace Kestrava.Game.Diplomacy;

public sealed partial class DiplomacyService : IDiplomacyService
{
    private static readonly LocalizedText[] _sizeNames =
    [
        new("countrySize.Microstate"),
        new("countrySize.SmallPower"),
        new("countrySize.MiddlePower"),
        new("countrySize.RegionalPower"),
        new("countrySize.GreatPower"),
        new("countrySize.Superpower"),
    ];

    private GameWorld? _world;

    public void Init(GameWorld world) => _world = world;

    public void Clear()
    {
        _world = null;
        _activeUltimatums.Clear();
    }

    public bool IsPlayerCountry(int countryIndex) => _world?.Countries.IsPlayerCountry(countryIndex) == true;

    public IReadOnlyList<int>? GetCountryDiplomacyWarList(int selectedCountryIndex)
    {
        if (selectedCountryIndex < 0)
            return null;
        return _world?.Countries.GetCountry(selectedCountryIndex)?.diplomaticReletions.GetWarList() is { Count: > 0 } wars ? wars : null;
    }

    // People grumble, but nobody leads them yet.
    public CountryAI? CreateNewCountryWithoutProvinces(MapCountry country, Province province) => null;

    public CountrySizeStatus GetCountryStatus(int provincesCount) => provincesCount switch
    {
        < 2 => CountrySizeStatus.Microstate,
        <= 10 => CountrySizeStatus.SmallPower,
        <= 30 => CountrySizeStatus.MiddlePower,
        <= 100 => CountrySizeStatus.RegionalPower,
        <= 500 => CountrySizeStatus.GreatPower,
        _ => CountrySizeStatus.Superpower,
    };

    public string GetCountryStatusName(CountrySizeStatus status) =>
        (int)status < _sizeNames.Length ? _sizeNames[(int)status][Languages.OfPlayer] : "";

    public void UpdateCountryStatus()
    {
        if (_world is not { } world)
            return;
        foreach (var country in world.Countries.CountryAIList)
        {
            if (!country.isRebel && country.provinces.Count > 0)
                country.countryStatus = GetCountryStatus(country.provinces.Count);
        }
        world.Player.countryStatus = GetCountryStatus(world.Player.provinces.Count);
    }
}
