using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>What a file tells of the land and the people of some provinces.</summary>
public sealed class ProvincesDataWrapper
{
    public const string FileName = "GeoData/ProvincesData.json";

    public List<ProvinceData?>? provinces;

    /// <summary>
    /// Gives the provinces what the file tells, and returns how many there were. Of several entries for one the last counts;
    /// numbers that stand for nothing are passed over.
    /// </summary>
    /// <exception cref="IOException">There is no such file, or another program holds it.</exception>
    /// <exception cref="JsonException">It is damaged; nothing has changed then.</exception>
    public static int Apply(WorldMap map)
    {
        var entries = ToolFile.Read(FileName, text => PlainJson.Read<ProvincesDataWrapper?>(text)?.provinces ?? throw new JsonException("It has no list of provinces."));
        var count = 0;
        foreach (var entry in entries.OfType<ProvinceData>().Reverse().DistinctBy(entry => entry.provinceIndex))
        {
            if (map.GetProvince(entry.provinceIndex) is not { } province)
                continue;
            province.terrainType = Known(entry.provinceTerrainType, province.terrainType);
            province.religionType = Known(entry.provinceReligionType, province.religionType);
            province.cultureType = Known(entry.provinceCultureType, province.cultureType);
            count++;
        }
        return count;
    }

    private static T Known<T>(int number, T otherwise) where T : struct, Enum =>
        Enum.IsDefined((T)Enum.ToObject(typeof(T), number)) ? (T)Enum.ToObject(typeof(T), number) : otherwise;
}

public sealed class ProvinceData
{
    public int provinceIndex;
    public int provinceTerrainType;
    public int provinceReligionType;
    public int provinceCultureType;
}
