using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Core;

/// <summary>What the missions rely on and no reader of their file could notice.</summary>
public class CampaignDataTests
{
    private static readonly List<MissionData> _missions = DataFiles.Read<List<ContinentCampaignData>>("campaigns.json")
        .SelectMany(continent => continent.campaignDatas)
        .SelectMany(campaign => campaign.countryCompaignDatas)
        .SelectMany(country => country.missionData)
        .ToList();

    [Fact]
    public void Armies_start_in_their_own_country_and_ships_on_its_coast()
    {
        var provinces = Engine.Geography.Period.Read(2025).Provinces;
        var shapes = WorldFile.Read().Provinces;

        foreach (var country in _missions.SelectMany(StartCountries).Where(country => !country.randomProvincesArmyPosition))
            foreach (var army in country.startArmyUnitDatas)
            {
                Assert.Equal(country.countryIndex, provinces[army.provincePositionIndex].Owner);
                Assert.True(army.unitType is not ArmyUnitType.Frigate || shapes[army.provincePositionIndex].CanHavePort);
            }
    }

    /// <summary>The task window finds a running goal by its kind, so a second one of that kind would never show.</summary>
    [Fact]
    public void No_mission_has_two_goals_of_a_kind() =>
        Assert.All(_missions, mission => Assert.Distinct(mission.missionWinData.Select(goal => goal.missionType)));

    private static IEnumerable<StartCountryData> StartCountries(MissionData mission) =>
        [mission.startPlayerData, .. mission.allianceCountriesStartData, .. mission.enemyCountriesStartData];
}
