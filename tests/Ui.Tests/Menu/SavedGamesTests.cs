/*
 * Covers saving, loading, importing and deleting games, and the questions asked before something
 * would be lost. Tests that need a running game start one and save it through the game menu, while
 * those about lists write small save files into the test folder with Write. Saving ends outside
 * the game loop and loading within it, so the helpers WaitForSave and WaitForGame wait in
 * different ways. A game counts as saved only while its current state is in a file, and that
 * decides whether QuitQuestion asks.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class SavedGamesTests : MenuTest
{
    public SavedGamesTests() => StartToMenu();

    private static string Toast => PopUp<ToastPopUp>().Description;

    private static IGameFactory Factory => Get<IGameFactory>();

    [Fact]
    public void A_game_saved_in_a_slot_is_left_unasked_and_waits_on_the_home_screen()
    {
        var player = StartGame();
        // Forty days bring the calendar into month 2, so the loaded game cannot be mistaken for a
        // fresh one.
        PassDays(player, 40);
        var menu = OpenGameMenu();
        // Slots are counted from 0 here but numbered from 1 for the player, so this is slot 3.
        Press(menu.Slots[2].Button);
        Save(menu);
        Assert.Equal(("Saved", Window<TimeWindow>().calendarTxt), (Toast, menu.Slots[2].Game!.Date));
        Assert.All(menu.Slots, slot => Assert.Equal(slot.Number == 3, slot.Game is not null));

        Assert.False(QuitQuestion.TryAsk());
        // The game is paused since the menu was opened, so these amounts are the ones that went
        // into the file.
        var screen = ReadScreen();
        Press(menu.MainMenuButton);
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        Run(0.1f);
        Press(Window<GameRegimeWindow>().ContinueButton);
        var loaded = WaitForGame(player);
        Assert.Equal((player.CountryIndex, 2), (loaded.CountryIndex, Get<ITimeService>().Month));
        Assert.Equal(screen, ReadScreen());
    }

    [Fact]
    public void What_happened_since_the_last_save_is_not_lost_unasked()
    {
        var player = StartGame();
        var menu = OpenGameMenu();
        Save(menu);
        // Nothing of this moves the calendar.
        player.countryEconomy.Money.Value += 5;
        // The money added above makes the game differ from its save although the date is the same,
        // so the date alone could not tell that something would be lost.
        Press(menu.LoadButton);
        Press(Window<LoadGameWindow>().Saves[0].PlayButton);
        // The running game goes on until the player has answered.
        Assert.True(MessageBox.IsActiveAndEnabled && player.isGamePlaying);

        Press(MessageBox.AcceptButton);
        // The loaded game has the money of the save, without the 5 that were added later.
        Assert.NotEqual(player.countryEconomy.Money.Value, WaitForGame(player).countryEconomy.Money.Value);
        Assert.False(player.IsAlive);
    }

    [Fact]
    public void Leaving_is_asked_about_even_while_something_else_is()
    {
        StartGame();
        UIPopupController.ShowSmallPopUp(new PopUpMessage("Peace", "They offer peace.") { DeclineAction = () => { } });
        // The question about leaving goes in front of the peace offer, which is kept and comes
        // back once the question is closed.
        Assert.True(QuitQuestion.TryAsk());
        Assert.NotEqual("Peace", MessageBox.Title);
        Press(MessageBox.CloseButton);
        Assert.Equal(("Peace", true), (MessageBox.Title, MessageBox.IsActiveAndEnabled));
        Press(MessageBox.DeclineButton);
        Assert.False(MessageBox.IsActiveAndEnabled);
    }

    [Fact]
    public void The_door_of_a_running_game_leads_to_the_main_menu_too()
    {
        StartGame();
        Press(Window<TimeWindow>().closeBtn);
        // The game is unsaved, so the door asks first. Declining to save is what leads to the
        // menu.
        Press(MessageBox.DeclineButton);
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
    }

    [Fact]
    public void A_slot_with_another_game_is_not_replaced_unasked()
    {
        var player = StartGame();
        // An earlier game with the same country.
        var file = Write("Save/SaveCountryData2.json", player.CountryIndex);
        // Kept to show that the file stays untouched until the player agrees. It holds a game of
        // the same country, so the country alone does not make a save this game's own.
        var before = File.ReadAllText(file);
        var menu = OpenGameMenu();
        Press(menu.Slots[1].Button);
        Press(menu.SaveButton);
        Assert.True(MessageBox.IsActiveAndEnabled);
        Assert.Equal(before, File.ReadAllText(file));

        Press(MessageBox.AcceptButton);
        WaitForSave();
        Assert.NotEqual(before, File.ReadAllText(file));

        // From now on the slot is this game's own, also when the player comes back to it.
        Window<LoadGameWindow>().Play(file);
        WaitForGame(player);
        menu = OpenGameMenu();
        // The loaded game remembers its slot, which is why the second save needs no question.
        Assert.True(menu.Slots[1].IsChosen);
        Save(menu);
        Assert.False(MessageBox.IsActiveAndEnabled);
    }

    [Fact]
    public void Whoever_deletes_the_only_save_of_his_game_is_asked_before_he_leaves()
    {
        StartGame();
        var menu = OpenGameMenu();
        Save(menu);
        Assert.False(QuitQuestion.TryAsk());
        Press(menu.LoadButton);
        Press(Window<LoadGameWindow>().Saves[0].DeleteButton);
        Press(MessageBox.AcceptButton);
        // The same game was free to leave a moment ago. With its only file deleted there is
        // nothing to come back to, so leaving is asked about again.
        Assert.True(QuitQuestion.TryAsk());
    }

    [Fact]
    public void A_game_from_elsewhere_belongs_to_no_place_among_the_players_own()
    {
        var player = StartGame();
        // Waits for the autosave to end, as the file is copied right after.
        Get<ISaveLoadService>().AutoSaveAllData(player).Wait();
        var own = Path.Combine(Folder, "AutoSave", "AutoSaveCountryData.json");
        var foreign = Path.Combine(Folder, "from a friend.json");
        // The copy has the content of an autosave, so only its path tells that it comes from
        // elsewhere.
        File.Copy(own, foreign);
        var before = File.ReadAllText(own);

        Window<LoadGameWindow>().Play(foreign);
        player = WaitForGame(player);
        // A day passes so that a second autosave would have other content. If it went to the
        // player's own file, the comparison with the text read before would fail.
        PassDays(player, 1);
        Get<ISaveLoadService>().AutoSaveAllData(player).Wait();
        Assert.Equal((before, 0), (File.ReadAllText(own), player.SaveSlot));
    }

    [Fact]
    public void Saving_does_not_end_the_lessons_unasked()
    {
        StartGame();
        Get<ITutorialService>().IsTutorial = true;
        var menu = OpenGameMenu();
        Press(menu.SaveButton);
        Assert.True(Get<ITutorialService>().IsTutorial);
        // Nothing may be written before the player has agreed to end the lessons.
        Assert.False(Get<ISaveLoadService>().IsAnySaveFolder());

        Press(MessageBox.AcceptButton);
        WaitForSave();
        Assert.False(Get<ITutorialService>().IsTutorial);
        Assert.NotNull(menu.Slots[0].Game);
    }

    [Fact]
    public void A_save_that_fails_says_so()
    {
        StartGame();
        var menu = OpenGameMenu();
        // A file of that name keeps the folder from being created, which makes the save fail.
        File.WriteAllText(Path.Combine(Folder, "Save"), "a file where the folder should be");
        Save(menu);
        Assert.Equal("Not saved: the file could not be written.", Toast);
        ExpectErrors("already exists");
        // The button has to be usable again, so that the player can try once more.
        Assert.True(menu.SaveButton.Interactable);
    }

    [Fact]
    public void The_list_shows_own_games_first_and_loses_a_deleted_one()
    {
        Write("AutoSave/AutoSaveCountryData.json", country: Norway, autoSave: true);
        var second = Write("Save/SaveCountryData2.json", country: 10, slot: 2);
        var window = Window<LoadGameWindow>();
        window.Open();
        Assert.Equal(["Slot 2", "Autosave"], window.Games.Select(game => game.Place));

        Press(window.Saves[0].DeleteButton);
        Assert.True(File.Exists(second));
        Press(MessageBox.AcceptButton);
        Assert.False(File.Exists(second));
        // The list drops the entry while it stays open, and the autosave moves up.
        Assert.Equal("Autosave", Assert.Single(window.Saves).Card.Place);
    }

    [Fact]
    public void Another_game_than_the_newest_can_be_chosen_to_go_on_with()
    {
        Write("AutoSave/AutoSaveCountryData.json", country: Norway, autoSave: true);
        // An hour ahead makes Spain the newest for certain, even if both files are written within
        // the same moment.
        File.SetLastWriteTime(Write("Save/SaveCountryData2.json", country: Spain, slot: 2), DateTime.Now.AddHours(1));
        var home = Window<GameRegimeWindow>();
        home.Open();
        Assert.Equal("Spain", home.SavedGames.Next!.CountryName);

        Press(home.OtherSavesButton);
        // With two saves and Spain preselected, the one that is not selected is Norway.
        Press(home.SavedSlots.Single(slot => !slot.IsSelected).SelectButton);
        Assert.Equal(("Norway", "Norway", false), (home.SavedGames.Next!.CountryName, home.CountryName, home.IsChoosingSave));
    }

    /// <summary>
    /// There is no Estonia in 1960, so that period leaves no country chosen. A number that is no
    /// period falls back to 2025, where Estonia exists and stays.
    /// </summary>
    [Theory]
    [InlineData(PeriodType.Period1960, PeriodType.Period1960, null)]
    [InlineData((PeriodType)7, PeriodType.Period2025, "Estonia")]
    public void A_saved_game_of_another_time_leaves_no_country_that_is_not_there_then(PeriodType saved, PeriodType chosen, string? country)
    {
        Write("Save/SaveCountryData1.json", Estonia, period: saved);
        var home = Window<GameRegimeWindow>();
        home.Open();
        var countries = Window<CountrySelectionWindow>();
        countries.Open();
        Run(1);
        // Estonia is first chosen by hand in the current period, so the saved game has a choice to
        // withdraw.
        Press(countries.Slots.Single(slot => slot.CountryName == "Estonia").SelectButton!);

        home.UpdateSlectedCountryFromSaveSlot(home.SavedGames.Newest!);
        Assert.Equal((false, chosen, country), (countries.active, Player.selectedPeriodType, home.CountryName));
        // Without a country this leaves the player in the menu; with one the menu scene is left.
        countries.StartNewGame();
        Run(1);
        Assert.Equal(country is null, Scenes.ActiveName == "MenuScene");
    }

    /// <summary>
    /// Null plays a player who cancels the file dialog, which calls for no message. The other text
    /// is valid JSON but no saved game, so it is refused with one.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData("{\"some\": \"thing else\"}", true)]
    public void An_import_that_brings_no_game_leaves_the_player_in_the_menu(string? content, bool isRefused)
    {
        var path = Path.Combine(Folder, "picked.json");
        File.WriteAllText(path, content);
        Device.PickFile = (_, answer) => answer(content is null ? null : path);
        Window<LoadGameWindow>().Open();
        Press(Window<LoadGameWindow>().ImportButton);
        Assert.Equal((isRefused, "MenuScene"), (MessageBox.IsActiveAndEnabled, Scenes.ActiveName));
        Assert.True(File.Exists(path));
    }

    /// <summary>What the player has, and what the next month brings.</summary>
    private static string ReadScreen()
    {
        var hud = Get<IUIFactory>().HudUI!;
        HudResource[] resources = [hud.Money, hud.Recruit, hud.Stability, hud.Power, hud.Gold];
        return string.Join(", ", resources.Select(resource => $"{resource.Amount.Text} {resource.Change.Text}"));
    }

    private static SettingWindow OpenGameMenu()
    {
        // The world goes on falling into place for a moment, even in a pause.
        Window<TimeWindow>().OnPause();
        // Time to settle before saving; otherwise the game could differ from its save again and
        // the question about leaving would come up.
        Run(2);
        Window<SettingWindow>().Open();
        Assert.True(GameLoop.StepUntil(() => Window<SettingWindow>().SaveButton.Interactable, 2));
        return Window<SettingWindow>();
    }

    private static void Save(SettingWindow menu)
    {
        Press(menu.SaveButton);
        WaitForSave();
    }

    /// <summary>
    /// Waits without stepping the loop, for at most ten seconds, so the saving has to finish on its
    /// own. The short Run afterwards lets the game react, as with the toast and the slots.
    /// </summary>
    private static void WaitForSave()
    {
        Assert.True(SpinWait.SpinUntil(() => !Get<ISaveLoadService>().IsSaving, 10_000));
        Run(0.1f);
    }

    /// <summary>
    /// Takes the game that ran before, because that one still counts as playing until the new one
    /// replaces it. Without the comparison the wait could end at once with the old game.
    /// </summary>
    private static MapGameController WaitForGame(MapGameController before)
    {
        Assert.True(GameLoop.StepUntil(() => Factory.MapGameController is { isGamePlaying: true } next && next != before, 30));
        return Factory.MapGameController!;
    }

    /// <summary>A file that the list shows, though nobody could play it.</summary>
    private string Write(string file, int country, int slot = 1, bool autoSave = false, PeriodType period = default)
    {
        // Fills in only place, period and country. The path is taken relative to the test folder,
        // and the full one is returned.
        var save = new MapData { autoSave = autoSave, saveSlot = slot };
        save.playerProgress.period = period;
        save.playerProgress.playerCountry = new CountryData
        {
            countryIndex = country,
            countryConfig = Get<IStaticDataService>().GetCountryConfigStatic(country)!,
        };
        var path = Path.Combine(Folder, file);
        SafeFile.Write(path, PlainJson.Write(save));
        return path;
    }
}
