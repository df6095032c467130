using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>The campaigns of a continent. A closed one can be looked at.</summary>
public sealed partial class ContinentCampaignWindow : Component
{
    private CampaignWindow? _campaign;

    public ContinentCampaignWindow() => Campaigns = new RowList<CampaignUI>(this);

    public RowList<CampaignUI> Campaigns { get; }

    /// <summary>With a single one there is nothing to choose.</summary>
    public bool HasChoice => Campaigns.Count > 1;

    public AnimatedButton SelectCampaignButton { get; private set; } = null!;

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    public void Init(ScenarioWindow window) => SelectCampaignButton = new AnimatedButton(this, window.OpenCampaignWindow);

    public void OpenAndUpdateCampaignListData(IEnumerable<ContinentCampaignData> continents, ContinentType continent, CampaignWindow campaign)
    {
        _campaign = campaign;
        Campaigns.Fill(continents.Where(each => each.continentType == continent).SelectMany(each => each.campaignDatas), (row, each) => row.Init(each, SelectCampaign));
        OnPropertyChanged(nameof(HasChoice));
        if (Campaigns.Count > 0)
            SelectCampaign(Campaigns[0]);
    }

    private void SelectCampaign(CampaignUI row)
    {
        var campaign = row.Campaign;
        Campaigns.Selected = campaign.isOpen ? row : null;
        (Title, Description, Picture) = (row.Title, campaign.campaignDescribtion[Languages.OfPlayer], campaign.campaignImg);
        SelectCampaignButton.Interactable = campaign.isOpen;
        _campaign!.OpenCampaignWindow(campaign);
    }
}
