using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Hud;

/// <summary>
/// The clock of the game: date, play and pause, fast play. The calendar advances only through this window's frames,
/// so a closed clock stands still.
/// </summary>
public sealed partial class TimeWindow() : WindowBase(WindowId.Time)
{
    private static readonly LocalizedText _buyFastPlayAccessString = new("time.buyFastPlayAccess");
    private static readonly LocalizedText _fastPlayOfferString = new("time.fastPlayOffer");
    private static readonly LocalizedText _boughtFastPlayAccessString = new("time.boughtFastPlayAccess");
    private static readonly LocalizedText _fastPlayOverString = new("time.fastPlayOver");
    private static readonly LocalizedText _timeString = new("time.title");

    private bool _isPaused;
    private bool _wasFast;
    private bool _isMenuPause;

    // Time stands still until something is dealt with, not because the player wants it to.
    private bool _isGamePause;

    public AnimatedButton playNormalTimeScaleBtn { get; private set; } = null!;

    public AnimatedButton fastPlayBtn { get; private set; } = null!;

    /// <summary>For the keyboard: stops time at any speed, and lets it go on as it went before.</summary>
    public AnimatedButton PauseKey { get; private set; } = null!;

    public AnimatedButton settingBtn { get; private set; } = null!;

    public AnimatedButton closeBtn { get; private set; } = null!;

    [ObservableProperty]
    public partial string calendarTxt { get; private set; } = "";

    /// <summary>The overlay that says that time stands still.</summary>
    [ObservableProperty]
    public partial bool IsPauseShown { get; private set; }

    /// <summary>It makes way for a short message, which stands in the same place.</summary>
    [ObservableProperty]
    public partial bool IsPausePlateShown { get; private set; }

    /// <summary>The play button shows the picture of running time; it keeps its picture when fast play begins.</summary>
    [ObservableProperty]
    public partial bool IsPlayPictureShown { get; private set; }

    [ObservableProperty]
    public partial bool IsFastIndicatorShown { get; private set; }

    [ObservableProperty]
    public partial bool IsFastPlayAccessShown { get; private set; }

    /// <summary>The share of the bought fast play that is left.</summary>
    [ObservableProperty]
    public partial float FastPlayFill { get; private set; }

    /// <summary>A game that is loaded may have fast play left.</summary>
    public override void Open()
    {
        base.Open();
        IsFastPlayAccessShown = Services.Time.IsFastPlayAccess;
        UpdateFastPlayImage(Services.Time.FastPlayMonths - 1);
    }

    /// <summary>Holds time until <see cref="TimeOn"/>, or until the player lets it go on.</summary>
    public void Hold()
    {
        if (_isPaused)
            return;
        OnPause();
        _isGamePause = true;
    }

    /// <summary>Lets time go on as before, unless the player himself has stopped it.</summary>
    public void TimeOn()
    {
        if (_isPaused ? _isGamePause : Services.Time.isPause)
            GoOn();
    }

    public void OnPLay()
    {
        Resume();
        Services.Time.NormalPlayTimeScale();
        IsPlayPictureShown = true;
        IsFastIndicatorShown = false;
    }

    public void OnPause()
    {
        Scenes.Find<IPointerObserver>()?.UnColorizeSelectedProvince();
        _wasFast = _isPaused ? _wasFast : IsFastIndicatorShown;
        _isPaused = true;
        _isGamePause = false;
        IsPauseShown = true;
        Services.Time.OnPause(true);
        IsPlayPictureShown = false;
        IsFastIndicatorShown = false;
    }

    /// <summary>The play and pause button. From fast play it returns to what was before: normal play or the pause.</summary>
    public void OnPlayOnPause()
    {
        var plays = IsFastIndicatorShown ? !_isPaused && IsPlayPictureShown : _isPaused;
        if (plays)
            OnPLay();
        else
            OnPause();
    }

    public void TryFastPlay()
    {
        if (Services.Time.IsFastPlayAccess)
        {
            CallPlusTimeScale();
            return;
        }
        var language = Services.GameData.gameLanguage;
        var permission = Services.Time.MayBuyFastPlay();
        UIPopupController.ShowSmallPopUp(new(_timeString[language], $"{_buyFastPlayAccessString[language]}\n{_fastPlayOfferString[language]}")
        {
            Price = (int)permission.Price[0].currentValue,
            IsTooDear = !permission.IsGiven,
            AcceptAction = TryBuyFastPlay,
        });
    }

