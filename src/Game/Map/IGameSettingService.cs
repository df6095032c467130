using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>How the map looks, as the player has set it, and the colour that each country has on it.</summary>
public interface IGameSettingService : IService
{
    /// <summary>The stored settings, or the first ones while nothing readable is stored.</summary>
    MapSettings CurrentMapSettings { get; }

    /// <summary>The shared first settings. Whoever changes them works on a copy.</summary>
    MapSettings DefaultMapSettings { get; }

    /// <summary>Raised with the settings that the player has just changed.</summary>
    EventList<MapSettings> OnMapSettings { get; }

    /// <summary>Called by each game when it is set up.</summary>
    void Init(int playerCountryIndex);

    Rgba32 GetCountryColorByIndex(int index);

    /// <summary>The colour of a province that the country occupies.</summary>
    Rgba32 GetCountryColorOccutatedByIndex(int index);

    /// <summary>Takes a copy of the first settings into use. It is not stored.</summary>
    MapSettings ResetToDefaults();

    /// <summary>Shows the settings on the map and stores them.</summary>
    void SetMapSetting(MapSettings mapSettings, WorldMap? map, bool recolore);
}
