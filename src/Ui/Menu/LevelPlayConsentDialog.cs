using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>Asks a new player to agree to the terms of the game. Without documents there is nothing to agree to.</summary>
public sealed class LevelPlayConsentDialog : Component
{
    private static readonly LocalizedText _sentence = new("consent.sentence");
    private static readonly LocalizedText _terms = new("consent.terms");
    private static readonly LocalizedText _privacy = new("consent.privacy");
    private static readonly LocalizedText _continue = new("pause.continue");

    public LevelPlayConsentDialog()
    {
        TermsButton = new AnimatedButton(this, CommunityPage.Terms.Open);
        PrivacyButton = new AnimatedButton(this, CommunityPage.Privacy.Open);
        AcceptButton = new AnimatedButton(this, () => HandleConsent(true));
        RejectButton = new AnimatedButton(this, () => HandleConsent(false));
    }

    public static bool IsNeeded => CommunityPage.Terms.IsOffered && CommunityPage.Privacy.IsOffered;

    public static string Text
    {
        get
        {
            var language = Languages.OfPlayer;
            return string.Format(CultureInfo.InvariantCulture, _sentence[language], _terms[language], _privacy[language], _continue[language]);
        }
    }

    public AnimatedButton TermsButton { get; }

    public AnimatedButton PrivacyButton { get; }

    public AnimatedButton AcceptButton { get; }

    public AnimatedButton RejectButton { get; }

    private void HandleConsent(bool consentGiven)
    {
        LevelPlayAds.Instance?.HandleConsent(consentGiven);
        Owner.SetActive(false);
        if (consentGiven)
            FirebaseInit.ConsentAcceptEvent();
    }
}
