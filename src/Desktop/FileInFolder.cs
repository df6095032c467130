using System.ComponentModel;
using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Platform.Storage;
using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop;

/// <summary>Shows a file among the others of its folder, in the machine's own list of files.</summary>
internal static class FileInFolder
{
    private const float SecondsToReadPath = 10;

    /// <summary>Marks the file where the system can do that. A machine that cannot even open a folder gets to know the path.</summary>
    public static async void Show(TopLevel window, string path)
    {
        try
        {
            if (!await TryMark(path) && !await window.Launcher.LaunchDirectoryInfoAsync(new FileInfo(path).Directory!))
                UIPopupController.ShowToast(path, SecondsToReadPath);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    private static async Task<bool> TryMark(string path)
    {
        try
        {
            using var process = Process.Start(CommandToMark(path))!;
            await process.WaitForExitAsync();
            // Windows answers 1 even if all went well.
            return process.ExitCode == 0 || OperatingSystem.IsWindows();
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static ProcessStartInfo CommandToMark(string path)
    {
        if (OperatingSystem.IsWindows())
            return new ProcessStartInfo("explorer.exe", $"/select,\"{path}\"");
        if (OperatingSystem.IsMacOS())
            return new ProcessStartInfo("open", ["-R", path]);
        // A comma would begin the next file.
        var file = new Uri(path).AbsoluteUri.Replace(",", "%2C");
        return new ProcessStartInfo(
            "dbus-send",
            [
                "--session", "--print-reply", "--dest=org.freedesktop.FileManager1", "/org/freedesktop/FileManager1",
                "org.freedesktop.FileManager1.ShowItems", $"array:string:{file}", "string:",
            ])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
    }
}
