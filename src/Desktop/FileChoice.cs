using Avalonia.Controls;
using Avalonia.Platform.Storage;
using Kestrava.Engine;

namespace Kestrava.Desktop;

/// <summary>Lets the player choose a file of the machine.</summary>
internal static class FileChoice
{
    /// <summary>Answers the file's path, or nothing when the player has chosen none.</summary>
    public static async void Ask(TopLevel window, IReadOnlyList<string> extensions, Action<string?> answer)
    {
        string? path = null;
        try
        {
            var files = await window.StorageProvider.OpenFilePickerAsync(new FilePickerOpenOptions
            {
                FileTypeFilter = [new FilePickerFileType(string.Join(" ", extensions)) { Patterns = [.. extensions.SelectMany(extension => new[] { "*" + extension, "*" + extension.ToUpperInvariant() })] }],
            });
            path = files.Count > 0 ? files[0].TryGetLocalPath() : null;
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        Guarded.Run(answer, path);
    }
}
