/*
 * Turns one goal of a mission into a picture, a text with marked names and, where it can be found,
 * a spot on the map. Of gathers all three in one call: PictureOf and NameTargets choose by the
 * goal's type, while Locate tries provinces before countries. Countries and provinces are looked
 * up in the map by index, and those not found drop out of the names. Nothing is kept between
 * calls, so a line shows the map as it was when Of ran.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tasks;

/// <summary>What a goal of a mission asks for, as the menu and the running game show it.</summary>
/// <param name="Text">The names in it are marked.</param>
/// <param name="Place">Where it is to be done; nothing for a goal without a place.</param>
public sealed record GoalLine(Sprite Picture, string Text, MapPoint? Place)
{
    public static GoalLine Of(MissionTaskData goal, WorldMap map, IStaticDataService data)
    {
        // The name is escaped before the colour tag goes round it; the other way round, the tag
        // would be escaped too.
        var names = string.Join(Texts.Comma, NameTargets(goal, map, data).Select(name => $"<color=orange>{Texts.Escape(name)}</color>"));
        var text = goal.missionWinDescribe[Languages.OfPlayer];
        // Goals such as ArmyCreation and Resource name no targets, so their text stands alone,
        // without a trailing space.
        return new GoalLine(new Sprite(SpriteCategory.UI, PictureOf(goal.missionType)), names.Length == 0 ? text : $"{text} {names}", Locate(goal, map));
    }

    /// <summary>What loses the mission, each reason once.</summary>
    public static string DescribeLoss(MissionData mission) =>
        string.Join("\n", mission.missionWinData.Select(goal => goal.missionLoseDescribtion[Languages.OfPlayer]).Distinct());

    private static string PictureOf(MissionType type) => type switch
    {
        MissionType.Alliance or MissionType.CountryAlive => "action_alliance",
        MissionType.ConquireCountries => "action_accession",
        MissionType.ExpansionProvinces or MissionType.Sovrath => "icon_province",
        MissionType.OccupationProvinces => "icon_flag",
        MissionType.BuildBuilding => "icon_building",
        MissionType.ArmyCreation => "icon_army",
        MissionType.BeatRebel => "alarm_rebels",
        MissionType.EnemyArmyDestroy => "icon_battle",
        MissionType.Resource => "icon_economy",
        _ => "icon_target",
    };

    /// <summary>
    /// With randomProvinces only the length of the province list matters: three entries give the
    /// enemy's name and ": 3". That arm must stay above the plain OccupationProvinces one, which
    /// lists the provinces by name. A building type without a config makes First throw.
    /// </summary>
    private static IEnumerable<string> NameTargets(MissionTaskData goal, WorldMap map, IStaticDataService data) => goal.missionType switch
    {
        MissionType.Alliance => Countries(goal.allianceWithCountries, map),
        MissionType.ConquireCountries => Countries(goal.conquireCountries, map),
        MissionType.CountryAlive => Countries(goal.needCountriesAlive, map),
        MissionType.BeatRebel => Countries(goal.needPeaceInCountriesWhereRebel, map),
        MissionType.ExpansionProvinces => Provinces(goal.provincesNeedToExpand, map),
        MissionType.Sovrath => [$"{goal.needProvinceTotalCount}"],
        MissionType.OccupationProvinces when goal.randomProvinces =>
            [.. Countries([goal.enemyCountryIndex], map).Select(name => $"{name}: {goal.provincesNeedToOccupied.Count}")],
        MissionType.OccupationProvinces =>
            [string.Join(": ", Countries([goal.enemyCountryIndex], map).Append(string.Join(Texts.Comma, Provinces(goal.provincesNeedToOccupied, map))))],
        MissionType.BuildBuilding => goal.buildNeedList.Select(need =>
            $"{data.BuildinConfigs.First(building => building.buildingType == need.buildingType).buildingNameArray[Languages.OfPlayer]} × {need.needBuildingCount}"),
        MissionType.EnemyArmyDestroy => Countries([goal.enemCountryIndex], map),
        _ => [],
    };

    private static IEnumerable<string> Countries(IEnumerable<int> indexes, WorldMap map) => indexes.Select(map.GetCountry).OfType<MapCountry>().Select(country => country.LabelInSentence);

    private static IEnumerable<string> Provinces(IEnumerable<int> indexes, WorldMap map) => indexes.Select(map.GetProvince).OfType<Province>().Select(province => province.name);

    private static MapPoint? Locate(MissionTaskData goal, WorldMap map)
    {
        int[] provinces = [.. goal.provincesNeedToExpand, .. goal.provincesNeedToOccupied];
        // With randomProvinces any land of the enemy counts, so the listed provinces are no place
        // to point at. That case, like an unknown first province, goes on to the countries.
        if (provinces.Length > 0 && !goal.randomProvinces && map.GetProvince(provinces[0]) is { } province)
            return province.Centre;
        // Only the first entry is used below, so the order of the lists decides which country is
        // shown.
        int[] countries = goal.missionType switch
        {
            MissionType.EnemyArmyDestroy => [goal.enemCountryIndex],
            MissionType.OccupationProvinces => [goal.enemyCountryIndex],
            _ => [.. goal.allianceWithCountries, .. goal.conquireCountries, .. goal.needCountriesAlive, .. goal.needPeaceInCountriesWhereRebel],
        };
        // A country without provinces has no land to point at and gives nothing.
        return countries.Length > 0 && map.GetCountry(countries[0]) is { provinces.Count: > 0 } country ? country.MainlandBox.Centre : null;
    }
}
