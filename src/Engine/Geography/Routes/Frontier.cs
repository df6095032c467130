namespace Kestrava.Engine.Geography;

/// <summary>
/// How far a search for the shortest way has come: the open set of A*. Places are numbers. Each thread keeps its
/// frontier for the next search, since armies ask for ways in bursts.
/// </summary>
/// <typeparam name="TStep">What the search must know to trace its way back from a place.</typeparam>
internal sealed class Frontier<TStep>
{
    [ThreadStatic]
    private static Frontier<TStep>? _kept;

    private readonly PriorityQueue<int, float> _open = new();
    private float[] _km = [];
    private TStep[] _steps = [];
    private bool[] _isPassed = [];

    /// <summary>Begins a new search on this thread; the last one is over.</summary>
    public static Frontier<TStep> At(int start, TStep step, int places)
    {
        var frontier = _kept ??= new Frontier<TStep>();
        frontier.Clear(places);
        frontier.Reach(start, 0, step, 0);
        return frontier;
    }

    /// <summary>The most promising place that the search has not gone on from yet. False if none is left.</summary>
    public bool TryPass(out int place)
    {
        while (_open.TryDequeue(out place, out _))
        {
            if (_isPassed[place])
                continue;
            _isPassed[place] = true;
            return true;
        }
        return false;
    }

    /// <summary>The length of the shortest way found to the place; infinite if there is none.</summary>
    public float KmTo(int place) => _km[place];

    /// <summary>The last step of that way.</summary>
    public TStep StepTo(int place) => _steps[place];

    /// <summary>Notes a way to a place that is shorter than the one known.</summary>
    /// <param name="kmAhead">What is left from there to the goal, by estimate.</param>
    public void Reach(int place, float km, TStep step, float kmAhead)
    {
        _km[place] = km;
        _steps[place] = step;
        _open.Enqueue(place, km + kmAhead);
    }

    private void Clear(int places)
    {
        _open.Clear();
        if (_km.Length < places)
            (_km, _steps, _isPassed) = (new float[places], new TStep[places], new bool[places]);
        Array.Fill(_km, float.PositiveInfinity, 0, places);
        Array.Clear(_isPassed, 0, places);
    }
}
