/*
 * Runs the data, start and translation checks, each of which returns its problems as a list that
 * has to be empty. The theory then spoils one loaded number on purpose, to prove that an empty
 * list means the check has really looked.
 */
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Game.Tests.Tools;

public sealed class DataCheckTests : GameTest
{
    [Fact]
    public void The_data_fit_together() => Assert.Empty(DataCheck.Run(StaticDataService.LoadAll(), typeof(GameScenes).Assembly).Problems);

    /// <summary>38 stands in the text as well, as a part of 380.</summary>
    [Theory]
    [InlineData(38)]
    [InlineData(390)]
    public void A_mission_asks_for_the_amount_that_its_text_names(int amount)
    {
        var data = StaticDataService.LoadAll();
        // Digs down to the first goal that needs 380 of a resource; First throws if the data no
        // longer hold one.
        var need = data.ContinentsCampaignData.SelectMany(continent => continent.campaignDatas)
            .SelectMany(campaign => campaign.countryCompaignDatas)
            .SelectMany(country => country.missionData)
            .SelectMany(mission => mission.missionWinData)
            .SelectMany(goal => goal.resourceNeedList)
            .First(need => need.needResourceCount == 380);
        // With 38, a plain substring search would find it inside 380 and pass, so the check must
        // compare whole numbers.
        need.needResourceCount = amount;
        Assert.Contains(DataCheck.Run(data, typeof(GameScenes).Assembly).Problems, problem => problem.Contains($"does not ask for {amount}"));
    }

    [Fact]
    public void Every_country_can_arm_and_grow_from_the_first_day() => Assert.Empty(StartCheck.Run().Problems);

    [Fact]
    public void Every_language_says_everything() => Assert.Empty(TranslationCheck.Run().Problems);
}
