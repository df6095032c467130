using System.Text.Json;

namespace Kestrava.Simulate;

/// <summary>Tells where two JSON texts differ.</summary>
internal static class JsonDifference
{
    private const int LettersShown = 60;

    public static IEnumerable<string> Find(string one, string other)
    {
        using var first = JsonDocument.Parse(one);
        using var second = JsonDocument.Parse(other);
        return [.. Compare("", first.RootElement, second.RootElement)];
    }

    private static IEnumerable<string> Compare(string place, JsonElement one, JsonElement other)
    {
        if (one.ValueKind == JsonValueKind.Object && other.ValueKind == JsonValueKind.Object)
            return one.EnumerateObject().SelectMany(member => Compare($"{place}.{member.Name}", member.Value, other.GetProperty(member.Name)));
        if (one.ValueKind != JsonValueKind.Array || other.ValueKind != JsonValueKind.Array)
            return one.GetRawText() == other.GetRawText() ? [] : [$"{place}: {Tell(one, other)}"];
        return one.GetArrayLength() == other.GetArrayLength()
            ? one.EnumerateArray().Zip(other.EnumerateArray()).SelectMany((pair, at) => Compare($"{place}[{at}]", pair.First, pair.Second))
            : [$"{place}: {one.GetArrayLength()} entries, then {other.GetArrayLength()}; {Tell(one, other)}"];
    }

    private static string Tell(JsonElement one, JsonElement other)
    {
        var (first, second) = (one.ToString(), other.ToString());
        // The texts of the map are long; what stands around the first difference tells enough.
        var start = Math.Max(0, first.Zip(second).TakeWhile(pair => pair.First == pair.Second).Count() - LettersShown / 2);
        return $"{Cut(first, start)}, then {Cut(second, start)}";
    }

    private static string Cut(string text, int start) => text.Substring(start, Math.Min(LettersShown, text.Length - start)).ReplaceLineEndings(" ");
}
