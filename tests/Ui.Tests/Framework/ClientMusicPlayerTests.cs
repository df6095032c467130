using Kestrava.Engine;
using Kestrava.Engine.Tests.Sound;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Tests.Framework;

public sealed class ClientMusicPlayerTests : GameTest
{
    private readonly SoundRecorder _sound = new();

    public ClientMusicPlayerTests() => Audio.Output = _sound;

    [Fact]
    public void Effects_share_two_channels()
    {
        Start();
        ClientMusicPlayer.PlayWarDeclareSound();
        ClientMusicPlayer.PlayClickSound();
        Assert.Equal(["warDeclare", "ClickButton1"], _sound.Heard);

        // Both are busy: the new effect takes the place of the last one of its kind.
        ClientMusicPlayer.PlayShieldSound();
        Assert.Equal(["ClickButton1", "shieldSound"], _sound.Heard);

        _sound.StopAll();
        ClientMusicPlayer.PlayShieldSound();
        ClientMusicPlayer.PlayShieldSound();
        Assert.Equal(["shieldSound", "shieldSound"], _sound.Heard);

        _sound.StopAll();
        ClientMusicPlayer.PlayShieldSound();
        ClientMusicPlayer.PlayWarDeclareSound();
        Assert.Equal(["warDeclare"], _sound.Heard);
    }

    [Fact]
    public void Questions_in_a_row_ring_once()
    {
        StartToMenu();
        for (var i = 0; i < 3; i++)
            UIPopupController.ShowSmallPopUp(new("Title", $"{i}"));
        for (var i = 0; i < 3; i++)
        {
            Run(3);
            Assert.Equal($"{i}", MessageBox.Body);
            Press(MessageBox.AcceptButton);
        }
        Assert.Single(_sound.Voices, voice => voice.Clip == "pieceDiplomaticEvent");

        Run(3);
        UIPopupController.ShowSmallPopUp(new("Title", "Later"));
        Assert.Equal(2, _sound.Voices.Count(voice => voice.Clip == "pieceDiplomaticEvent"));
    }

    [Fact]
    public void The_preferences_say_how_loud_everything_is_and_the_music_in_it()
    {
        Preferences.SetFloat("MasterVolume", 0.5f);
        Preferences.SetFloat("MusicVolume", 0.25f);
        Start();
        ClientMusicPlayer.PlayThemeMusic(restart: false, isWar: false);
        Run(0.1f);
        AudioMixerConfigurator.Init(new ClientPrefs());
        ClientMusicPlayer.PlayShieldSound();
        Assert.Equal([0.125f, 0.5f], _sound.Voices.Select(voice => voice.Volume));
    }

    [Fact]
    public void Muted_effects_leave_music_and_speech_to_be_heard()
    {
        Preferences.SetInt("effects", 0);
        Device.LanguageCode = "en";
        Start();
        ClientMusicPlayer.PlayClickSound();
        ClientMusicPlayer.PlayTutorialSpeach("lesson");
        ClientMusicPlayer.PlayShopMusic();
        Run(0.1f);
        Assert.Equal(["lesson", "ShopMusic"], _sound.Heard);

        ClientMusicPlayer.OffSound();
        Assert.Equal(["lesson"], _sound.Heard);
        Device.LanguageCode = "uk";
        ClientMusicPlayer.PlayTutorialSpeach("next lesson");
        Assert.Equal(["lesson"], _sound.Heard);
    }

    [Fact]
    public void A_theme_that_loads_slowly_gives_way_to_a_later_one()
    {
        Start();
        var slowly = new TaskCompletionSource();
        _sound.Loading["mainThemeMusicWar"] = slowly.Task;
        ClientMusicPlayer.PlayThemeMusic(restart: false, isWar: true);
        ClientMusicPlayer.PlayThemeMusic(restart: false, isWar: false);
        Run(0.1f);
        slowly.SetResult();
        Run(0.1f);
        Assert.Equal(["mainThemeMusicPeace"], _sound.Heard);

        ClientMusicPlayer.PlayThemeMusic(restart: false, isWar: false);
        Run(0.1f);
        Assert.Single(_sound.Voices);
        ClientMusicPlayer.StopPlayingMainTrack();
        Assert.Empty(_sound.Heard);
    }

    [Theory]
    [InlineData(ArmyUnitType.Tank, UnitPeriod.Period1985_2025, "turboTankMoveSound", "oldTankShotSound")]
    [InlineData(ArmyUnitType.Tank, UnitPeriod.Period1955_1965, "oldTankMoveSound", "newTankShotExplosionSound")]
    [InlineData(ArmyUnitType.Bomber, UnitPeriod.Period1975_1985, "propellerPlaneFlySound", "rocketFlySound2")]
    [InlineData(ArmyUnitType.Fighter, UnitPeriod.Period1975_1985, "jetFlySound", "rocketFlySound2")]
    public void Units_sound_by_type_and_period(ArmyUnitType type, UnitPeriod period, string move, string shot)
    {
        Start();
        ClientMusicPlayer.PlayMoveSound(type, period);
        Assert.Equal([move], _sound.Heard);
        _sound.StopAll();
        ClientMusicPlayer.PlayShootSound(type, period);
        Assert.Equal([shot], _sound.Heard);
    }

    private static void Start() => new SceneObject("Music").AddComponent<ClientMusicPlayer>();
}
