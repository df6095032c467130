/*
 * Feeds the game loop uneven frame times and counts the fixed steps it makes of them.
 */
namespace Kestrava.Engine.Tests;

public sealed class GameLoopTests : EngineTest
{
    private const double Step = 1 / 60.0;

    /// <summary>Moving things would stand still for a frame and then leap.</summary>
    [Theory]
    [InlineData(0.97)]
    [InlineData(1)]
    public void Frames_that_come_unevenly_get_a_step_each(double averageSteps)
    {
        var steps = new List<int>();
        for (var frame = 0; frame < 600; frame++)
            steps.Add(GameLoop.Advance((averageSteps + (frame % 3 - 1) * 0.05) * Step));

        Assert.DoesNotContain(steps, count => count > 1);
        Assert.InRange(steps.Sum(), 600 * averageSteps - 1, 600 * averageSteps + 1);
    }
}
