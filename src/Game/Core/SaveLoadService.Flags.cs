/*
 * Lets the player bring in a picture as a flag. PickFlagImage opens the file dialog, ImportFlag
 * checks the chosen file, and KeepFlag stores a copy and registers it with the static data. The
 * callback gets true and the key, or false and null.
 */
using Kestrava.Engine;
using Kestrava.Game.Ui.Framework.PopUps;

namespace Kestrava.Game.Core;

// The flags that the player brings in.
public sealed partial class SaveLoadService
{
    /// <summary>
    /// In bytes; a file of exactly this size is still taken.
    /// </summary>
    private const int LargestFlagFile = 512_000;
    private const float SecondsOfRefusal = 4;

    private static readonly string[] _flagExtensions = [".png", ".jpg", ".jpeg"];

    public void PickFlagImage(Action<bool, string?> onCompleted) => Device.PickFile(_flagExtensions, path =>
    {
        var key = ImportFlag(path);
        onCompleted(key is not null, key);
    });

    /// <summary>Copies the picture among the player's flags and offers it; gives its key, or nothing when it cannot be taken.</summary>
    private string? ImportFlag(string? path)
    {
        try
        {
            // The order matters: the size is checked before the content is loaded, so an oversized
            // file never reaches memory. ReadSize then judges by the content, not the extension. A
            // null path is only logged, without a toast.
            if (path is null)
                Log.Warning("Файл не вибрано або операцію скасовано!");
            else if (!File.Exists(path))
                Refuse(new LocalizedText("customFlag.fileMissing"));
            else if (new FileInfo(path).Length > LargestFlagFile)
                Refuse(new LocalizedText("customFlag.fileTooLarge"));
            else if (File.ReadAllBytes(path) is var content && ImageHeader.ReadSize(content) is not var (width, height))
                Refuse(new LocalizedText("customFlag.noPicture"));
            else
                return KeepFlag(Path.GetFileName(path), content, width, height);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Помилка під час завантаження зображення: {exception.Message}");
        }
        return null;
    }

    private static string KeepFlag(string fileName, byte[] content, int width, int height)
    {
        var key = Path.GetFileNameWithoutExtension(fileName);
        var stored = Path.Combine(Folders.Persistent, "CustomFlags", fileName);
        // Written before the flag is registered, so a failed write offers no flag; ImportFlag
        // catches the IOException and gives null.
        SafeFile.Write(stored, content);
        Log.Info($"Прапор збережено: {stored}");
        // Points to the stored copy, so the flag outlives the file that was picked.
        var sprite = new Sprite(SpriteCategory.Flag, key, width, height) { File = stored };
        AllServices.Container.Get<IStaticDataService>().AddCustomFlag(sprite, fileName, key);
        return key;
    }

    private void Refuse(LocalizedText reason) => UIPopupController.ShowToast(reason[_gameData.gameLanguage], SecondsOfRefusal);
}
