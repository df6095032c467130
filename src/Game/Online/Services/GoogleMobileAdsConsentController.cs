using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>Stands for the forms that would ask for the player's consent. There are none, so nobody who asks gets an answer.</summary>
public sealed class GoogleMobileAdsConsentController : Component
{
    /// <summary>Tells that a form could not be shown.</summary>
    public SceneObject? ErrorPopup { get; set; }

    public static void GatherConsent(Action<string?> _) => Log.Info("Gathering consent.");

    public static void ShowPrivacyOptionsForm(Action<string?> _) => Log.Info("Showing privacy options form.");

    public void CloseErrorPopUp() => ErrorPopup?.SetActive(false);

    protected override void OnStarted() => CloseErrorPopUp();
}
