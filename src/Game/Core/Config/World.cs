/*
 * Describes the terrains, religions and cultures of the world by a type, a name and a picture
 * each, and gives the lines of routes their colour.
 */
namespace Kestrava.Game.Core;

public enum TerrainType
{
    Plains,
    Forest,
    Mountains,
    Hills,
    Desert,
    Tundra,
    Swamp,
}

public enum ReligionType
{
    Secular,
    Christianity,
    Islam,
    Hinduism,
    Buddhism,
    Judaism,
    Confucian,
    FolkReligion,
    Other,
}

public enum CultureType
{
    Western,
    Slavic,
    Turkic,
    Caucasian,
    EastAsian,
    Nordic,
    LatinAmerican,
    MiddleEastern,
    NorthAfrican,
    African,
    SouthAsian,
    SoutheastAsian,
    FinnoUgric,
    Indigenous,
}

public sealed class TerrainProvince
{
    public TerrainType type;
    public Sprite? image;
    public LocalizedText name;
}

public sealed class Religion
{
    public ReligionType type;
    public LocalizedText name;
    public Sprite? image;
}

public sealed class Culture
{
    public CultureType type;
    public LocalizedText name;
    public Sprite? image;
}

/// <summary>
/// Data files name these values, so the order may change without touching them, but the names may
/// not.
/// </summary>
public enum PathLineId
{
    Ground,
    Aerial,
}

/// <summary>How the line of a route is drawn.</summary>
public sealed class PathLineConfig
{
    public PathLineId PathLineId;
    /// <summary>
    /// A colour, despite the name. The data writes it as "#RRGGBB", or with two more digits for the
    /// opacity: "#FF000080" is a red that half covers the map.
    /// </summary>
    public Rgba32 material;
}
