using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>
/// A second source of short breaks, which never has one ready. It keeps what the player has answered to the terms of
/// the game.
/// </summary>
public sealed class LevelPlayAds : Singletone<LevelPlayAds>
{
    public bool userConsent { get; private set; }

    public bool userOptOut { get; private set; }

    /// <summary>What was asked for last.</summary>
    public CurrencyType AskedReward { get; private set; } = CurrencyType.Gold;

    public static bool IsReadyRewarded() => false;

    public static bool IsReadyIterstitial() => false;

    public static void AdvanceBankrupt() => CASAds.AdvanceBankrupt();

    public void HandleConsent(bool consentGiven)
    {
        (userConsent, userOptOut) = (consentGiven, !consentGiven);
        if (consentGiven)
            FirebaseInit.Instance?.EngineAnalytics?.StartDataCollection();
    }

    /// <summary>Counts that somebody has asked. Nothing is shown, and the button that asks need not rest.</summary>
    public void ShowRewardedAndGetCrystal(CurrencyType adsRewardType)
    {
        AskedReward = adsRewardType;
        FirebaseInit.LogEvent(AnalyticsEvents.TryRewardEvent);
    }

    /// <summary>The same for the button of a pop-up, which has to close first.</summary>
    public void ShowRewardedAndGetCrystalDeley(CurrencyType adsRewardType)
    {
        StartRoutine(AskSoon());

        IEnumerator<Wait> AskSoon()
        {
            yield return Wait.EndOfFrame;
            yield return Wait.Frame;
            yield return Wait.EndOfFrame;
            ShowRewardedAndGetCrystal(adsRewardType);
        }
    }
}
