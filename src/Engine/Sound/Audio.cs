namespace Kestrava.Engine;

/// <summary>The way to the loudspeakers. It is silent until the window, or a test, puts an output here.</summary>
public static class Audio
{
    public static IAudioOutput Output { get; set; } = new Silence();

    private sealed class Silence : IAudioOutput, IVoice
    {
        public bool IsPlaying => false;

        public IVoice Play(string clip, bool isLooping, float volume) => this;

        public Task Load(string clip) => Task.CompletedTask;

        public void SetVolume(float volume)
        {
        }

        public void Stop()
        {
        }
    }
}
