/*
 * Serves the pictures: those shipped in atlases and the flags that the player has brought in. The
 * sprite service is made while the object is being initialised, so it stands when the constructor
 * loads the custom flags into it. A flag is kept twice, in a list for offering it and in the
 * sprite service for finding it by key, and AddCustomFlag keeps the two in step.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Startup;

public sealed partial class StaticDataService
{
    /// <summary>The picture that stands in for missing ones.</summary>
    public const string FallbackKey = "ui_default_sprite";

    /// <summary>
    /// Each category named here is checked at the start. A missing atlas is only logged, and the
    /// game goes on without it.
    /// </summary>
    private static readonly (SpriteCategory Category, string Missing)[] _atlasNames =
    [
        (SpriteCategory.Flag, "Flags atlas not found: atlas_flags"),
        (SpriteCategory.Person, "Persons atlas not found: atlas_persons"),
        (SpriteCategory.Unit, "Units atlas not found: atlas_units"),
        (SpriteCategory.UI, "Ui atlas not found: atlas_ui"),
    ];

    private readonly List<Sprite> _customFlags = [];

    public SpriteAssetService spriteServive { get; } = MakeSpriteService();

    public IReadOnlyList<Sprite> CustomFlags => _customFlags;

    /// <summary>What the pictures that the player may bring in as flags are called.</summary>
    internal static IReadOnlyList<string> FlagExtensions { get; } = [".png", ".jpg", ".jpeg"];

    internal static string CustomFlagsFolder => Path.Combine(Folders.Persistent, "CustomFlags");

    public Sprite? GetImage(SpriteCategory category, string key) => spriteServive.Get(category, key);

    public Sprite[] GetAllSpritesFromCategory(SpriteCategory category) => spriteServive.GetAllSpritesFromCategory(category);

    public void AddCustomFlag(Sprite flag)
    {
        // A flag with a known key takes the place of the old one, so the others keep their order
        // in the list.
        var place = _customFlags.FindIndex(other => other.Key == flag.Key);
        if (place < 0)
            _customFlags.Add(flag);
        else
            _customFlags[place] = flag;
        spriteServive.AddCustomSprite(SpriteCategory.Flag, flag.Key, flag);
    }

    private static SpriteAssetService MakeSpriteService()
    {
        var atlases = SpriteAtlas.Shipped;
        // Without a UI atlas or this picture in it, the fallback is null. That is logged, and the
        // service is made all the same.
        var fallback = atlases.GetValueOrDefault(SpriteCategory.UI)?.Find(FallbackKey);
        if (fallback is null)
            Log.Error($"Default sprite not found: {FallbackKey}");
        foreach (var (category, missing) in _atlasNames)
        {
            if (!atlases.ContainsKey(category))
                Log.Error(missing);
        }
        return new SpriteAssetService(atlases, fallback);
    }

    private void LoadCustomFlags()
    {
        if (!Directory.Exists(CustomFlagsFolder))
        {
            Log.Info("Папка CustomFlags не знайдена. Це нормально, якщо прапори ще не додавались.");
            return;
        }
        foreach (var path in Directory.EnumerateFiles(CustomFlagsFolder))
        {
            // The extension is put in lower case first, so "A.PNG" is taken as well.
            if (FlagExtensions.Contains(Path.GetExtension(path).ToLowerInvariant()))
                LoadCustomFlag(path);
        }
    }

    private void LoadCustomFlag(string path)
    {
        try
        {
            // The key leaves out the extension: "a.png" and "a.jpg" are both "a", and the one read
            // later replaces the other.
            var key = Path.GetFileNameWithoutExtension(path);
            var content = File.ReadAllBytes(path);
            // The pattern also fails when no size could be read, so the device is asked only about
            // content with a readable header.
            if (ImageHeader.ReadSize(content) is var (width, height) && Device.CanShowPicture(content))
                AddCustomFlag(Sprite.OfFile(SpriteCategory.Flag, key, width, height, path));
            else
                Log.Warning($"Не вдалося завантажити прапор: {path}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A file that cannot be read costs only its own flag. Exceptions of other kinds leave
            // the loop over the folder and end in the guard around LoadCustomFlags.
            Log.Warning($"Помилка завантаження кастомного прапора {path}: {exception.Message}");
        }
    }
}
