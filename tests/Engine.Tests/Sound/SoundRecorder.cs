namespace Kestrava.Engine.Tests.Sound;

/// <summary>Stands in for the loudspeakers and remembers what was played.</summary>
public sealed class SoundRecorder : IAudioOutput
{
    public List<Voice> Voices { get; } = [];

    /// <summary>What a listener would hear now.</summary>
    public IEnumerable<string> Heard => Voices.Where(voice => voice is { IsPlaying: true, Volume: > 0 }).Select(voice => voice.Clip);

    /// <summary>Clips that take their time to load; all others are there at once.</summary>
    public Dictionary<string, Task> Loading { get; } = [];

    public IVoice Play(string clip, bool isLooping, float volume)
    {
        Voices.Add(new Voice(clip) { Volume = volume });
        return Voices[^1];
    }

    public Task Load(string clip) => Loading.GetValueOrDefault(clip, Task.CompletedTask);

    public void StopAll() => Voices.ForEach(voice => voice.Stop());

    public sealed class Voice(string clip) : IVoice
    {
        public string Clip { get; } = clip;

        public float Volume { get; set; }

        public bool IsPlaying { get; private set; } = true;

        public void SetVolume(float volume) => Volume = volume;

        public void Stop() => IsPlaying = false;
    }
}
