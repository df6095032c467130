using Kestrava.Desktop.Map;
using Kestrava.Desktop.Sound;
using Kestrava.Desktop.Tactical;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Desktop.Ui.Startup;
using Kestrava.Desktop.Workshop;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Desktop;

/// <summary>Brings the first scene into the window.</summary>
internal static class StartUp
{
    public static void Begin(MainWindow window, StartOptions options)
    {
        // The gallery shows the same people each time, a game has its own.
        if (options.Gallery is null)
            Dice.Seed(options.Seed ?? Environment.TickCount);
        Audio.Output = new AudioOutput(new ArtArchive("sounds.zip"));
        Log.Caught += TellOfDamage;
        // The first map is flat for a moment if the mountains are not there yet.
        _ = Ground.Shipped;
        if (ChackFreeRAM.IsGoodRamStartGame())
            Guarded.Run(() => OpenFirstScene(options));
        else
            TellOfLackOfMemory();
        if (options.ForeignAct is { } act)
            Prepare(act.Country, act.Type);
        window.StartFrames();
        UnitGround.Prepare();
        if (options.Picture is { } file)
            WindowPicture.TakeAndQuit(window, file);
    }

    /// <summary>The game is open already.</summary>
    public static void Refuse(MainWindow window)
    {
        Languages.OfPlayer = Languages.Chosen;
        var message = new LocalizedText("start.openAlready")[Languages.OfPlayer];
        Console.Error.WriteLine(message);
        ShowProblem(message);
        window.StartFrames();
    }

    /// <summary>Without its files the game comes to nothing, wherever in it that shows first.</summary>
    private static void TellOfDamage(Exception exception)
    {
        if (exception is not (WorldFileException or DataException) || Scenes.Find<StartProblem>() is not null)
            return;
        ShowProblem(exception.Message);
    }

    /// <summary>The game would end in the middle of it.</summary>
    private static void TellOfLackOfMemory()
    {
        Languages.OfPlayer = Languages.Chosen;
        ShowProblem(ChackFreeRAM.Description[Languages.OfPlayer]).Title = ChackFreeRAM.Title[Languages.OfPlayer];
    }

    private static StartProblem ShowProblem(string message)
    {
        var problem = new SceneObject(nameof(StartProblem));
        Scenes.KeepAcrossScenes(problem);
        return problem.AddComponent<StartProblem>(shown => shown.Message = message);
    }

    private static void Prepare(string country, ForeignActType type)
    {
        var act = new SceneObject(nameof(ForeignAct));
        Scenes.KeepAcrossScenes(act);
        act.AddComponent<ForeignAct>(prepared => (prepared.Country, prepared.Act) = (country, type));
    }

    private static void OpenFirstScene(StartOptions options)
    {
        if (options.Gallery is { } exhibit)
            Exhibits.Open(exhibit);
        else if (options.Tool is { } tool)
            ToolBench.Open(tool);
        else if (options.Save is { } file)
            DirectStart.GoOn(file);
        else if (options.Country is { } country)
            DirectStart.Begin(options.Period, country);
        else
            GameScenes.Begin();
    }
}