    /// <summary>The bought months are over: time goes on as usual.</summary>
    public void FinishFastPlay()
    {
        OnPLay();
        IsFastPlayAccessShown = false;
        IsFastIndicatorShown = false;
        UIPopupController.ShowToast(_fastPlayOverString[Services.GameData.gameLanguage], 3);
    }

    /// <summary>Makes sure that the map stands still at the end of a frame that has paused the calendar.</summary>
    public void CheckIfIsPause()
    {
        if (IsActiveAndEnabled)
            StartRoutine(PauseMapAtEndOfFrame());
    }

    public void OnSetting()
    {
        // Some windows would cover the menu.
        var windows = Services.UIFactory.windowsGameHolder;
        windows?.CloseAllWindow();
        windows?.GetWindow(WindowId.PauseSetting)?.Open();
    }

    /// <summary>Lets time go on as before, if it stands still only for the game's menu.</summary>
    public void ResumeFromMenu()
    {
        if (_isMenuPause && _isPaused)
            StopOrGoOn();
        _isMenuPause = false;
    }

    protected override void OnAwake()
    {
        playNormalTimeScaleBtn = new AnimatedButton(this, OnPlayOnPause);
        fastPlayBtn = new AnimatedButton(this, TryFastPlay);
        PauseKey = new AnimatedButton(this, StopOrGoOn);
        settingBtn = new AnimatedButton(this, PauseForMenu);
        closeBtn = new AnimatedButton(this, QuitQuestion.Quit);
    }

    protected override void SubscribeUpdates()
    {
        var time = Services.Time;
        time.OnDateChanged.Add(ShowDate);
        time.OnPaused.Add(CheckIfIsPause);
        time.OnFastPlayOver.Add(FinishFastPlay);
        time.OnUpdateFastPlayAccessEvent.Add(UpdateFastPlayImage);
        // The game may have begun before the window could listen.
        ShowDate();
    }

    protected override void Cleanup()
    {
        var time = Services.Time;
        time.OnDateChanged.Remove(ShowDate);
        time.OnPaused.Remove(CheckIfIsPause);
        time.OnFastPlayOver.Remove(FinishFastPlay);
        time.OnUpdateFastPlayAccessEvent.Remove(UpdateFastPlayImage);
    }

    protected override void OnFrame()
    {
        Services.Time.UpdateTime();
        IsPausePlateShown = IsPauseShown && UIPopupController.Find<ToastPopUp>(PopUpSlot.Toast) is not { IsActiveAndEnabled: true };
    }

    private void ShowDate() => calendarTxt = new TimeData(Services.Time.Year, Services.Time.Month, Services.Time.Day).Text;

    private void PauseForMenu()
    {
        if (!_isPaused)
        {
            OnPause();
            _isMenuPause = true;
        }
        OnSetting();
    }

    private void StopOrGoOn()
    {
        if (!_isPaused)
            OnPause();
        else
            GoOn();
    }

    private void GoOn()
    {
        if (_wasFast && Services.Time.IsFastPlayAccess)
            CallPlusTimeScale();
        else
            OnPLay();
    }

    private void Resume()
    {
        _isPaused = false;
        IsPauseShown = false;
        Services.Time.OnPause(false);
    }

    private void CallPlusTimeScale()
    {
        Resume();
        Services.Time.FastPlayTimeScale();
        IsFastIndicatorShown = true;
    }

    private void TryBuyFastPlay()
    {
        var language = Services.GameData.gameLanguage;
        var permission = Services.Time.BuyFastPlay();
        if (!permission.IsGiven)
        {
            Services.GameFactory.MapGameController!.Refuse(permission);
            return;
        }
        FirebaseInit.LogEvent(AnalyticsEvents.BuyFastPlayEvent);
        UIPopupController.ShowToast(_boughtFastPlayAccessString[language], 2);
        IsFastPlayAccessShown = true;
        FastPlayFill = 1;
        CallPlusTimeScale();
    }

    // One more than the months bought, so that the fill already shrinks with the first month.
    private void UpdateFastPlayImage(float monthsLeft) => FastPlayFill = monthsLeft / (Services.Time.fastPlayMaxMonthAccess + 1);

    private IEnumerator<Wait> PauseMapAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        if (Services.Time.isPause && WorldMap.Current is { } map)
            map.IsPaused = true;
    }
}
