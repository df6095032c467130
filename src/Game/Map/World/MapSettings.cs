using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>How the map looks. The player's own is stored under these names.</summary>
public sealed class MapSettings
{
    /// <summary>How opaque the countries are filled, from 0 to 250.</summary>
    public float mapTransparent;
    public float groundElevation;
    public float unitScale;
    public float lightIntensity;
    public Rgba lightColor;
    public Rgba waterColor;
    public bool showBuildings;
    public bool showSwithArmyBtns;
    public Rgba playerCountryColor;
    public Rgba playerCountryBorderColor;
    public float playerCountryBorderWidth;
    public Rgba otherCountryFrontiersColor;
    public float otherCountryFrontiersWidth;
    public bool countryNameEnable;
    public float countryNameSize;
    public Rgba countryNameColor;
    public bool provinceNameEnable;
    public Rgba provinceBorderColor;
    public Rgba provinceNameColor;
    public float povinceNameSize;

    public MapSettings Clone() => (MapSettings)MemberwiseClone();
}
