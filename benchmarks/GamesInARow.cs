/*
 * Plays several sandbox games one after another in a single process and prints the memory during
 * and after each. Each round starts a game, lets the camera wander, leaves to the menu and waits
 * there before the second reading. The figures to compare are those of successive rounds.
 */
using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Benchmarks;

/// <summary>Plays some games after each other in the window and tells the program's memory after each: it must not grow.</summary>
internal static class GamesInARow
{
    private const int Games = 10;
    private const int Norway = 152;
    private const double SecondsPlayed = 20;
    private const double SecondsInMenu = 3;

    public static void Measure()
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-games-").FullName);
        Log.ToConsole = false;
        WindowFrames.Run([], async (_, _) =>
        {
            for (var game = 1; game <= Games; game++)
            {
                var services = new GameServices(AllServices.Container);
                services.GameData.PlayerCountryConfig = services.StaticData.GetCountryConfigStatic(Norway);
                // The country and the regime are set before the state machine enters the loading
                // state, which starts the game.
                services.GameFactory.StateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
                services.GameFactory.StateMachine.Enter<LoadMapState>();
                // The pattern is also false while there is no controller yet, so the wait covers
                // both loading and the start of play.
                await Until(() => services.GameFactory.MapGameController is { isGamePlaying: true });
                new SceneObject("Tour").AddComponent<MapTour>();
                WorldMap.Current!.Zoom = 0.2f;
                await Task.Delay(TimeSpan.FromSeconds(SecondsPlayed));
                // Read before leaving, because the line printed below sets this figure against the
                // one from the menu.
                var played = Memory();
                UIPopupController.CloseAllPopUp();
                services.GameFactory.MapGameController!.LeaveToMenu();
                await Until(() => Scenes.ActiveName == WindowFrames.MenuScene);
                await Task.Delay(TimeSpan.FromSeconds(SecondsInMenu));
                Console.WriteLine($"game {game}: {played} MB, afterwards {Memory()} MB");
            }
        });
    }

    private static async Task Until(Func<bool> condition)
    {
        // The condition is tested first, so one that already holds costs no delay; otherwise it is
        // tested again every 100 ms.
        while (!condition())
            await Task.Delay(100);
    }

    private static long Memory()
    {
        // A new Process object is taken each time because an existing one keeps its old figures
        // until it is refreshed. The working set also counts native memory, and the shift turns
        // bytes into whole mebibytes: 314,572,800 becomes 300.
        using var process = Process.GetCurrentProcess();
        return process.WorkingSet64 >> 20;
    }
}
