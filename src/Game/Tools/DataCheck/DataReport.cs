namespace Kestrava.Game.Tools;

/// <summary>What a check of the data has counted and found wrong.</summary>
public sealed class DataReport
{
    private readonly List<(string Kind, int Count)> _counts = [];
    private readonly List<string> _problems = [];

    public IReadOnlyList<(string Kind, int Count)> Counts => _counts;

    public IReadOnlyList<string> Problems => _problems;

    public void Count(string kind, int count) => _counts.Add((kind, count));

    /// <summary>Notes the problem unless the rule holds.</summary>
    public void Require(bool holds, string problem)
    {
        if (!holds)
            _problems.Add(problem);
    }

    /// <summary>Notes every value of an enumeration that has no record.</summary>
    public void RequireAll<T>(string kind, Func<T, bool> exists) where T : struct, Enum
    {
        foreach (var value in Enum.GetValues<T>())
            Require(exists(value), $"{kind}: {value} is missing.");
    }

    /// <summary>Notes every key that occurs more than once.</summary>
    public void RequireUnique<T>(string kind, IEnumerable<T> keys)
    {
        foreach (var key in keys.GroupBy(key => key).Where(group => group.Count() > 1).Select(group => group.Key))
            Require(false, $"{kind}: {key} is there more than once.");
    }
}
