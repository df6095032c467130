/*
 * Checks the memory test made before a game: an unknown amount passes, and a refusal shows the
 * message box.
 */
using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Startup;

public sealed class MemoryTests : GameTest
{
    /// <summary>
    /// The bounds are exclusive: loading needs more than 300 megabytes and a new game more than 50,
    /// so 300 and 50 themselves are refused.
    /// </summary>
    [Theory]
    [InlineData(null, true, true)]
    [InlineData(300.5f, true, true)]
    [InlineData(300f, true, false)]
    [InlineData(50.5f, false, true)]
    [InlineData(50f, false, false)]
    public void Only_a_device_that_tells_of_too_little_memory_is_held_back(float? free, bool isLoad, bool isGood)
    {
        StartToMenu();
        Device.FreeMegabytes = () => free;
        Assert.Equal(isGood, ChackFreeRAM.IsGoodRam(isLoad));
        Assert.Equal(!isGood, MessageBox.IsActiveAndEnabled);
    }

    [Fact]
    public void The_machine_tells_what_others_have_left_of_its_memory() =>
        Assert.InRange(Device.FreeMegabytes()!.Value, 1, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1048576f - 1);
}
