using Kestrava.Desktop.Sound;
using Kestrava.Desktop.Ui.Core;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Desktop;

/// <summary>Brings the first scene into the window.</summary>
internal static class StartUp
{
    public static void Begin(MainWindow window, StartOptions options)
    {
        if (options.Seed is { } seed)
            Dice.Seed(seed);
        Audio.Output = new AudioOutput(new ArtArchive("sounds.zip"));
        try
        {
            OpenFirstScene(options);
        }
        catch (Exception exception) when (exception is WorldFileException or DataException)
        {
            Log.Error(exception.Message);
            new SceneObject(nameof(StartProblem)).AddComponent<StartProblem>(problem => problem.Message = exception.Message);
        }
        window.StartFrames();
        if (options.Picture is { } file)
            WindowPicture.TakeAndQuit(window, file);
    }

    private static void OpenFirstScene(StartOptions options)
    {
        if (options.Gallery is { } exhibit)
            Exhibits.Open(exhibit);
        else if (options.Country is { } country)
            DirectStart.Begin(options.Period, country);
        else
            GameScenes.Begin();
    }
}
