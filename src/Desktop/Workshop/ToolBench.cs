using Kestrava.Desktop.Workshop.Board;
using Kestrava.Desktop.Workshop.Playground;
using Kestrava.Desktop.Workshop.Provinces;

namespace Kestrava.Desktop.Workshop;

/// <summary>
/// Tools for whoever works on the game, opened by <c>--tool NAME</c>. Each line opens one and
/// registers its views; a normal start touches none of them.
/// </summary>
internal static class ToolBench
{
    private static readonly SortedDictionary<string, Action> _tools = new()
    {
        ["attributes"] = MapTools.OpenAttributes,
        ["board"] = BoardTool.Open,
        ["countries"] = MapTools.OpenCountries,
        ["playground"] = PlaygroundTool.Open,
        ["provinces"] = MapTools.OpenProvinces,
    };

    public static IEnumerable<string> Names => _tools.Keys;

    public static bool Has(string name) => _tools.ContainsKey(name);

    public static void Open(string name) => _tools[name]();
}
