using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>The player's name beside the badge of the rank.</summary>
public sealed partial class NameAndRankSlotUI : Component
{
    /// <summary>What profiles store until the player chooses a name.</summary>
    private const string NameOfNewPlayers = "Player";
    private const float SecondsUntilRefresh = 0.3f;

    private static readonly LocalizedText _nameless = new("player.nameless");

    private IGameData _gameData = null!;

    public NameAndRankSlotUI() => RankButton = new AnimatedButton(this, () => Lead());

    [ObservableProperty]
    public partial string PlayerName { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? RankImage { get; private set; }

    public AnimatedButton RankButton { get; }

    /// <summary>Where a press leads: to the rank window, unless the badge stands there.</summary>
    public Action Lead { get; set; } = OpenRankWindow;

    /// <summary>Shows name and rank as they are a moment from now: whoever opens the menu is still changing them.</summary>
    public void UpdatePlayerSlotData()
    {
        StopAllRoutines();
        StartRoutine(ShowSoon());
    }

    protected override void OnCreated() => _gameData = AllServices.Container.Get<IGameData>();

    protected override void OnEnabled() => _gameData.OnPlayerNameChanged += NameChanged;

    protected override void OnDisabled() => _gameData.OnPlayerNameChanged -= NameChanged;

    private static void OpenRankWindow()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.OpenRankWindowEvent);
        AllServices.Container.Get<IUIFactory>().windowsMenuHolder?.GetWindow(WindowId.Rank)?.Open();
    }

    private void NameChanged(string newName) => PlayerName = newName is "" or NameOfNewPlayers ? _nameless[Languages.OfPlayer] : newName;

    private IEnumerator<Wait> ShowSoon()
    {
        yield return Wait.Seconds(SecondsUntilRefresh);
        NameChanged(_gameData.playerName);
        var ranks = AllServices.Container.Get<IStaticDataService>().RanksConfigs;
        RankImage = RankPlace.Of(ranks, _gameData.xP.Value).Current.rankImage;
    }
}
