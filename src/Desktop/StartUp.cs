using Kestrava.Desktop.Sound;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;

namespace Kestrava.Desktop;

/// <summary>Brings the first scene into the window.</summary>
internal static class StartUp
{
    public static void Begin(MainWindow window, StartOptions options)
    {
        if (options.Seed is { } seed)
            Dice.Seed(seed);
        Audio.Output = new AudioOutput(new ArtArchive("sounds.zip"));
        if (options.Gallery is { } exhibit)
            Exhibits.Open(exhibit);
        window.StartFrames();
        if (options.Picture is { } file)
            WindowPicture.TakeAndQuit(window, file);
    }
}
