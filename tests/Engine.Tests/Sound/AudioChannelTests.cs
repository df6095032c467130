namespace Kestrava.Engine.Tests.Sound;

public sealed class AudioChannelTests : EngineTest
{
    private readonly List<Voice> _voices = [];

    public AudioChannelTests() => Audio.Output = new Output(_voices);

    [Fact]
    public void A_channel_plays_one_clip_at_a_time_and_mutes_it_without_stopping()
    {
        var channel = new AudioChannel { Clip = "peace", IsLooping = true };
        Assert.False(channel.IsPlaying);

        channel.Play();
        channel.IsMuted = true;
        Assert.True(channel.IsPlaying);
        Assert.Equal(0, _voices[0].Volume);

        channel.Clip = "war";
        channel.Play();
        Assert.False(_voices[0].IsPlaying);
        Assert.Equal(("war", 0), (_voices[1].Clip, _voices[1].Volume));

        channel.IsMuted = false;
        Assert.Equal(1, _voices[1].Volume);
        channel.Stop();
        Assert.False(channel.IsPlaying);
    }

    private sealed class Output(List<Voice> voices) : IAudioOutput
    {
        public IVoice Play(string clip, bool isLooping, float volume)
        {
            voices.Add(new Voice { Clip = clip, Volume = volume });
            return voices[^1];
        }

        public Task Load(string clip) => Task.CompletedTask;
    }

    private sealed class Voice : IVoice
    {
        public required string Clip { get; init; }

        public float Volume { get; set; }

        public bool IsPlaying { get; private set; } = true;

        public void SetVolume(float volume) => Volume = volume;

        public void Stop() => IsPlaying = false;
    }
}
