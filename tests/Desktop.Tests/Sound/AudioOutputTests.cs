using Kestrava.Desktop.Sound;
using Kestrava.Engine.Tests;

namespace Kestrava.Desktop.Tests.Sound;

public sealed class AudioOutputTests : EngineTest
{
    private readonly ArtArchive _clips = new("sounds.zip");

    /// <summary>Holds with and without loudspeakers: the build machines have none.</summary>
    [Fact]
    public void A_clip_that_is_missing_ends_quietly()
    {
        var output = new AudioOutput(_clips);

        var voice = output.Play("missing", isLooping: false, volume: 1);

        Assert.True(SpinWait.SpinUntil(() => !voice.IsPlaying, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public async Task The_music_can_be_loaded_ahead()
    {
        var output = new AudioOutput(_clips);

        await output.Load("mainThemeMusicPeace");

        await Assert.ThrowsAsync<FileNotFoundException>(() => output.Load("missing"));
    }
}
