using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Lessons;

namespace Kestrava.Game.Map;

/// <summary>A country or province that the game refers to by its number, from data/world/places.json.</summary>
/// <param name="Lesson">Its part in the lessons; see <see cref="LessonPlaces"/>.</param>
public sealed record FixedPlace(int Index, string Name, string Role, string? Lesson = null)
{
    /// <param name="kind">"Countries" or "Provinces".</param>
    public static IReadOnlyList<FixedPlace> ReadAll(string kind)
    {
        using var file = JsonDocument.Parse(File.ReadAllText(Path.Combine(Folders.Data, "world", "places.json")));
        return file.RootElement.GetProperty(kind).Deserialize<FixedPlace[]>()!;
    }
}
