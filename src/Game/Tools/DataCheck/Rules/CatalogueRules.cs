using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>The smaller lists are complete, and the look of the map starts within what the settings offer.</summary>
internal static class CatalogueRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        report.RequireAll<ResourceType>("resources.json", type => data.GetResourceConfig(type) is not null);
        report.RequireAll<AlarmType>("alarms.json", type => data.GetAlarmSlotUI(type) is not null);
        foreach (var (place, element) in RecordWalker.Find<ModificatorElement>(data))
            report.Require(
                data.GetBuildingModificatorConfig(element.modificatorType) is not null,
                $"{place}: {element.modificatorType} has no badge.");
        report.RequireAll<RewardType>("rewards.json", type => data.RewardedModificators.Any(badge => badge.rewardType == type));
        report.RequireAll<TerrainType>("terrains.json", type => data.GetTerrain(type) is not null);
        report.RequireAll<ReligionType>("religions.json", type => data.GetReligion(type) is not null);
        report.RequireAll<CultureType>("cultures.json", type => data.GetCulture(type) is not null);
        report.RequireAll<PathLineId>("pathLines.json", type => data.ForPathLine(type) is not null);
        report.RequireAll<WikiInfoType>("wiki.json", type => data.WikiInfoConfigs.Any(section => section.wikiInfoType == type));
        report.RequireAll<GoodRandomGameEventType>(
            "randomEvents.json",
            type => data.GetRandomEventImage(RandomGameEventType.Good, good: type) is not null);
        report.RequireAll<BadRandomGameEventType>(
            "randomEvents.json",
            type => data.GetRandomEventImage(RandomGameEventType.Bad, bad: type) is not null);
        report.RequireAll<NeutralRandomGameEventType>(
            "randomEvents.json",
            type => data.GetRandomEventImage(RandomGameEventType.Neutral, neutral: type) is not null);
        report.Count("hints", data.AllLoadingHintsList.Count);
        report.Require(data.AllLoadingHintsList.Count > 0, "hints.json: there must be a hint.");
        CheckInfluence(data, report);
        CheckMapSettings(data, report);
    }

    private static void CheckInfluence(StaticDataService data, DataReport report)
    {
        report.RequireAll<DiplomaticInfluenceStatus>("influence.json", status => data.GetCountryInfluenceStatus(status) is not null);
        var bounds = Enum.GetValues<DiplomaticInfluenceStatus>()
            .Select(status => data.GetCountryInfluenceStatus(status)?.requireDiplomaticInfluenceInfluence)
            .ToList();
        report.Require(bounds.Zip(bounds.Skip(1)).All(pair => pair.First < pair.Second), "influence.json: the steps must rise.");
    }

    private static void CheckMapSettings(StaticDataService data, DataReport report)
    {
        var look = data.MapSettingDefault;
        Range(nameof(look.mapTransparent), look.mapTransparent, 0, 250);
        Range(nameof(look.groundElevation), look.groundElevation, 0, 2);
        Range(nameof(look.unitScale), look.unitScale, 0.2f, 2);
        Range(nameof(look.lightIntensity), look.lightIntensity, 0.5f, 2);
        Range(nameof(look.playerCountryBorderWidth), look.playerCountryBorderWidth, 0, 1);
        Range(nameof(look.otherCountryFrontiersWidth), look.otherCountryFrontiersWidth, 0.01f, 1);
        Range(nameof(look.countryNameSize), look.countryNameSize, 0.01f, 1);
        Range(nameof(look.povinceNameSize), look.povinceNameSize, 0.01f, 1);

        void Range(string name, float value, float low, float high) =>
            report.Require(value >= low && value <= high, $"mapSettings.json: {name} must lie between {low} and {high}.");
    }
}
