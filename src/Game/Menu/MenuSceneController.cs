using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Menu;

/// <summary>Runs the main menu and starts every kind of game from it.</summary>
public sealed class MenuSceneController : Component
{
    private GameStateMachine _gameStateMachine = null!;

    public void Init(
        GameStateMachine gameStateMachine,
        IGameData gameData,
        IStaticDataService staticDataService,
        ISaveLoadService saveLoadService,
        ITutorialService tutorialService,
        IUIFactory uIFactory,
        INotificationService notificationService) => _gameStateMachine = gameStateMachine;

    /// <summary>Notes when the player came to the game for the first time.</summary>
    public void StartFirstTimeTutorial() => StartRoutine(FirebaseInit.GetFirebaseServerTime(now =>
    {
        if (Preferences.GetString("sign_up_time").Length == 0)
            Preferences.SetString("sign_up_time", now.ToString("o"));
    }));
}
