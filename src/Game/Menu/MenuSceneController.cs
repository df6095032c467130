using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Menu;

/// <summary>Runs the main menu and starts every kind of game from it.</summary>
public sealed class MenuSceneController : Component
{
    private const string GameScene = "GameScene";

    private ChackFreeRAM _chackFreeRAM = null!;
    private GameStateMachine _gameStateMachine = null!;
    private GameLoopState _gameLoopState = null!;
    private IGameData _gameData = null!;
    private ITutorialService _tutorialService = null!;

    public void Init(
        GameStateMachine gameStateMachine,
        IGameData gameData,
        IStaticDataService staticDataService,
        ISaveLoadService saveLoadService,
        ITutorialService tutorialService,
        IUIFactory uIFactory,
        INotificationService notificationService)
    {
        _gameStateMachine = gameStateMachine;
        _gameLoopState = gameStateMachine.GetState<GameLoopState>();
        _gameData = gameData;
        _tutorialService = tutorialService;
    }

    /// <summary>Starts a new game with the country, period and difficulty that the profile holds.</summary>
    public void StartSandBoxGame()
    {
        if (!_chackFreeRAM.IsGoodRam(isLoad: true))
            return;
        if (_gameData.IsFirstTimeUser())
            _gameData.SetFirstTimeUserFalse();
        _tutorialService.IsTutorial = false;
        StartOnMap(GameRegime.Sandbox);
    }

    /// <summary>Notes when the player came to the game for the first time.</summary>
    public void StartFirstTimeTutorial() => StartRoutine(FirebaseInit.GetFirebaseServerTime(now =>
    {
        if (Preferences.GetString("sign_up_time").Length == 0)
            Preferences.SetString("sign_up_time", now.ToString("o"));
    }));

    protected override void OnCreated() => _chackFreeRAM = Owner.AddComponent<ChackFreeRAM>();

    private void StartOnMap(GameRegime regime)
    {
        _gameLoopState.gameRegime = regime;
        _gameData.gameRegime = regime;
        _gameStateMachine.Enter<LoadMapState, string>(GameScene);
    }
}
