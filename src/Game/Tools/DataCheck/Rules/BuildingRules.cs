using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every building exists, does what rules expect of it and asks for things that exist.</summary>
internal static class BuildingRules
{
    private static readonly Dictionary<BuildingType, ModificatorType> _purposes = new()
    {
        [BuildingType.Court] = ModificatorType.UpStability,
        [BuildingType.Cityhall] = ModificatorType.UpPower,
        [BuildingType.RecruitCenter] = ModificatorType.UpRecruit,
        [BuildingType.UraniumPlant] = ModificatorType.UpUranium,
        [BuildingType.Argo] = ModificatorType.UpIncomeBuilding,
        [BuildingType.Cultural] = ModificatorType.UpIncomeBuilding,
        [BuildingType.Trade] = ModificatorType.UpIncomeBuilding,
        [BuildingType.Industrial] = ModificatorType.UpIncomeBuilding,
    };

    public static void Check(StaticDataService data, DataReport report)
    {
        var all = data.BuildinConfigs.SelectMany(building => building.upgradesAllLevels).ToList();
        report.Count("buildings", data.BuildinConfigs.Count);
        report.Count("levels of buildings", all.Count);
        report.RequireAll<BuildingType>("buildings", type => type == BuildingType.NonBuilding || data.GetBuildingConfig(type) is not null);
        foreach (var building in all)
            CheckBuilding(data, building, report);
    }

    private static void CheckBuilding(StaticDataService data, BuildingConfig building, DataReport report)
    {
        var name = $"Building {building.buildingType} {building.upgradeLevel}";
        if (_purposes.TryGetValue(building.buildingType, out var purpose))
            report.Require(Has(building, purpose), $"{name} needs the modifier {purpose}.");
        if (building.buildingFocus != BuildingFocus.Effect)
            report.Require(building.buildingPrice > 0 && building.dayBuild > 0, $"{name} needs a price and days to build.");
        if (building.buildingFocus is BuildingFocus.Military or BuildingFocus.Effect)
            report.Require(building.markerTemplate.Length > 0, $"{name} has no sign on the map.");
        report.Require(
            building.needUnlockTechId == 0 || data.TechTreeConfigList.Any(technology => technology.techId == building.needUnlockTechId),
            $"{name} asks for the technology {building.needUnlockTechId}, which does not exist.");
        foreach (var required in building.requireBuildings)
            report.Require(
                data.GetBuildingConfig(required.buildingType)?.upgradesAllLevels.Count > required.upgradeLevel,
                $"{name} asks for {required.buildingType} {required.upgradeLevel}, which does not exist.");
    }

    private static bool Has(BuildingConfig building, ModificatorType type) =>
        building.modificatorElements.Exists(element => element.modificatorType == type);
}
