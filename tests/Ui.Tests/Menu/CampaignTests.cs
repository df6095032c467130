using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class CampaignTests : MenuTest
{
    [Fact]
    public void After_a_mission_its_country_is_chosen_and_what_comes_next_there()
    {
        StartToMenu();
        var country = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[1];
        var (first, second) = (country.missionData[0], country.missionData[1]);
        Get<IGameFactory>().MenuSceneController!.StartScenarioGame(first);
        Assert.True(GameLoop.StepUntil(() => Get<ITaskService>().isScenario, 30));
        LeaveGame(Get<IGameFactory>().MapGameController!);
        Assert.Equal(first, OpenCampaign().SelectedMission!.Mission);

        Get<ISaveLoadService>().SaveCampaignProgressionData(first);
        Restart();
        Assert.Equal(second.missionId, OpenCampaign().SelectedMission!.Mission.missionId);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_closed_can_be_looked_at_but_not_chosen(bool isOpen)
    {
        StartToMenu();
        var campaign = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0];
        campaign.isOpen = isOpen;
        campaign.countryCompaignDatas[0].isOpen = isOpen;

        var window = Window<ScenarioWindow>();
        window.Open();

        Assert.NotEmpty(window.Continent.Description);
        Assert.Equal(isOpen, window.Continent.SelectCampaignButton.Interactable);
        Assert.Equal(isOpen, window.Continent.Campaigns[0].IsSelected);
        Assert.Equal(!isOpen, window.Campaign.Countries[0].IsLocked);
    }

    private static CampaignWindow OpenCampaign()
    {
        Window<ScenarioWindow>().Open();
        return Window<ScenarioWindow>().Campaign;
    }
}
