using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The pictures of one category that ship with the game.</summary>
public sealed class SpriteAtlas(IEnumerable<Sprite> sprites)
{
    private static readonly Lazy<Dictionary<SpriteCategory, SpriteAtlas>> _shipped = new(ReadIndex);

    private readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(sprite => sprite.Key);

    /// <summary>All pictures by category, from the index that is written when they are drawn.</summary>
    public static IReadOnlyDictionary<SpriteCategory, SpriteAtlas> Shipped => _shipped.Value;

    public IEnumerable<Sprite> Sprites => _sprites.Values;

    public Sprite? Find(string key) => _sprites.GetValueOrDefault(key);

    private static Dictionary<SpriteCategory, SpriteAtlas> ReadIndex()
    {
        const string Name = "art/sprites.json";
        try
        {
            var content = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, Name));
            return DataFiles.Parse<List<IndexEntry>>(Name, content)
                .GroupBy(entry => entry.category, entry => new Sprite(entry.category, entry.key, entry.width, entry.height))
                .ToDictionary(category => category.Key, category => new SpriteAtlas(category));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or DataException)
        {
            Log.Error($"The index of the pictures cannot be read: {exception.Message}");
            return [];
        }
    }

    internal sealed class IndexEntry
    {
        public SpriteCategory category;
        public string key = "";
        public int width;
        public int height;
    }
}
