using System.Collections.Concurrent;
using Kestrava.Engine;
using SoundFlow.Abstracts.Devices;
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Backends.MiniAudio.Devices;
using SoundFlow.Components;
using SoundFlow.Providers;
using SoundFlow.Structs;

namespace Kestrava.Desktop.Sound;

/// <summary>
/// Plays the game's clips on the machine's loudspeakers. Everything that could hold up the game, from finding the
/// device to reading files, happens on a thread of its own; without a device all calls pass quietly.
/// </summary>
internal sealed class AudioOutput : IAudioOutput
{
    // A null configuration made sounds come two seconds late on some sound servers.
    private static readonly MiniAudioDeviceConfig _deviceConfig = new() { PeriodSizeInMilliseconds = 20, Periods = 3 };

    private readonly ArtArchive _archive;
    private readonly BlockingCollection<Action> _orders = [];
    private readonly ConcurrentDictionary<string, byte[]> _clips = [];
    private readonly AudioFormat _format = AudioFormat.DvdHq;
    private MiniAudioEngine? _engine;
    private AudioPlaybackDevice? _device;

    public AudioOutput(ArtArchive archive)
    {
        _archive = archive;
        new Thread(Work) { Name = "Sound", IsBackground = true }.Start();
    }

    public IVoice Play(string clip, bool isLooping, float volume)
    {
        var voice = new Voice(this, volume);
        _orders.Add(() => Start(voice, clip, isLooping));
        return voice;
    }

    public Task Load(string clip) => Task.Run(() => Read(clip));

    private void Work()
    {
        OpenDevice();
        foreach (var order in _orders.GetConsumingEnumerable())
            Guarded.Run(order);
    }

    private void OpenDevice()
    {
        try
        {
            _engine = new MiniAudioEngine();
            _device = _engine.InitializePlaybackDevice(null, _format, _deviceConfig);
            _device.Start();
        }
        catch (Exception exception)
        {
            // A missing library, server or device all end here; a game without sound is still a game.
            _device = null;
            Log.Info($"There is no sound: {exception.Message}");
        }
    }

    private void Start(Voice voice, string clip, bool isLooping)
    {
        if (_device is null || _engine is null || !voice.IsPlaying)
        {
            voice.End();
            return;
        }
        try
        {
            var provider = new StreamDataProvider(_engine, _format, new MemoryStream(Read(clip), writable: false));
            voice.Begin(new SoundPlayer(_engine, _format, provider) { IsLooping = isLooping }, _device);
        }
        catch (Exception exception)
        {
            voice.End();
            Log.Warning($"The sound \"{clip}\" cannot be played: {exception.Message}");
        }
    }

    private byte[] Read(string clip) =>
        _clips.GetOrAdd(clip, name => _archive.Read($"{name}.wav") ?? throw new FileNotFoundException("There is no such clip."));

    /// <summary>A clip from the moment it is asked for. Its player is touched by the sound thread alone.</summary>
    private sealed class Voice(AudioOutput output, float volume) : IVoice
    {
        private volatile float _volume = volume;
        private volatile bool _isPlaying = true;
        private SoundPlayer? _player;
        private AudioPlaybackDevice? _device;

        public bool IsPlaying => _isPlaying;

        public void SetVolume(float volume)
        {
            _volume = volume;
            output._orders.Add(() =>
            {
                if (_player is not null)
                    _player.Volume = volume;
            });
        }

        public void Stop()
        {
            _isPlaying = false;
            output._orders.Add(End);
        }

        public void Begin(SoundPlayer player, AudioPlaybackDevice device)
        {
            (_player, _device) = (player, device);
            player.Volume = _volume;
            // The end is told on the device's own thread, which must not be the one to take its player apart.
            player.PlaybackEnded += (_, _) => output._orders.Add(End);
            device.MasterMixer.AddComponent(player);
            player.Play();
        }

        public void End()
        {
            _isPlaying = false;
            if (_player is null)
                return;
            _device!.MasterMixer.RemoveComponent(_player);
            _player.Dispose();
            _player = null;
        }
    }
}
