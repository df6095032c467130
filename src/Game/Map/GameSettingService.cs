/*
 * Holds the map settings in use and works out country colours from them. The settings are read
 * from the preferences on first use and kept; SetMapSetting replaces, stores and announces them.
 * Init must name the player's country before colours are asked for.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

public sealed class GameSettingService(GameServices services) : IGameSettingService
{
    private const string StoredUnder = "MapSettings";
    private const byte OccupiedAlpha = 150;

    private MapSettings? _currentMapSettings;
    /// <summary>
    /// Stays 0 until Init, so country 0 would be coloured as the player's before that.
    /// </summary>
    private int _playerCountryIndex;

    public EventList<MapSettings> OnMapSettings { get; } = new();

    /// <summary>
    /// ResetToDefaults also fills the field, so the preferences are read only once.
    /// </summary>
    public MapSettings CurrentMapSettings => _currentMapSettings ??= Preferences.GetRecord<MapSettings>(StoredUnder) ?? ResetToDefaults();

    public MapSettings DefaultMapSettings => services.StaticData.MapSettingDefault;

    public void Init(int playerCountryIndex) => _playerCountryIndex = playerCountryIndex;

    public Rgba32 GetCountryColorByIndex(int index) => ColourOf(index) with { a = (byte)CurrentMapSettings.mapTransparent };

    public Rgba32 GetCountryColorOccutatedByIndex(int index) => ColourOf(index) with { a = OccupiedAlpha };

    public MapSettings ResetToDefaults() => _currentMapSettings = DefaultMapSettings.Clone();

    public void SetMapSetting(MapSettings mapSettings, WorldMap? map, bool recolore)
    {
        // Without a living map nothing is kept, stored or raised.
        if (map is not { IsAlive: true })
            return;
        _currentMapSettings = mapSettings;
        map.Look = mapSettings;
        Preferences.SetRecord(StoredUnder, mapSettings);
        OnMapSettings.Raise(mapSettings);
        if (recolore)
            services.GameFactory.MapGameController?.WaitOneFrameToColoredCountries();
    }

    /// <summary>
    /// The player's own choice wins over the config's colour. Multiplied values wrap at 256: a
    /// rebel index of 60 gives 44, 0 and 120.
    /// </summary>
    private Rgba32 ColourOf(int index)
    {
        if (index == _playerCountryIndex)
            return CurrentMapSettings.playerCountryColor.To32();
        var countries = services.StaticData.CountriesConfigs;
        if (index >= 0 && index < countries.Count)
            return countries[index].Color;
        // A country founded while playing brings its own; this keeps rebels apart.
        return services.Countries.GetCountryAI(index) is { isRebel: false } founded
            ? founded.countryConfig.Color
            : new Rgba32(unchecked((byte)(index * 5)), 0, unchecked((byte)(index * 2)));
    }
}
