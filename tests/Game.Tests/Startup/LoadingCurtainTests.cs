/*
 * Checks that the fading curtain obeys the latest of Show and Hide, even when the calls overlap.
 */
using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Startup;

public sealed class LoadingCurtainTests : GameTest
{
    [Fact]
    public void A_curtain_that_closes_while_it_still_opens_stays_closed()
    {
        var curtain = new SceneObject("Curtain").AddComponent<LoadingCurtain>();
        curtain.Show();
        curtain.Hide();
        Run(0.5f);
        Assert.InRange(curtain.Alpha, 0.2f, 0.8f);

        // Called halfway through the fade, so the unfinished Hide must not switch the closed
        // curtain off later.
        curtain.Show();
        Run(3);
        Assert.True(curtain.IsClosed && curtain.IsActiveAndEnabled);

        curtain.Hide();
        Assert.True(GameLoop.StepUntil(() => !curtain.IsActiveAndEnabled, 1.2f));
    }
}
