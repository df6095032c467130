using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrava.Engine;

namespace Kestrava.Simulate;

/// <summary>Does to the text of a saved game what bad disks, careless hands and ill will do to files.</summary>
internal sealed class Damage(string whole, RandomSource dice)
{
    private const int DeepNest = 10_000;

    private static readonly string[] _foreign =
        ["", " ", "null", "[]", "{}", "7", "\"a\"", "{\"playerProgress\":null}", "{\"missionList\":[]}", "{\"playerProgress\":{\"playerCountry\":{\"countryIndex\":152}}}", "\0\0\0\0"];

    // What can stand in place of a value without being of another kind
    private static readonly string[] _wholeNumbers = ["0", "-1", "1", "3", "12", "250", "4000", "1000000", "2147483647", "-2147483648"];
    private static readonly string[] _numbers = ["0", "-1", "0.5", "100", "1000000", "1e12", "1e30", "-1e30", "1e999"];
    private static readonly string[] _texts = ["\"\"", "\"x\"", "\"-1\""];
    private static readonly string[] _answers = ["true", "false"];
    private static readonly string[] _lists = ["[]", "[null]", "[{}]"];

    private static readonly string[] _anything = ["null", "7", "true", "\"x\"", "[]", "{}"];

    /// <summary>Another damage each time, with its name.</summary>
    public (string Kind, byte[] Content) Next() => dice.Range(0, 24) switch
    {
        0 => ("cut", Encoding.UTF8.GetBytes(whole[..dice.Range(0, whole.Length)])),
        1 => ("changed bytes", ChangeBytes()),
        2 => ("foreign", Encoding.UTF8.GetBytes(dice.Pick(_foreign))),
        < 8 => Nonsense.Make(whole, dice),
        8 => ("nested", Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat(dice.Pick(["[", "{\"playerProgress\":"]), DeepNest)))),
        _ => ChangeValues(),
    };

    private byte[] ChangeBytes()
    {
        var content = Encoding.UTF8.GetBytes(whole);
        for (var i = dice.Range(1, 20); i > 0; i--)
            content[dice.Range(0, content.Length)] = (byte)dice.Range(0, 256);
        return content;
    }

    /// <summary>The text stays sound, but some values are none that the game writes.</summary>
    private (string Kind, byte[] Content) ChangeValues()
    {
        var root = JsonNode.Parse(whole)!;
        var changes = new List<string>();
        for (var i = dice.Range(1, 3); i > 0; i--)
            changes.Add(ChangeValue(PickPart(root)));
        return (string.Join(", ", changes), Encoding.UTF8.GetBytes(root.ToJsonString()));
    }

    /// <summary>Most of what can go wrong lies in the countries.</summary>
    private JsonNode PickPart(JsonNode root)
    {
        // An earlier change may have left nothing there.
        if (root["playerProgress"] is not JsonObject progress)
            return root;
        return dice.Range(0, 10) switch
        {
            0 => root,
            1 => progress,
            < 5 => progress["playerCountry"] ?? progress,
            _ => GetChildren(progress["countriesWithAI"]!) is { Count: > 0 } countries ? dice.Pick(countries) : progress,
        };
    }

    private string ChangeValue(JsonNode root)
    {
        var node = root;
        while (GetChildren(node) is { Count: > 0 } children && (node == root || !dice.Chance(0.02f)))
            node = dice.Pick(children);
        if (node.Parent is null)
            return "nothing";
        // The map lies in texts of its own.
        if (node.GetValueKind() == JsonValueKind.String && node.GetValue<string>() is ['[' or '{', ..] text)
        {
            var (place, inner) = (node.GetPath(), JsonNode.Parse(text)!);
            var change = ChangeValue(inner);
            node.ReplaceWith(inner.ToJsonString());
            return $"{place} {change}";
        }
        var odd = dice.Pick(dice.Chance(0.05f) ? _anything : GetSimilar(node));
        var name = $"{node.GetPath()} = {odd}";
        node.ReplaceWith(JsonNode.Parse(odd));
        return name;
    }

    private static string[] GetSimilar(JsonNode node) => node.GetValueKind() switch
    {
        JsonValueKind.Number => node.AsValue().TryGetValue<int>(out _) ? _wholeNumbers : _numbers,
        JsonValueKind.String => _texts,
        JsonValueKind.True or JsonValueKind.False => _answers,
        JsonValueKind.Array => _lists,
        _ => _anything,
    };

    private static List<JsonNode> GetChildren(JsonNode node) => node switch
    {
        JsonObject record => [.. record.Select(member => member.Value).OfType<JsonNode>()],
        JsonArray list => [.. list.OfType<JsonNode>()],
        _ => [],
    };
}
