using System.Globalization;
using System.Text;

namespace Kestrava.Workshop.Board;

/// <summary>What the computer thinks of each cell, or of each enemy, when it decides for one unit.</summary>
public sealed class ScoreTable<T> where T : notnull
{
    private readonly List<ScoreColumn<T>> _columns = [];

    /// <summary>Those that were considered.</summary>
    public IReadOnlyCollection<T> Candidates => _columns.Count > 0 ? _columns[0].Values.Keys : [];

    public float this[T candidate] => _columns.Sum(column => column.Weight * column.Values[candidate]);

    /// <summary>How the score of a candidate comes about: a line for each evaluator.</summary>
    public string Explain(T candidate)
    {
        var text = new StringBuilder();
        foreach (var column in _columns)
        {
            var value = column.Values[candidate];
            text.AppendLine(CultureInfo.InvariantCulture, $"{column.Weight:+0.00;-0.00} * {value:+0.00;-0.00} = {column.Weight * value:+0.00;-0.00} : {column.Name}");
        }
        return text.Append(CultureInfo.InvariantCulture, $"Total: {this[candidate]:0.00}").ToString();
    }

    /// <summary>How long the evaluators took.</summary>
    public string TellTimes()
    {
        var text = new StringBuilder();
        foreach (var column in _columns)
        {
            var (before, each) = (column.Precalculation.TotalMilliseconds, column.Evaluation.TotalMilliseconds);
            text.AppendLine(CultureInfo.InvariantCulture, $"total: {before + each:0.00} ms, precalculate: {before:0.00} ms, evaluate: {each:0.00} ms: {column.Name}");
        }
        var sum = _columns.Sum(column => (column.Precalculation + column.Evaluation).TotalMilliseconds);
        return text.Append(CultureInfo.InvariantCulture, $"sum: {sum:0.00} ms").ToString();
    }

    public void Clear() => _columns.ForEach(column => column.Clear());

    internal ScoreColumn<T> Add(string name, float weight)
    {
        var column = new ScoreColumn<T>(name, weight);
        _columns.Add(column);
        return column;
    }
}
