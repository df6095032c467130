/*
 * Plays the start of the game as a new player meets it: the language question, the terms, the
 * welcome with its gold, and after that the offers of adviser and community. Most tests set the
 * device or the preferences, call StartToMenu, let time pass with Run and then look at what is
 * open on the screen. Restart begins anew with what was stored, while ReturnToMenu enters the menu
 * state again within the same session. The order of steps matters, since a window that waits for
 * another can only be told from a late one by giving it time.
 */
using Kestrava.Engine;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Tests.Menu;

public sealed class FirstStartTests : MenuTest
{
    /// <summary>
    /// Looked up anew at each read, so a test that calls Restart does not go on asking an object of
    /// the earlier session.
    /// </summary>
    private static CenterImagePopUp Welcome => PopUp<CenterImagePopUp>();

    private static LanguageWindow Languages => Window<LanguageWindow>();

    [Fact]
    public void The_device_tells_the_language_until_the_player_does()
    {
        // The code "pt" leads to language number 3, and since that is an answer the language
        // window stays shut.
        Device.LanguageCode = "pt";
        StartToMenu();
        Run(1);
        Assert.Equal((3, false), (Player.gameLanguage, Languages.active));
        Assert.True(Preferences.Has("sign_up_time"));

        // The device still says "pt" at the restart, so 9 instead of 3 shows that the stored
        // choice wins over the device.
        Player.SetGameLanguage(9);
        Restart();
        Assert.Equal(9, Player.gameLanguage);
    }

    [Fact]
    public void Who_speaks_another_language_chooses_one_before_the_welcome()
    {
        Device.LanguageCode = "zh";
        StartToMenu();
        // Run(3) is also what other tests give the welcome to appear, so its absence here means
        // that it waits for the language window.
        Run(3);
        Assert.Equal((0, true), (Player.gameLanguage, Languages.active));
        Assert.False(Welcome.IsActiveAndEnabled);

        // Closing without picking anything counts as an answer: language 0 stays, the sign-up time
        // is stored and the welcome follows.
        Languages.Close();
        Run(0.1f);
        Assert.True(Preferences.Has("sign_up_time"));
        Assert.True(Welcome.IsActiveAndEnabled);
    }

