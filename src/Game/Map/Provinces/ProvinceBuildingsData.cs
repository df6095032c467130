using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>The buildings with which a province begins a new game, as the map tells them.</summary>
public sealed class ProvinceBuildingsData
{
    /// <summary>In the order of the slots.</summary>
    public List<ProvinceBuilding> Buildings { get; init; } = [];
}

/// <param name="Level">0 for the building as it is first built.</param>
public sealed record ProvinceBuilding(BuildingType Type, int Level);

public static class ProvinceBuildingSerializer
{
    /// <summary>Reads the attribute of a province. What cannot be read counts as no buildings.</summary>
    public static ProvinceBuildingsData FromJson(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<ProvinceBuildingsData>(json) ?? new ProvinceBuildingsData();
        }
        catch (JsonException exception)
        {
            Log.Warning($"The start buildings of a province could not be read: {exception.Message}");
            return new ProvinceBuildingsData();
        }
    }
}
