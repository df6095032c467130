using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>A third source of short breaks, which has only its questions about the player's privacy, and nobody who answers them.</summary>
public static class AdMobService
{
    private const string DeviceKey = "DeviceID";

    public static void OpenAdInspector() => Log.Info("Opening ad Inspector.");

    public static void LoadConsentForm() => Log.Info("LoadConsentForm");

    /// <summary>Tells this installation from others: 32 hexadecimal digits by chance, which say nothing about the machine.</summary>
    public static string GetDeviceID()
    {
        if (!Preferences.Has(DeviceKey))
            Preferences.SetString(DeviceKey, Guid.NewGuid().ToString("N"));
        return Preferences.GetString(DeviceKey);
    }

    public static void OpenPrivacyOptions() => GoogleMobileAdsConsentController.ShowPrivacyOptionsForm(error =>
    {
        if (error is null)
            Log.Info("Privacy form opened successfully.");
        else
            Log.Error($"Failed to show consent privacy form with error: {error}");
    });
}
