/*
 * Runs the pause menu: each button calls a method here, and the two that end the current game ask
 * first through Ask. The services are reached through the static Services, and the map controller
 * and the window holder may be missing, in which case the action does nothing. Closing the window
 * lets the clock go on if a game is being played.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Hud;

/// <summary>The menu of the running game: go on, start anew, leave, and the settings of map and countries.</summary>
public sealed class SettingWindow : WindowBase
{
    private static readonly LocalizedText _restartString = new("pause.restart");
    private static readonly LocalizedText _restartQuestionString = new("pause.restartQuestion");
    private static readonly LocalizedText _mainMenuString = new("pause.mainMenu");
    private static readonly LocalizedText _mainMenuQuestionString = new("pause.mainMenuQuestion");

    public SettingWindow() : base(WindowId.PauseSetting)
    {
        ContinueButton = new AnimatedButton(this, ContinueGame);
        WikiButton = new AnimatedButton(this, WikiWindowOpen);
        RestartButton = new AnimatedButton(this, () => Ask(_restartString, _restartQuestionString, ReloadMission));
        MainMenuButton = new AnimatedButton(this, () => Ask(_mainMenuString, _mainMenuQuestionString, GoToMainMenu));
    }

    public AnimatedButton ContinueButton { get; }

    public AnimatedButton WikiButton { get; }

    public AnimatedButton RestartButton { get; }

    public AnimatedButton MainMenuButton { get; }

    public MapSettingUI MapSetting { get; private set; } = null!;

    /// <summary>
    /// Looked up at each use, and null while there is no window holder.
    /// </summary>
    private TimeWindow? Clock => Services.UIFactory.windowsGameHolder?.GetWindow<TimeWindow>();

    public override void Open()
    {
        base.Open();
        // MapSetting is made in OnAwake on this window's own object, so it has to exist before the
        // first Open.
        MapSetting.OpenWindow();
    }

    public override void Close()
    {
        base.Close();
        // Sits in Close so that the clock hears of it whichever way the window is closed, but not
        // when no game is playing.
        if (Services.GameFactory.MapGameController is { isGamePlaying: true })
            Clock?.ResumeFromMenu();
    }

    /// <summary>Leaves the game for the main menu, as the player or the end of the tutorial wants it.</summary>
    public void GoToMainMenu()
    {
        // The tutorial is finished while the game is still there, before LeaveToMenu is called.
        if (Services.Tutorial.IsTutorial)
            Services.Tutorial.FinishTutorial();
        Services.GameFactory.MapGameController?.LeaveToMenu();
    }

    protected override void OnAwake() =>
        MapSetting = SceneObject.With<MapSettingUI>(Owner);

    private static void Ask(LocalizedText title, LocalizedText question, Action accept)
    {
        var language = Languages.OfPlayer;
        // The action is only handed over here; it belongs to the player's acceptance, not to the
        // press of the button.
        UIPopupController.ShowSmallPopUp(new PopUpMessage(title[language], question[language]) { AcceptAction = accept });
    }

    private void ContinueGame()
    {
        Clock?.TimeOn();
        Close();
    }

    private void WikiWindowOpen()
    {
        // Without the wiki window nothing opens, and then no opening is reported either.
        if (Services.UIFactory.windowsGameHolder?.GetWindow(WindowId.GameWiki) is not { } wiki)
            return;
        wiki.Open();
        FirebaseInit.LogEvent(AnalyticsEvents.OpenWikiWindowEvent);
    }

    private void ReloadMission() => Services.GameFactory.MapGameController?.Restart();
}
