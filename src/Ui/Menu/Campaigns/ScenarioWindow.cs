using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>Where a story is chosen: first the campaign and its country, then a mission on the map.</summary>
public sealed partial class ScenarioWindow : WindowBase
{
    public ScenarioWindow() : base(WindowId.Scenario) => BackButton = new AnimatedButton(this, CloseCampaignWindow);

    /// <summary>The campaigns of a continent.</summary>
    public ContinentCampaignWindow Continent { get; private set; } = null!;

    /// <summary>The countries of the chosen campaign, and the missions of one of them.</summary>
    public CampaignWindow Campaign { get; private set; } = null!;

    /// <summary>The missions are shown instead of the campaigns.</summary>
    [ObservableProperty]
    public partial bool IsCampaignOpen { get; private set; }

    public AnimatedButton BackButton { get; }

    public override void Open()
    {
        // Both fill the whole window.
        Services.UIFactory.windowsMenuHolder?.GetWindow(WindowId.GameRegime)?.Close();
        base.Open();
        Campaign.Init(Services);
        OpenEuropeCampaignPanel();
    }

    public override void Close()
    {
        base.Close();
        CloseCampaignWindow();
        Services.UIFactory.windowsMenuHolder?.GetWindow(WindowId.GameRegime)?.Open();
    }

    public void OpenEuropeCampaignPanel()
    {
        IsCampaignOpen = false;
        Continent.OpenAndUpdateCampaignListData(Services.StaticData.ContinentsCampaignData, ContinentType.Europe, Campaign);
    }

    public void OpenCampaignWindow()
    {
        IsCampaignOpen = true;
        Campaign.ShowOnMap();
    }

    public void CloseCampaignWindow()
    {
        IsCampaignOpen = false;
        Campaign.LeaveMap();
    }

    protected override void OnAwake()
    {
        Continent = SceneObject.With<ContinentCampaignWindow>(Owner);
        Campaign = SceneObject.With<CampaignWindow>(Owner);
        Continent.Init(this);
    }
}
