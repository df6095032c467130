namespace Kestrava.Engine;

/// <summary>Work that spans frames, written as an iterator that yields what it waits for.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> _steps;
    private bool _isAdvancing;

    internal Routine(IEnumerator<Wait> steps) => _steps = steps;

    public bool IsDone { get; private set; }

    internal Wait Pending { get; private set; } = Wait.Frame;

    /// <summary>The frame in which the routine last went on.</summary>
    internal long LastFrame { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        // An iterator that stops itself from inside cannot be disposed while it runs.
        if (!_isAdvancing)
            Guarded.Run(_steps.Dispose);
    }

    internal void Advance()
    {
        if (IsDone)
            return;
        _isAdvancing = true;
        LastFrame = Clock.Frame;
        var goesOn = false;
        try
        {
            goesOn = _steps.MoveNext();
            if (goesOn)
                Pending = _steps.Current;
        }
        catch (Exception exception) when (Guarded.StopDebugger())
        {
            goesOn = false;
            Log.Exception(exception);
        }
        _isAdvancing = false;

        if (IsDone || !goesOn)
        {
            IsDone = true;
            Guarded.Run(_steps.Dispose);
        }
    }
}