    [Fact]
    public void A_language_is_asked_for_until_there_is_an_answer()
    {
        Device.LanguageCode = "zh";
        StartToMenu();
        Run(1);
        // The window is still open at this restart, so nothing was answered and the question has
        // to come back.
        Restart();
        Run(1);
        Assert.True(Languages.active);

        Languages.Close();
        Restart();
        Run(1);
        Assert.False(Languages.active);
        Assert.True(Preferences.Has("sign_up_time"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_terms_come_before_the_welcome_and_keep_nobody_out(bool isAccepted)
    {
        Device.LanguageCode = "en";
        // Both addresses must be in the preferences before the start, where the consent dialog is
        // then found in the scene.
        Preferences.SetString("TermsUrl", "https://example.org/terms");
        Preferences.SetString("PrivacyUrl", "https://example.org/privacy");
        StartToMenu();
        Run(3);
        var terms = Scenes.Find<LevelPlayConsentDialog>()!;
        Assert.False(Welcome.IsActiveAndEnabled);
        // Either button leads on to the welcome. Accepting gives consent true and opt-out false,
        // rejecting gives the reverse, and no Run is needed in between.
        Press(isAccepted ? terms.AcceptButton : terms.RejectButton);
        Assert.Equal((isAccepted, !isAccepted), (LevelPlayAds.Instance!.userConsent, LevelPlayAds.Instance.userOptOut));
        Assert.True(Welcome.IsActiveAndEnabled);
    }

    [Fact]
    public void A_new_player_is_given_gold_once_even_if_the_welcome_is_not_answered()
    {
        Device.LanguageCode = "en";
        StartToMenu();
        Run(3);
        Assert.True(Welcome.IsActiveAndEnabled);

        // The welcome is left unanswered on purpose. Gold of 20 rather than 40 afterwards shows
        // that a second start adds nothing.
        Restart();
        Run(3);
        Assert.Equal((20, false), (Player.Gold, Welcome.IsActiveAndEnabled));
    }

    [Fact]
    public void A_first_start_that_breaks_off_before_the_menu_costs_no_gold()
    {
        GameScenes.Begin();
        // Stops as soon as the user is loaded. The next check makes sure that the menu was not
        // reached by then, or the test would prove nothing about a start that breaks off.
        Assert.True(GameLoop.StepUntil(() => Get<ISaveLoadService>().User is not null, 10));
        Assert.NotEqual("MenuScene", Scenes.ActiveName);
        Restart();
        Assert.Equal(20, Player.Gold);
    }

    [Fact]
    public void The_adviser_waits_behind_windows_and_can_be_sent_away()
    {
        var offer = MeetAdviser();
        Assert.Equal((true, false), (offer.IsActiveAndEnabled, offer.IsAside));

        // The settings window is inactive until it is opened, hence the search that includes
        // inactive objects.
        foreach (var panel in new[] { Window<ShopMenuWindow>().Owner, Scenes.Find<GlobalSettingWindow>(includeInactive: true)!.Owner })
        {
            panel.SetActive(true);
            // The offer steps aside, or comes back, only once the loop has run a little after the
            // panel changed.
            Run(0.1f);
            Assert.True(offer.IsAside);
            panel.SetActive(false);
            Run(0.1f);
            Assert.False(offer.IsAside);
        }

        Press(offer.CloseButton!);
        // Opening the country selection after the offer was closed must not bring the adviser
        // back.
        Window<CountrySelectionWindow>().Open();
        Run(1);
        Assert.False(offer.IsActiveAndEnabled);
        Assert.Equal("MenuScene", Scenes.ActiveName);
    }

    [Theory]
    [InlineData(150, true, false)]
    [InlineData(150.5f, false, false)]
    [InlineData(150.5f, true, true)]
    public void The_community_is_offered_once_to_experienced_players_if_it_has_a_page(float experience, bool hasPage, bool isOffered)
    {
        var opened = new List<Uri>();
        Device.OpenPage = opened.Add;
        Preferences.SetString("RedditUrl", hasPage ? "https://example.org/forum" : "");
        StartToMenu();
        Player.xP.Value = experience;
        var gold = Player.Gold;
        var offer = PopUp<AskChoiceImagePopUp>();
        // Experience was raised after the start, so the menu has to be entered again for the offer
        // to be considered. The pop-up fetched before stays the same object through this.
        ReturnToMenu();
        Assert.Equal(isOffered, offer.IsActiveAndEnabled);
        if (!isOffered)
            return;

        Assert.Equal("+10", offer.Choices.Single().Resources.Single().Amount);
        Press(offer.Choices.Single().SelectButton!);
        Run(1);
        Assert.Equal(("https://example.org/forum", gold + 10), (opened.Single().ToString(), Player.Gold));
        ReturnToMenu();
        Assert.False(offer.IsActiveAndEnabled);
    }

    [Fact]
    public void A_game_that_finds_no_memory_leaves_the_player_at_home()
    {
        StartToMenu();
        // Memory runs short only after the menu is up, so it is the start of the game that gives
        // up and leaves the player a first-time user.
        Device.FreeMegabytes = () => 100;
        var home = Window<GameRegimeWindow>();
        home.SelectedCountry(Get<IStaticDataService>().CountriesConfigs[Norway]);
        Press(home.PlayButton);
        Run(1);
        Assert.True(home.active && home.IsActiveAndEnabled && Player.IsFirstTimeUser());
        Assert.Equal("MenuScene", Scenes.ActiveName);
    }

    [Fact]
    public void The_adviser_changes_his_language_with_the_player_and_offers_no_lesson_after_a_game()
    {
        var offer = MeetAdviser();
        // The text of the offer already on the screen has to change, without being opened again.
        Languages.OnSelectionChanged(9);
        Assert.StartsWith("Willkommen.", offer.Body);

        // From here on the player counts as one who has played, and opening the country selection
        // no longer calls the adviser.
        Player.SetFirstTimeUserFalse();
        ReturnToMenu();
        Window<CountrySelectionWindow>().Open();
        Run(1);
        Assert.False(offer.IsActiveAndEnabled);
    }

    /// <summary>
    /// Uses "en" so that no language window holds up the welcome, whose acceptance brings the
    /// adviser. It does not check that the offer is open; that is left to the caller.
    /// </summary>
    private static LowSidePopUp MeetAdviser()
    {
        Device.LanguageCode = "en";
        StartToMenu();
        Run(3);
        Press(Welcome.AcceptButton!);
        Run(3);
        return PopUp<LowSidePopUp>();
    }

    private static void ReturnToMenu()
    {
        Get<IGameFactory>().StateMachine.Enter<LoadMenuState>();
        Run(0.5f);
    }
}
