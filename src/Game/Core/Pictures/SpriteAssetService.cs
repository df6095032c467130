using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>
/// Finds every picture by category and key: first among those that ship with the game, then among those added in the
/// run. A missing picture is reported and replaced by the fallback, so that whoever asks can always show something.
/// </summary>
public sealed class SpriteAssetService(IReadOnlyDictionary<SpriteCategory, SpriteAtlas> atlases, Sprite? fallback)
{
    private readonly Dictionary<SpriteCategory, Dictionary<string, Sprite>> _customSprites =
        Enum.GetValues<SpriteCategory>().ToDictionary(category => category, _ => new Dictionary<string, Sprite>());

    /// <summary>The bare name of a picture: without blanks around it and without a file extension.</summary>
    public static string NormalizeKey(string? key)
    {
        var trimmed = key?.Trim() ?? "";
        var extension = trimmed.LastIndexOf('.');
        return extension > 0 ? trimmed[..extension] : trimmed;
    }

    public Sprite? Get(SpriteCategory category, string? key)
    {
        var name = NormalizeKey(key);
        if (name.Length == 0)
        {
            Log.Warning($"Empty sprite key for category {category}");
            return fallback;
        }
        if ((atlases.GetValueOrDefault(category)?.Find(name) ?? _customSprites[category].GetValueOrDefault(name)) is { } sprite)
            return sprite;
        Log.Warning($"Sprite not found: {category}/{name}");
        return fallback;
    }

    /// <summary>Whether the game brings a picture of that name, which hides any added one.</summary>
    public bool IsShipped(SpriteCategory category, string key) => atlases.GetValueOrDefault(category)?.Find(NormalizeKey(key)) is not null;

    public void AddCustomSprite(SpriteCategory category, string? key, Sprite sprite)
    {
        var name = NormalizeKey(key);
        if (name.Length == 0)
            Log.Warning($"Cannot add custom sprite with empty key for category {category}");
        else
            _customSprites[category][name] = sprite;
    }

    /// <summary>The pictures that ship with the game, then those added in the run.</summary>
    public Sprite[] GetAllSpritesFromCategory(SpriteCategory category) =>
        [.. atlases.GetValueOrDefault(category)?.Sprites ?? [], .. _customSprites[category].Values];
}
