/*
 * Holds one category's pictures by key and reads the shipped ones from art/sprites.json beside the
 * program. The first use of Shipped runs ReadIndex, which groups the entries by category and makes
 * an atlas of each group.
 */
using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The pictures of one category that ship with the game.</summary>
public sealed class SpriteAtlas(IEnumerable<Sprite> sprites)
{
    /// <summary>
    /// Read once, on first use. After a caught failure the empty result also stays for the rest of
    /// the run.
    /// </summary>
    private static readonly Lazy<Dictionary<SpriteCategory, SpriteAtlas>> _shipped = new(ReadIndex);

    /// <summary>
    /// Keys must be unique within a category, since ToDictionary throws on a duplicate.
    /// </summary>
    private readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(sprite => sprite.Key);

    /// <summary>All pictures by category, from the index that is written when they are drawn.</summary>
    public static IReadOnlyDictionary<SpriteCategory, SpriteAtlas> Shipped => _shipped.Value;

    public IEnumerable<Sprite> Sprites => _sprites.Values;

    public Sprite? Find(string key) => _sprites.GetValueOrDefault(key);

    private static Dictionary<SpriteCategory, SpriteAtlas> ReadIndex()
    {
        try
        {
            // The document is disposed on return, which is fine because ToDictionary and the atlas
            // constructor have copied everything into sprites by then.
            using var index = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "art", "sprites.json")));
            return index.RootElement.EnumerateArray()
                .Select(ReadSprite)
                .GroupBy(sprite => sprite.Category)
                .ToDictionary(category => category.Key, category => new SpriteAtlas(category));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"The index of the pictures cannot be read: {exception.Message}");
            return [];
        }
    }

    private static Sprite ReadSprite(JsonElement entry) => new(
        Enum.Parse<SpriteCategory>(entry.GetProperty("category").GetString()!),
        entry.GetProperty("key").GetString()!,
        entry.GetProperty("width").GetInt32(),
        entry.GetProperty("height").GetInt32());
}
