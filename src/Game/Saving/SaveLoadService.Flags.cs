using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

// The flags that the player brings in.
public sealed partial class SaveLoadService
{
    private const int LargestFlagFile = 512_000;
    private const float SecondsOfRefusal = 4;

    public void PickFlagImage(Action<bool, string?> onCompleted) => Device.PickFile(StaticDataService.FlagExtensions, path =>
    {
        var key = ImportFlag(path);
        onCompleted(key is not null, key);
    });

    /// <summary>Copies the picture among the player's flags and offers it; gives its key, or nothing when it cannot be taken.</summary>
    private string? ImportFlag(string? path)
    {
        try
        {
            if (path is null)
                Log.Warning("Файл не вибрано або операцію скасовано!");
            else if (!File.Exists(path))
                Refuse(new LocalizedText("customFlag.fileMissing"));
            else if (new FileInfo(path).Length > LargestFlagFile)
                Refuse(new LocalizedText("customFlag.fileTooLarge"));
            else if (File.ReadAllBytes(path) is var content && (ImageHeader.ReadSize(content) is not var (width, height) || !Device.CanShowPicture(content)))
                Refuse(new LocalizedText("customFlag.noPicture"));
            else
                return KeepFlag(path, content, width, height);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Помилка під час завантаження зображення: {exception.Message}");
        }
        return null;
    }

    private string KeepFlag(string picked, byte[] content, int width, int height)
    {
        var key = KeyFor(Path.GetFileNameWithoutExtension(picked));
        var stored = Path.Combine(StaticDataService.CustomFlagsFolder, key + Path.GetExtension(picked));
        var old = _staticData.CustomFlags.FirstOrDefault(flag => flag.Key == key)?.File;
        // Names that differ in their capitals alone are one file on some systems and two on others.
        if (old is not null && old.Equals(stored, StringComparison.OrdinalIgnoreCase))
            stored = old;
        SafeFile.Write(stored, content);
        if (old is not null && old != stored)
            File.Delete(old);
        Log.Info($"Прапор збережено: {stored}");
        _staticData.AddCustomFlag(Sprite.OfFile(SpriteCategory.Flag, key, width, height, stored));
        return key;
    }

    /// <summary>
    /// The name of the file, so that a picture brought in again replaces the earlier one. Only a name that a flag of
    /// the game bears is numbered: that flag would be shown instead.
    /// </summary>
    private string KeyFor(string fileName)
    {
        // What follows a dot does not count in the names of pictures.
        var name = fileName.Trim().Replace('.', '_');
        var key = name.Length > 0 ? name : "flag";
        for (var number = 2; _staticData.spriteServive.IsShipped(SpriteCategory.Flag, key); number++)
            key = $"{name}_{number}";
        return key;
    }

    private void Refuse(LocalizedText reason) => UIPopupController.ShowToast(reason[_gameData.gameLanguage], SecondsOfRefusal);
}
