using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>The way to the windows. A window has its button here as soon as the map scene makes it.</summary>
public sealed partial class HudUI
{
    /// <summary>The windows of the game in the order of their buttons.</summary>
    private static readonly HudWindow[] _windows =
    [
        new(WindowId.TechTree, "icon_technology", new("hud.research"), AnalyticsEvents.OpenTechWindowEvent),
        new(WindowId.Diplomacy, "icon_diplomacy", new("hud.diplomacy"), AnalyticsEvents.OpenDiplomacyWindowEvent),
        new(WindowId.Task, "icon_target", new("hud.tasks")),
        new(WindowId.Messeges, "icon_messages", new("hud.messages"), AnalyticsEvents.OpenMessegeWindowEvent),
        new(WindowId.Shop, "icon_shop", new("hud.shop"), AnalyticsEvents.OpenMenuShopWindowEvent),
        new(WindowId.GameWiki, "icon_book", new("hud.encyclopedia"), AnalyticsEvents.OpenWikiWindowEvent),
    ];

    public RowList<HudWindowButton> WindowButtons { get; private set; } = null!;

    /// <summary>The flag, which opens the window of the country.</summary>
    public AnimatedButton CountryButton { get; private set; } = null!;

    public void OpenCountryInfoWindow()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.OpenCountryInfoWindowEvent);
        _pointerObserver.CloseAllActionWindows();
        FindWindow(WindowId.PlayerCountry)?.Open();
    }

    /// <summary>The button of a window, for whoever points at it.</summary>
    public AnimatedButton? Find(WindowId id) => FindButton(id)?.Button;

    /// <summary>A beginner gets to know one window after the other.</summary>
    public void Show(WindowId id) => Find(id)?.IsVisible = true;

    /// <summary>The lessons are over.</summary>
    public void ShowAll()
    {
        foreach (var button in WindowButtons)
            button.Button!.IsVisible = true;
        Reward.RewardButton.IsVisible = true;
        ShowArmyButtons(Services.GameSettings.CurrentMapSettings);
    }

    private void HideForLessons()
    {
        foreach (var button in WindowButtons.Where(button => button.Window.Id is not (WindowId.Messeges or WindowId.GameWiki)))
            button.Button!.IsVisible = false;
        Reward.RewardButton.IsVisible = false;
    }

    private WindowBase? FindWindow(WindowId id) => Services.UIFactory.windowsGameHolder?.GetWindow(id);

    private void MakeWindowButtons()
    {
        CountryButton = new AnimatedButton(this, OpenCountryInfoWindow) { Interactable = FindWindow(WindowId.PlayerCountry) is not null };
        WindowButtons = new RowList<HudWindowButton>(this);
        WindowButtons.Fill(_windows.Where(window => FindWindow(window.Id) is not null), (button, window) => button.Init(window, Open));
    }

    private void Open(HudWindow window)
    {
        if (window.AnalyticsEvent is { } logged)
            FirebaseInit.LogEvent(logged);
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        FindWindow(window.Id)?.Open();
    }

    private void FollowWindows()
    {
        Services.Messeges.OnUpdateUnReadMessegesCount += UpdateUnReadMessegeCount;
        // A game that is loaded brings its log along.
        Services.Messeges.UpdateUnReadMessegesCount();
        Services.Tasks.OnUpdateActiveTaskCount += UpdateActiveTaskCount;
        Services.Tasks.OnHasDoneTask += ShowTaskReward;
    }

    private void UnfollowWindows()
    {
        Services.Messeges.OnUpdateUnReadMessegesCount -= UpdateUnReadMessegeCount;
        Services.Tasks.OnUpdateActiveTaskCount -= UpdateActiveTaskCount;
        Services.Tasks.OnHasDoneTask -= ShowTaskReward;
    }

    /// <summary>New years, a better standing and another government change it as well as research itself.</summary>
    private void UpdateResearchCount() => ShowCount(WindowId.TechTree, _mapGameController?.techTree.CountOpenResearches() ?? 0);

    private void UpdateUnReadMessegeCount(int count) => ShowCount(WindowId.Messeges, count);

    private void UpdateActiveTaskCount(int count) => ShowCount(WindowId.Task, count);

    private void ShowTaskReward(bool isWaiting) => FindButton(WindowId.Task)?.IsRewardWaiting = isWaiting;

    private void ShowCount(WindowId id, int count) => FindButton(id)?.Count = count;

    private HudWindowButton? FindButton(WindowId id) => WindowButtons.FirstOrDefault(button => button.Window.Id == id);
}
