namespace Kestrava.Engine;

/// <summary>The engine's time. It moves in fixed steps, so a simulated year and a played year are the same.</summary>
public static class Clock
{
    public const double StepSeconds = 1.0 / 60;

    /// <summary>How fast game time runs beside real time; 0 holds it, as during a break.</summary>
    public static float TimeScale { get; set; } = 1;

    /// <summary>Game seconds of this frame.</summary>
    public static float FrameTime => (float)StepSeconds * TimeScale;

    /// <summary>Real seconds of this frame.</summary>
    public static float RealFrameTime => (float)StepSeconds;

    /// <summary>Game seconds since the start.</summary>
    public static double Time { get; private set; }

    /// <summary>Seconds since the start at any time scale.</summary>
    public static double RealTime { get; private set; }

    public static long Frame { get; private set; }

    /// <summary>The wall clock with the player's time zone, for what depends on real days.</summary>
    public static DateTimeOffset Now => TimeProvider.System.GetLocalNow();

    public static DateTimeOffset UtcNow => TimeProvider.System.GetUtcNow();

    internal static void Advance()
    {
        Frame++;
        RealTime += StepSeconds;
        Time += StepSeconds * TimeScale;
    }

    internal static void Reset()
    {
        TimeScale = 1;
        Time = RealTime = Frame = 0;
    }
}
