namespace Kestrava.Engine;

/// <summary>A source that plays one clip at a time, such as the music or the sounds of the interface.</summary>
public sealed class AudioChannel
{
    private IVoice? _voice;
    private bool _isMuted;
    private float _loudness = 1;

    public string Clip { get; set; } = "";

    /// <summary>Counts from the next <see cref="Play"/>.</summary>
    public bool IsLooping { get; set; }

    /// <summary>A muted channel plays on without being heard.</summary>
    public bool IsMuted
    {
        get => _isMuted;
        set
        {
            _isMuted = value;
            _voice?.SetVolume(Volume);
        }
    }

    /// <summary>From 0, not to be heard, to 1.</summary>
    public float Loudness
    {
        get => _loudness;
        set
        {
            _loudness = value;
            _voice?.SetVolume(Volume);
        }
    }

    public bool IsPlaying => _voice is { IsPlaying: true };

    private float Volume => IsMuted ? 0 : Loudness;

    /// <summary>Plays the clip from its beginning; what still sounds here ends.</summary>
    public void Play()
    {
        Stop();
        _voice = Audio.Output.Play(Clip, IsLooping, Volume);
    }

    public void Stop()
    {
        _voice?.Stop();
        _voice = null;
    }
}
