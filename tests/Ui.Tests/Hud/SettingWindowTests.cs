using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Hud;

public sealed class SettingWindowTests : GameTest
{
    private readonly MapGameController _player;
    private readonly SettingWindow _window;

    public SettingWindowTests()
    {
        _player = StartGame();
        _window = Window<SettingWindow>();
        _window.Open();
        Run(0.1f);
    }

    private static GameStateMachine States => Get<IGameFactory>().StateMachine;

    private MapSettingUI Settings => _window.MapSetting;

    [Fact]
    public void Settings_reach_the_game_only_when_they_are_applied()
    {
        Assert.False(Settings.ApplyButton.Interactable);
        Settings.MapTransparent.Value = 100;
        Settings.Chaos.Value = 0.9f;
        Press(Settings.ShowBuildings.Button);
        Assert.True(Settings.ApplyButton.Interactable);
        Assert.Equal(180, _player.map.Look.mapTransparent);

        _window.Close();
        _window.Open();
        Assert.Equal((180, true, false), (Settings.MapTransparent.Value, Settings.ShowBuildings.IsOn, Settings.ApplyButton.Interactable));

        Settings.MapTransparent.Value = 100;
        Settings.PlayerCountryColour.Value = new Rgba(1, 0, 0, 1);
        Settings.Chaos.Value = 0.9f;
        Press(Settings.ApplyButton);
        Assert.Equal(new Rgba32(255, 0, 0, 100), _player.map.GetCountry(_player.CountryIndex)!.Colour);
        Assert.Equal(0.9f, Get<IAISettingsService>().CurrentAISettings.chaos);
        Assert.Contains("\"mapTransparent\":100", Preferences.GetString("MapSettings"));
        Assert.False(Settings.ApplyButton.Interactable);

        Press(Settings.ResetButton);
        Assert.Equal((180, 180), (Settings.MapTransparent.Value, _player.map.Look.mapTransparent));
        Assert.NotEqual(0.9f, Settings.Chaos.Value);
    }

    [Fact]
    public void The_menu_comes_after_the_game_was_taken_down()
    {
        UIPopupController.ShowSidePopUp(new PopUpMessage("", ""));
        Press(_window.MainMenuButton);
        Assert.True(_player.isGamePlaying);

        Press(MessageBox.AcceptButton!);
        Assert.True(GameLoop.StepUntil(() => States.ActiveState is LoadMenuState, 5));
        Assert.True(_player.isFinishedClear);
        Assert.False(PopUp<SidePopUp>().IsActiveAndEnabled);
    }

    [Fact]
    public void A_restart_begins_the_same_game_anew()
    {
        _player.countryConfig.CountryName = "Elsewhere";
        Run(5);
        Press(_window.RestartButton);
        Press(MessageBox.AcceptButton!);

        var factory = Get<IGameFactory>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true } next && next != _player, 30));
        Assert.Equal((_player.CountryIndex, "Norway"), (factory.MapGameController!.CountryIndex, factory.MapGameController.countryConfig.CountryName));
        Assert.Equal(1, Get<ITimeService>().Day);
        Assert.True(factory.MapGameController.map.IsActiveAndEnabled);
        Assert.False(_player.IsAlive);
    }
}
