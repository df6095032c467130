using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Startup;

public sealed class MemoryTests : GameTest
{
    [Theory]
    [InlineData(null, true)]
    [InlineData(300.5f, true)]
    [InlineData(300f, false)]
    public void Only_a_device_that_tells_of_too_little_memory_is_held_back(float? free, bool isGood)
    {
        StartToMenu();
        Device.FreeMegabytes = free;
        Assert.Equal(isGood, ChackFreeRAM.IsGoodRam());
        Assert.Equal(!isGood, MessageBox.IsActiveAndEnabled);
    }
}
