using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Startup;

/// <summary>Takes the game down, so that the next one in the same run finds no trace of it.</summary>
internal sealed class TakeDown(MapGameController player, LoadingCurtain? curtain)
{
    public IEnumerator<Wait> Run()
    {
        curtain?.Show();
        yield return Wait.EndOfFrame;

        ClientMusicPlayer.StopPlayingMainTrack();
        player.techTree.Clear();
        // A set-up that has failed half-way leaves some of it without what it needs.
        Guarded.Run(EndServices);
        player.StartedServices.EndForgotten();
        yield return Wait.EndOfFrame;

        player.map.Owner.SetActive(false);
        player.FinishClear();
    }

    private void EndServices()
    {
        var services = player.Services;
        var started = player.StartedServices;
        services.Screen.End();
        started.End(services.Tasks);
        started.End(services.Countries);
        started.End(services.ResourceCalculator);
        started.End(services.Buildings);
        started.End(services.Time);
        started.End(services.AutoBattles);
        started.End(services.TurnBase);
        started.End(services.Diplomacy);
        services.Screen.CloseClock();
        player.army.Clear();
        started.End(services.RandomEvents);
        started.End(services.Messeges);
        started.End(services.GameData);
        started.End(services.Progress);
    }
}
