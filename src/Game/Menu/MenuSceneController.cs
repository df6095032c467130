using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Menu;

/// <summary>Runs the main menu and starts every kind of game from it.</summary>
public sealed partial class MenuSceneController : Component
{
    private const float SecondsUntilLanguages = 0.3f;
    private const float SecondsUntilOffer = 3;

    private GameServices _services = null!;
    private GameStateMachine _gameStateMachine = null!;

    /// <summary>The world behind the menu.</summary>
    public MenuMap Map { get; private set; } = null!;

    public DailyRewardService DailyRewards { get; private set; } = null!;

    public void Init(GameServices services, GameStateMachine gameStateMachine)
    {
        _services = services;
        _gameStateMachine = gameStateMachine;
        DailyRewards = Owner.AddComponent<DailyRewardService>();
        DailyRewards.Init(services);
        Map = Scenes.Find<MenuMap>()!;
        StartFlow();
        ClientMusicPlayer.PlayThemeMusic(restart: false, isWar: true);
    }

    /// <summary>Starts a new game with the country, period and difficulty that the profile holds.</summary>
    public void StartSandBoxGame()
    {
        if (!ChackFreeRAM.IsGoodRam(isLoad: true))
            return;
        if (_services.GameData.IsFirstTimeUser())
            _services.GameData.SetFirstTimeUserFalse();
        _services.Tutorial.IsTutorial = false;
        _gameStateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
        _gameStateMachine.Enter<LoadMapState>();
    }

    /// <summary>Starts a mission of the campaign, in its own time and at the first difficulty.</summary>
    public void StartScenarioGame(MissionData mission)
    {
        if (!ChackFreeRAM.IsGoodRam(isLoad: true))
            return;
        var profile = _services.GameData;
        FirebaseInit.StartCampaignMission(mission);
        profile.GameComplicationData = _services.StaticData.GameComplicationDatas[0];
        // Countries are looked up in the period that is set.
        profile.SetPeriodType(_services.StaticData.GetPeriodOf(mission.startYear));
        profile.PlayerCountryConfig = _services.StaticData.GetCountryConfigStatic(mission.countryIndex);
        profile.SetStartArmyBool(false);
        _services.Tasks.selectedMissionData = mission;
        _services.Tutorial.IsTutorial = false;
        _gameStateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Scenario;
        _gameStateMachine.Enter<LoadMapState>();
    }

    /// <summary>Goes on with a saved game.</summary>
    public void StartSavedGame(MapData mapData)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.LoadGameTryEvent);
        _gameStateMachine.GetState<GameLoopState>().GoOnWith(mapData);
        _gameStateMachine.Enter<LoadMapState>();
    }

    /// <summary>Leads to a battle of its own.</summary>
    public void DirectBattleRegimeStart()
    {
        _gameStateMachine.GetState<GameLoopState>().gameRegime = GameRegime.DirectBattle;
        _gameStateMachine.Enter<LoadTurnBaseCombatState>();
    }

    /// <summary>Leads Norway through the lessons.</summary>
    public void StartTutorial()
    {
        if (!ChackFreeRAM.IsGoodRam(isLoad: true))
            return;
        var profile = _services.GameData;
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialStartEvent);
        profile.GameComplicationData = _services.StaticData.GameComplicationDatas[0];
        profile.SetPeriodType(PeriodType.Period2025);
        profile.PlayerCountryConfig = _services.StaticData.GetCountryConfigStatic(LessonPlaces.Player);
        _services.Tutorial.StartTutirial();
        _gameStateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Tutorial;
        _gameStateMachine.Enter<LoadMapState>();
    }

    /// <summary>The adviser offers to teach a new player, and notes when he came.</summary>
    public void StartFirstTimeTutorial()
    {
        NoteSignUp();
        StartRoutine(OfferLessons());
    }

    /// <summary>The player has chosen another language: the offer to teach him is made again in that.</summary>
    public void RepeatOffer()
    {
        if (_services.Tutorial.IsOffered)
            SayOffer();
    }

    /// <summary>What was said in the menu is not meant for the game that follows.</summary>
    protected override void OnDestroyed()
    {
        UIPopupController.CloseAllPopUp();
        _services.Tutorial.IsOffered = false;
    }

    private IEnumerator<Wait> OfferLessons()
    {
        yield return Wait.Seconds(SecondsUntilOffer);
        // His first rank is handed to him before.
        yield return Wait.While(() => UIPopupController.IsAsking);
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialFirstMessageShowEvent);
        _services.Tutorial.IsOffered = true;
        SayOffer();
    }

    private void SayOffer()
    {
        var says = _services.StaticData.TutorialConfigData;
        UIPopupController.ShowLowSidePopUp(new PopUpMessage(Advisor.Name, says.FirstTimeTxt_1[Languages.OfPlayer])
        {
            Informative = true,
            AcceptAction = AcceptLessons,
            CloseAction = () => _services.Tutorial.IsOffered = false,
        });
        Advisor.Speak(says.audio1);
    }

    private void AcceptLessons()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialFirstMessageCompletedEvent);
        _services.Screen.OpenCountryList();
    }

    private void NoteSignUp() => StartRoutine(FirebaseInit.GetFirebaseServerTime(now =>
    {
        if (Preferences.GetString("sign_up_time").Length == 0)
            Preferences.SetString("sign_up_time", now.ToString("o"));
    }));

    /// <summary>Runs before there is any window.</summary>
    private void StartFlow()
    {
        if (_services.GameData.IsFirstTimeUser())
            WelcomeNewPlayer();
        OfferCommunity();
    }

    /// <summary>Runs at every start until the first game, since the player may have left in the middle of it.</summary>
    private void WelcomeNewPlayer()
    {
        if (Preferences.Has("Language") || TakeLanguageOfDevice())
            StartFirstTimeTutorial();
        else
            StartRoutine(AskForLanguage());
    }

    /// <summary>False if the game does not speak it.</summary>
    private bool TakeLanguageOfDevice()
    {
        Log.Info($"Init language {Device.LanguageCode}");
        var language = Languages.Codes.ToList().IndexOf(Device.LanguageCode);
        if (language >= 0)
            _services.GameData.SetGameLanguage(language);
        return language >= 0;
    }

    private IEnumerator<Wait> AskForLanguage()
    {
        yield return Wait.Seconds(SecondsUntilLanguages);
        _services.Screen.AskForLanguage();
    }
}
