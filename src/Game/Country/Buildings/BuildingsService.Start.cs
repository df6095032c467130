/*
 * Sets up the slots of each province at the start of a game, fills them with the buildings stored
 * in its attributes and then opens slots according to the province's PDL. It needs the world from
 * Init.
 */
using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>The buildings with which a game begins.</summary>
public sealed partial class BuildingsService
{
    public void AddStartGameBuildingFromAttribute(IEnumerable<Province> provinces)
    {
        foreach (var province in provinces)
        {
            // The slots must exist before PutUp, which fills them by their place in the list.
            province.InitProvinceBuildingSlots();
            if (province.Attributes.TryGetValue("Buildings", out var stored))
                PutUp(province, ProvinceBuildingSerializer.FromJson(stored).Buildings);
            province.OpenBuildingSlots(_world!.ResourceCalculator.GetProvincePDL(province));
        }
    }

    private void PutUp(Province province, List<ProvinceBuilding> buildings)
    {
        var slots = province.provinceBuildingSlots;
        for (var i = 0; i < buildings.Count; i++)
        {
            var (type, level) = buildings[i];
            // Stored buildings beyond the last slot are logged and left out. An unknown level
            // falls back to the type's first config.
            if (i >= slots.Count)
                Log.Warning($"{province.name} building: {type} {slots.Count} slotNum {i}");
            else if ((GetLevel(type, level) ?? GetBuildingConfig(type)) is { } buildingConfig)
                BuildBuildingInSlot(province, slots[i], buildingConfig);
        }
    }
}
