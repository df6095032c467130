namespace Kestrava.Engine;

/// <summary>What a timed routine yields to say when it goes on.</summary>
public abstract class Wait
{
    /// <summary>Until the next frame.</summary>
    public static Wait Frame { get; } = new FrameWait();

    /// <summary>Until everything else in this frame has run.</summary>
    public static Wait EndOfFrame { get; } = new EndOfFrameWait();

    /// <summary>Seconds of game time, which stands still while the engine's time scale is 0.</summary>
    public static Wait Seconds(float seconds) => new TimeWait(seconds, () => Clock.Time);

    /// <summary>Seconds that pass at any time scale.</summary>
    public static Wait RealSeconds(float seconds) => new TimeWait(seconds, () => Clock.RealTime);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    public static Wait While(Func<bool> condition) => new ConditionWait(() => !condition());

    /// <summary>Until the task has ended, well or badly; the routine looks at its outcome itself.</summary>
    public static Wait For(Task task) => new ConditionWait(() => task.IsCompleted);

    internal virtual bool IsForEndOfFrame => false;

    internal abstract bool IsOver { get; }

    private sealed class FrameWait : Wait
    {
        internal override bool IsOver => true;
    }

    private sealed class EndOfFrameWait : Wait
    {
        internal override bool IsForEndOfFrame => true;

        internal override bool IsOver => true;
    }

    private sealed class TimeWait(float seconds, Func<double> clock) : Wait
    {
        private readonly double _end = clock() + seconds;

        // Half a step of tolerance: a wait of one second ends after sixty steps, not sometimes after sixty-one.
        internal override bool IsOver => clock() >= _end - Clock.StepSeconds / 2;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver => condition();
    }
}
