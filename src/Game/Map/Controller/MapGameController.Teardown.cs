using Kestrava.Engine;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

/// <summary>Takes the game down, so that the next one in the same run finds no trace of it.</summary>
public sealed partial class MapGameController
{
    private bool _isClearing;

    /// <summary>The last teardown has ended; only then may the menu be loaded.</summary>
    public bool isFinishedClear { get; private set; }

    public void Clear()
    {
        if (_isClearing)
            return;
        _isClearing = true;
        StopAllRoutines();
        LeaveCalendar();
        StartRoutine(TakeDown());
    }

    /// <summary>Ends the game and opens the main menu.</summary>
    public void LeaveToMenu() => Leave(() => _gameStateMachine.Enter<LoadMenuState>());

    /// <summary>Ends the game and begins it again from its first day.</summary>
    public void Restart()
    {
        var start = _staticDataService.GetCountryConfigStatic(CountryIndex);
        Leave(() =>
        {
            _gameData.PlayerCountryConfig = start;
            _gameStateMachine.Enter<LoadMapState>();
        });
    }

    private void Leave(Action goOn)
    {
        if (_isClearing)
            return;
        // Questions of this game must not be answered in the next.
        UIPopupController.CloseAllPopUp();
        Clear();
        StartRoutine(GoOnWhenClear(goOn));
    }

    private IEnumerator<Wait> GoOnWhenClear(Action goOn)
    {
        yield return Wait.Until(() => isFinishedClear);
        goOn();
    }

    private IEnumerator<Wait> TakeDown()
    {
        _loadingCurtain?.Show();
        isFinishedClear = false;
        isGamePlaying = false;
        yield return Wait.EndOfFrame;

        ClientMusicPlayer.StopPlayingMainTrack();
        techTree.Clear();
        ClearServices();
        _monthCounter = 0;
        WarMonthCounter = 0;
        yield return Wait.EndOfFrame;

        map.Owner.SetActive(false);
        _isClearing = false;
        isFinishedClear = true;
    }

    private void ClearServices()
    {
        CloseScreen();
        _countryAIService.Clear();
        _buildingService.Clear();
        _resourceCalculator.Clear();
        army.Clear();
        timeService.Clear();
        diplomacyService.Clear();
        _uIFactory.windowsGameHolder?.GetWindow(WindowId.Time)?.Close();
        _isWar = false;
        messegesService.Clear();
        _gameData.Clear();
    }
}
