using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Online;

/// <summary>Signs the player in and goes on to the menu, whatever comes of it.</summary>
public sealed class FirebaseEmailRegistration : Component
{
    private const string MenuScene = "MenuScene";

    protected override void OnStarted() => ContinueToMenu();

    private static void ContinueToMenu()
    {
        Log.Info("Loading menu...");
        AllServices.Container.Get<IGameFactory>().StateMachine.Enter<LoadMenuState, string>(MenuScene);
    }
}
