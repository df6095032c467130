/*
 * Checks the small windows of the main menu one at a time: language, settings, rank and name. The
 * constructor brings the game to the menu, then a test opens a window, presses its buttons and
 * compares what it shows with the player's data and the stored preferences. Several tests change
 * data while a window is open or closed, to show when it takes notice.
 */
using Kestrava.Engine;
using Kestrava.Game.Saving;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class MenuWindowTests : MenuTest
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so this start runs before each of them.
    /// </summary>
    public MenuWindowTests() => StartToMenu();

    [Fact]
    public void A_chosen_language_is_marked_kept_and_used_at_once()
    {
        var countries = Window<CountrySelectionWindow>();
        countries.Open();
        // Sorting by GDP puts the United States into the first slot, which gives the test a known
        // name to look for in Polish.
        countries.GDPFilterCountryList();
        var window = Window<LanguageWindow>();
        window.Open();
        Press(window.Choices[15].Button);

        Assert.Equal("Polski", window.Choices.Single(choice => choice.IsChosen).Name);
        Assert.Equal((15, 15), (Player.gameLanguage, Preferences.GetInt("Language")));
        Assert.True(window.active);
        // The country list was filled before the language changed and gets a moment to show its
        // names anew, without being reopened.
        Run(1);
        Assert.Equal("Stany Zjednoczone", countries.Slots[0].CountryName);
    }

    [Fact]
    public void Only_the_first_closing_of_the_first_start_leads_on()
    {
        var window = Window<LanguageWindow>();
        window.Open();
        window.Close();
        Assert.False(Preferences.Has("sign_up_time"));

        window.Open();
        // This call makes the next closing count as the answer of a first start. Without it,
        // closing stores no sign-up time, as seen above.
        window.SetFirstTimeBeheviour();
        window.Close();
        var signUp = Preferences.GetString("sign_up_time");
        Assert.NotEqual("", signUp);
    }

    [Fact]
    public void Settings_are_on_at_first_and_each_switch_is_stored_at_once()
    {
        var panel = Scenes.Find<GlobalSettingWindow>(includeInactive: true)!;
        panel.Owner.SetActive(true);
        Assert.True(panel.Sound.IsOn && panel.Effects.IsOn);

        Press(panel.Effects.Button);
        // The default of 1 means that a missing entry would read as on, so 0 proves that the
        // switch was stored.
        Assert.Equal((false, 0), (panel.Effects.IsOn, Preferences.GetInt("effects", 1)));

        // Changed behind the panel's back: it has to read the preference again when it is next
        // activated.
        Preferences.SetInt("sound", 0);
        panel.Close();
        panel.Owner.SetActive(true);
        Assert.False(panel.Sound.IsOn);

        Press(panel.LanguageButton);
        Assert.True(Window<LanguageWindow>().active);
        Assert.False(panel.Owner.ActiveSelf);
    }

    /// <summary>
    /// The text drops the fraction while the part keeps it: 49.5 shows "49 / 50" and 49.5 / 50 =
    /// 0.99. The part counts from the start of the rank, so 50 of 120 gives 0 and not 0.42. Below
    /// zero it stays at 0, and the highest rank has no next one and is full.
    /// </summary>
    [Theory]
    [InlineData(-5, 1, 2, "-5 / 50", 0)]
    [InlineData(0, 1, 2, "0 / 50", 0)]
    [InlineData(49.5f, 1, 2, "49 / 50", 0.99f)]
    [InlineData(50, 2, 3, "50 / 120", 0)]
    [InlineData(20000, 12, null, "20000", 1)]
    public void The_rank_window_shows_the_way_to_the_next_rank(float experience, int rank, int? next, string progress, float part)
    {
        Player.xP.Value = experience;
        var window = Window<RankWindow>();
        window.Open();
        Assert.Equal(($"Rank {rank}", next is null ? null : $"Rank {next}"), (window.RankFrom!.Level, window.RankTo?.Level));
        Assert.Equal((progress, part), (window.ProgressText, window.Progress));
    }

    [Fact]
    public void The_badge_follows_name_and_rank()
    {
        Player.xP.Value = 50;
        var window = Window<RankWindow>();
        window.Open();
        Run(0.5f);
        Assert.Equal(("Player", "rank_2"), (window.NameAndRank.PlayerName, window.NameAndRank.RankImage!.Key));

        Press(window.NameAndRank.RankButton);
        var editor = Window<NameWindow>();
        editor.InputName = "Ada";
        Press(editor.ChangeNameButton);
        Assert.Equal(("Ada", "Ada", false), (Player.playerName, window.NameAndRank.PlayerName, editor.active));
        window.Close();
        // The name is changed with the window closed, and the badge keeps "Ada": a closed window
        // does not follow the player.
        Get<ISaveLoadService>().SaveNewPLayerName("Eve");
        Assert.Equal("Ada", window.NameAndRank.PlayerName);
    }
}
