namespace Kestrava.Engine;

/// <summary>What turns clips into sound. Its calls return at once; whatever takes time happens elsewhere.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a clip from its beginning. An unknown clip, or a machine without sound, gives a voice that has ended.</summary>
    IVoice Play(string clip, bool isLooping, float volume);

    /// <summary>Brings a clip into memory. The task fails when there is none of that name.</summary>
    Task Load(string clip);
}

/// <summary>One clip while it sounds.</summary>
public interface IVoice
{
    bool IsPlaying { get; }

    /// <summary>From 0, not to be heard, to 1.</summary>
    void SetVolume(float volume);

    void Stop();
}
