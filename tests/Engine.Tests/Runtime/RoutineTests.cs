/*
 * Runs routines on a Host component and checks when they go on, wait, stop and fail. StartRoutine
 * runs the first part at once, and each GameLoop.Step then resumes those whose wait is over. The
 * small iterators at the end are the routines under test; two of them note their progress in
 * _calls.
 */
namespace Kestrava.Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly List<string> _calls = [];
    private readonly Host _host;

    /// <summary>
    /// The base constructor has already reset the loop by now, so the host belongs to the fresh
    /// one.
    /// </summary>
    public RoutineTests() => _host = new SceneObject("host").AddComponent<Host>();

    [Fact]
    public void The_first_part_runs_at_once_and_the_frames_end_comes_last()
    {
        _host.StartRoutine(EndOfFrame());
        _host.StartRoutine(TwoFrames());
        Assert.Equal(["end 0", "frame 0"], _calls);
        GameLoop.Step();
        // The routine waiting for the frame's end was started first and still resumes last.
        Assert.Equal(["end 0", "frame 0", "frame 1", "end 1"], _calls);
    }

    [Fact]
    public void A_routine_started_by_a_frame_hook_goes_on_in_the_next_frame()
    {
        _host.OnNextFrame = () => _host.StartRoutine(TwoFrames());
        GameLoop.Step();
        // The hook runs inside the frame, yet the new routine does only its first part there and
        // is not resumed until the next.
        Assert.Equal(["frame 0"], _calls);
        GameLoop.Step();
        Assert.Equal(["frame 0", "frame 1"], _calls);
    }

    [Theory]
    [InlineData(1f, 60, 60)]
    [InlineData(2f, 30, 60)]
    public void Game_seconds_follow_the_time_scale_and_real_seconds_do_not(float timeScale, int gameSteps, int realSteps)
    {
        Clock.TimeScale = timeScale;
        var game = _host.StartRoutine(One(Wait.Seconds(1)));
        var real = _host.StartRoutine(One(Wait.RealSeconds(1)));
        Assert.Equal(gameSteps, StepsUntil(game));
        // The real wait has been running during the first count, so only the remaining steps are
        // added: 30 + 30 at double speed, 60 + 0 at normal speed.
        Assert.Equal(realSteps, gameSteps + StepsUntil(real));
    }

    [Fact]
    public void It_ends_with_its_host_and_releases_who_waits_for_it()
    {
        // The condition never comes true, so only the end of its host can finish this routine.
        var inner = _host.StartRoutine(One(Wait.Until(() => false)));
        var outer = new SceneObject("other").AddComponent<Host>().StartRoutine(One(Wait.Until(() => inner.IsDone)));
        GameLoop.Step();
        Assert.False(outer.IsDone);
        // The other host stays active; its routine ends because it sees inner done, within the
        // same step.
        _host.Owner.SetActive(false);
        GameLoop.Step();
        Assert.True(inner.IsDone);
        Assert.True(outer.IsDone);
    }

    [Fact]
    public void It_may_stop_itself_and_may_fail_alone()
    {
        Routine? self = null;
        // The routine needs its own handle, which exists only once StartRoutine has returned. It
        // is passed as a function and asked for after the first wait.
        self = _host.StartRoutine(StopItself(() => self!));
        var failing = _host.StartRoutine(Fail());
        GameLoop.Step();
        Assert.True(self.IsDone);
        Assert.True(failing.IsDone);
        ExpectErrors("routine");
    }

    /// <summary>
    /// Counts the steps until the routine is done, 0 if it already is. One that never ends would
    /// keep this looping.
    /// </summary>
    private static int StepsUntil(Routine routine)
    {
        var steps = 0;
        for (; !routine.IsDone; steps++)
            GameLoop.Step();
        return steps;
    }

    private static IEnumerator<Wait> One(Wait wait)
    {
        yield return wait;
    }

    private static IEnumerator<Wait> StopItself(Func<Routine> self)
    {
        yield return Wait.Frame;
        self().Stop();
        yield return Wait.Frame;
    }

    private static IEnumerator<Wait> Fail()
    {
        yield return Wait.Frame;
        throw new InvalidOperationException("routine");
    }

    private IEnumerator<Wait> EndOfFrame()
    {
        _calls.Add("end 0");
        yield return Wait.EndOfFrame;
        _calls.Add("end 1");
    }

    private IEnumerator<Wait> TwoFrames()
    {
        _calls.Add("frame 0");
        yield return Wait.Frame;
        _calls.Add("frame 1");
        yield return Wait.Frame;
    }

    private sealed class Host : Component
    {
        public Action? OnNextFrame { get; set; }

        protected override void OnFrame()
        {
            // Cleared before the call, so the action runs once and may set another for the next
            // frame.
            var action = OnNextFrame;
            OnNextFrame = null;
            action?.Invoke();
        }
    }
}
