using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Hud;

public sealed class TimeWindowTests : GameTest
{
    private readonly TimeWindow _clock;
    private readonly IGameData _gameData;

    public TimeWindowTests()
    {
        StartGame();
        _clock = Window<TimeWindow>();
        _gameData = Get<IGameData>();
        _gameData.ChangeBadge(7, addOrMinus: true);
    }

    [Fact]
    public void Fast_play_is_sold_for_ten_gold_and_begins_at_once()
    {
        SetGold(9.99f);
        AcceptOffer();
        Assert.False(_clock.IsFastIndicatorShown);

        SetGold(10);
        _clock.OnPause();
        AcceptOffer();
        Assert.Equal((0f, true, false), (_gameData.Gold, _clock.IsFastIndicatorShown, _clock.IsPauseShown));
    }

    /// <summary>The play button returns from fast play to what was before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_play_button_returns_to_the_state_before_fast_play(bool isPaused)
    {
        SetGold(10);
        AcceptOffer();
        _clock.OnPLay();
        if (isPaused)
            _clock.OnPause();
        _clock.TryFastPlay();
        Assert.True(_clock.IsFastIndicatorShown);
        _clock.OnPlayOnPause();
        Assert.Equal((isPaused, !isPaused), (_clock.IsPauseShown, _clock.IsPlayPictureShown));
    }

    [Fact]
    public void The_pause_key_stops_fast_play_and_takes_it_up_again()
    {
        SetGold(10);
        AcceptOffer();
        PressPauseKey();
        Assert.Equal((true, false), (_clock.IsPauseShown, _clock.IsFastIndicatorShown));
        PressPauseKey();
        Assert.Equal((false, true), (_clock.IsPauseShown, _clock.IsFastIndicatorShown));

        void PressPauseKey()
        {
            _clock.PauseKey.Press();
            Run(0.5f);
        }
    }

    [Fact]
    public void The_quit_button_asks_before_it_ends_the_program()
    {
        var hasQuit = false;
        Device.QuitRequested = () => hasQuit = true;
        _clock.closeBtn.Press();
        Run(0.5f);
        Assert.False(hasQuit);
        Accept();
        Assert.True(hasQuit);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Time_stands_still_behind_the_menu_and_then_goes_on_as_before(bool wasPaused)
    {
        if (wasPaused)
            _clock.OnPause();
        _clock.settingBtn.Press();
        Run(0.5f);
        Assert.True(_clock.IsPauseShown);
        Get<IUIFactory>().windowsGameHolder!.GetWindow(WindowId.PauseSetting)!.Close();
        Assert.Equal(wasPaused, _clock.IsPauseShown);
    }

    /// <summary>Three days pass in a second, and four times as many in fast play.</summary>
    [Theory]
    [InlineData("paused", 0, 0)]
    [InlineData("normal", 2, 4)]
    [InlineData("fast", 10, 14)]
    public void Time_holds_until_a_question_is_answered_and_then_goes_on_as_before(string speed, int fewest, int most)
    {
        SetGold(10);
        if (speed == "fast")
            AcceptOffer();
        else if (speed == "paused")
            _clock.OnPause();
        UIPopupController.ShowSmallPopUp(new("Question", ""));
        var day = Get<ITimeService>().AllDayCounter;
        Run(3);
        Assert.Equal(day, Get<ITimeService>().AllDayCounter);

        Accept();
        day = Get<ITimeService>().AllDayCounter;
        Run(1);
        Assert.InRange(Get<ITimeService>().AllDayCounter - day, fewest, most);
    }

    private static void Accept()
    {
        MessageBox.AcceptButton!.Press();
        Run(0.5f);
    }

    private void AcceptOffer()
    {
        _clock.TryFastPlay();
        Accept();
    }
}
