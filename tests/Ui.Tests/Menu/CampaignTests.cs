using Kestrava.Game.Startup;
using Kestrava.Game.Tests;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class CampaignTests : GameTest
{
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
}
