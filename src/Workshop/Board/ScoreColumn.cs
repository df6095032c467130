/*
 * Times one evaluator and keeps its latest value for each candidate. Both times add up over calls
 * until Clear, which ScoreTable calls to empty its columns.
 */
using System.Diagnostics;

namespace Kestrava.Workshop.Board;

/// <summary>What one evaluator says about each candidate of a decision, and how long it takes.</summary>
internal sealed class ScoreColumn<T>(string name, float weight) where T : notnull
{
    public string Name { get; } = name;

    public float Weight { get; } = weight;

    public Dictionary<T, float> Values { get; } = [];

    public TimeSpan Precalculation { get; private set; }

    public TimeSpan Evaluation { get; private set; }

    public void Precalculate(Action calculate)
    {
        // Only the callback lies between the two timestamps, so bookkeeping stays out of the sum.
        var start = Stopwatch.GetTimestamp();
        calculate();
        Precalculation += Stopwatch.GetElapsedTime(start);
    }

    public float Evaluate(T candidate, Func<float> evaluate)
    {
        var start = Stopwatch.GetTimestamp();
        var value = evaluate();
        Evaluation += Stopwatch.GetElapsedTime(start);
        // Asking again about a candidate replaces its value but still adds its time.
        return Values[candidate] = value;
    }

    public void Clear()
    {
        Values.Clear();
        Precalculation = Evaluation = TimeSpan.Zero;
    }
}
