/*
 * Plays clips on a SoundRecorder and checks the voices it recorded; EngineTest.Dispose restores
 * the former output.
 */
namespace Kestrava.Engine.Tests.Sound;

public sealed class AudioChannelTests : EngineTest
{
    private readonly SoundRecorder _sound = new();

    public AudioChannelTests() => Audio.Output = _sound;

    [Fact]
    public void A_channel_plays_one_clip_at_a_time_and_mutes_it_without_stopping()
    {
        var channel = new AudioChannel { Clip = "peace", IsLooping = true };
        Assert.False(channel.IsPlaying);

        channel.Play();
        channel.IsMuted = true;
        Assert.True(channel.IsPlaying);
        Assert.Equal(0, _sound.Voices[0].Volume);

        channel.Clip = "war";
        channel.Play();
        Assert.False(_sound.Voices[0].IsPlaying);
        // The new clip gets a voice of its own, which starts at volume 0 because the channel is
        // still muted.
        Assert.Equal(("war", 0f), (_sound.Voices[1].Clip, _sound.Voices[1].Volume));

        channel.IsMuted = false;
        Assert.Equal(1, _sound.Voices[1].Volume);
        channel.Stop();
        Assert.False(channel.IsPlaying);
    }
}
