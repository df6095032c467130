using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>Signs the player in and goes on to the menu, whatever comes of it: without a profile one plays as a guest.</summary>
public sealed class FirebaseEmailRegistration : Component
{
    protected override void OnStarted()
    {
        try
        {
            SignIn();
        }
        catch (Exception exception)
        {
            Log.Warning($"Unexpected initialization error: {exception}");
        }
        ContinueToMenu();
    }

    private static void SignIn()
    {
        if (FirebaseInit.Instance is not { } analytics)
            Log.Error("FirebaseInit is missing in Auth scene.");
        else if (!analytics.EnsureInitialized())
            Log.Warning("The game's own services did not start. Proceeding as guest.");
        else
            AllServices.Container.Get<IAuthGameService>().AnonymousLogin();
    }

    private static void ContinueToMenu()
    {
        Log.Info("Loading menu...");
        AllServices.Container.Get<IGameFactory>().StateMachine.Enter<LoadMenuState>();
    }
}
