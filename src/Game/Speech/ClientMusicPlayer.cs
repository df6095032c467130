using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>
/// Everything the game lets be heard goes through here, one operation for each sound. Where no player stands, all
/// stay silent. Music, effects, the interface and the advisor's voice have a channel each.
/// </summary>
public sealed partial class ClientMusicPlayer : Singletone<ClientMusicPlayer>
{
    private const string SoundKey = "sound";
    private const string EffectsKey = "effects";

    private readonly AudioChannel _music = new();
    private readonly AudioChannel _gameEffects = new();
    private readonly AudioChannel _uiEffects = new();
    private readonly AudioChannel _speech = new();

    private string _wantedMusic = "";

    public static void OnSound() => Instance?.Mute(music: false);

    public static void OffSound() => Instance?.Mute(music: true);

    public static void OnEffects() => Instance?.MuteEffects(false);

    public static void OffEffects() => Instance?.MuteEffects(true);

    public static void PlayThemeMusic(bool restart, bool isWar) =>
        Instance?.PlayMusic(isWar ? "mainThemeMusicWar" : "mainThemeMusicPeace", restart);

    public static void PlayTurnBaseThemeMusic() => Instance?.PlayMusic("combatMusic");

    public static void PlayShopMusic() => Instance?.PlayMusic("ShopMusic");

    public static void StopPlayingMainTrack() => Instance?.PlayMusic("");

    /// <summary>Lets the advisor speak. His words are recorded in English only, so others read them.</summary>
    public static void PlayTutorialSpeach(string clip)
    {
        if (Device.LanguageCode == "en" && Instance is { } player)
            PlayTrack(player._speech, clip, looping: false, restart: false);
    }

    /// <summary>Sets how loud everything is and, as a part of that, the music.</summary>
    public static void SetLoudness(float overall, float music)
    {
        if (Instance is not { } player)
            return;
        player._music.Loudness = overall * music;
        player._gameEffects.Loudness = player._uiEffects.Loudness = player._speech.Loudness = overall;
    }

    protected override void OnAwake()
    {
        Mute(Preferences.GetInt(SoundKey, 1) == 0);
        MuteEffects(Preferences.GetInt(EffectsKey, 1) == 0);
    }

    private static void PlayTrack(AudioChannel channel, string clip, bool looping, bool restart)
    {
        if (channel.IsPlaying && channel.Clip == clip && !restart)
            return;
        channel.Clip = clip;
        channel.IsLooping = looping;
        channel.Play();
    }

    /// <summary>
    /// Plays on the first channel or, while that one is busy, on the second; a different clip then ends on the first.
    /// With both busy it takes the first. So a new sound is always heard and cuts off the last of its kind.
    /// </summary>
    private static void PlayEffect(AudioChannel first, AudioChannel second, string clip)
    {
        if (!first.IsPlaying || second.IsPlaying)
        {
            PlayTrack(first, clip, looping: false, restart: true);
            return;
        }
        PlayTrack(second, clip, looping: false, restart: true);
        if (first.Clip != clip)
            first.Stop();
    }

    private static void PlayGameEffect(string clip)
    {
        if (Instance is { } player)
            PlayEffect(player._gameEffects, player._uiEffects, clip);
    }

    private static void PlayUiEffect(string clip)
    {
        if (Instance is { } player)
            PlayEffect(player._uiEffects, player._gameEffects, clip);
    }

    private void Mute(bool music) => _music.IsMuted = music;

    private void MuteEffects(bool muted) => _gameEffects.IsMuted = _uiEffects.IsMuted = muted;

    private void PlayMusic(string clip, bool restart = false)
    {
        _wantedMusic = clip;
        if (clip.Length == 0)
            _music.Stop();
        else
            StartRoutine(LoadThenPlay(clip, restart));
    }

    private IEnumerator<Wait> LoadThenPlay(string clip, bool restart)
    {
        var loading = Audio.Output.Load(clip);
        yield return Wait.For(loading);
        if (loading.Exception is { } failure)
            Log.Error($"Failed to load the music \"{clip}\": {failure.InnerException?.Message}");
        // A theme that loads slowly must not push aside one that was asked for later.
        else if (_wantedMusic == clip)
            PlayTrack(_music, clip, looping: true, restart);
    }
}
