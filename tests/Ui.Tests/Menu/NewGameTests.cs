/*
 * Follows the home screen from the choice of period, difficulty and country to the running game.
 * The constructor brings the game to the menu, and the tests then press buttons or call the
 * window's methods and compare the home screen, the player's data and the map behind it. Period
 * and country depend on each other, since a country can be missing in another period. Once a game
 * begins to load, the choices are frozen.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class NewGameTests : MenuTest
{
    public NewGameTests() => StartToMenu();

    private static GameRegimeWindow Home => Window<GameRegimeWindow>();

    private static CountrySelectionWindow Countries => Window<CountrySelectionWindow>();

    [Fact]
    public void A_game_starts_with_what_the_player_has_chosen()
    {
        Press(Home.Periods[1].Button);
        Press(Home.Complications[1].Button);
        // No country is chosen yet, so this press opens the country selection with a toast instead
        // of starting a game.
        Press(Home.PlayButton);
        Assert.True(Countries.active);
        Assert.True(PopUp<ToastPopUp>().IsActiveAndEnabled);

        // The list needs a moment before its slots can be searched.
        Run(1);
        Press(Countries.Slots.Single(slot => slot.CountryName == "Soviet Union").SelectButton!);
        Countries.Close();
        Assert.Equal("Soviet Union", Home.CountryName);
        Press(Home.PlayButton);

        var factory = Get<IGameFactory>();
        // Loading goes on over many steps, and the controller can exist before the game runs, so
        // both are waited for.
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true }, 10));
        var game = factory.MapGameController!;
        Assert.Equal(("Soviet Union", GameComplication.Unbelievable), (game.countryConfig.CountryName, Player.GameComplicationData.gameComplication));
        Assert.Equal(1990, game.Services.Time.Year);
        // The controller and the map must share one list of provinces. With a copy, a conquest
        // noted in one would be missing in the other.
        Assert.Same(game.provinces, game.map.Countries[game.CountryIndex].provinces);
        Assert.False(Player.IsFirstTimeUser());
    }

    [Fact]
    public void A_choice_made_right_after_the_opening_stays()
    {
        Home.Open();
        Home.SelectedCountry(Get<IStaticDataService>().CountriesConfigs[Norway]);
        // Gives whatever the opening still has to do the time to finish, which must not overwrite
        // the choice.
        Run(1);
        Assert.Equal("Norway", Home.CountryName);

        Press(Home.Periods[2].Button);
        Assert.Equal("Norway", Home.CountryName);
        Home.SelectedCountry(Get<IStaticDataService>().CountriesConfigs.Single(country => country.CountryName == "Soviet Union"));
        Press(Home.Complications[1].Button);
        Assert.Equal("Soviet Union", Home.CountryName);
        // Period 2 has a Norway, so that choice survived the change. Period 0 has no Soviet Union,
        // so here the choice is dropped and the name becomes null.
        Press(Home.Periods[0].Button);
        Assert.Null(Home.CountryName);
    }

    [Fact]
    public void The_map_behind_the_menu_shows_period_and_country()
    {
        var map = WorldMap.Current!;
        Press(Home.Periods[1].Button);
        var soviets = map.Countries.Single(country => country.name == "Soviet Union");
        // The index of a country on the map is also its place in the configurations.
        Home.SelectedCountry(Get<IStaticDataService>().CountriesConfigs[soviets.Index]);
        // The camera needs time to travel to the chosen country.
        Run(2);
        Assert.NotEmpty(soviets.provinces);
        Assert.True(map.Camera.Sees(soviets.Centroid));
        Assert.Equal([soviets.Index], map.Snapshot.Outlines.Keys);

        // Going back takes the provinces and the outline away at once, with no Run in between.
        Press(Home.Periods[0].Button);
        Assert.Empty(soviets.provinces);
        Assert.Empty(map.Snapshot.Outlines);
    }

    [Fact]
    public void Nothing_can_be_chosen_any_more_once_a_game_begins_to_load()
    {
        Home.SelectedCountry(Get<IStaticDataService>().CountriesConfigs[Norway]);
        // Starting clears the menu controller. The calls below still reach the windows, but must
        // change neither country nor period.
        Get<IGameFactory>().MenuSceneController!.StartSandBoxGame();
        Assert.Null(Get<IGameFactory>().MenuSceneController);
        Countries.ChooseOnMap(Sweden);
        Home.SetNewPeriod1960Map();
        Home.UpdateComplication(1);
        Assert.Equal(("Norway", PeriodType.Period2025), (Home.CountryName, Player.selectedPeriodType));
    }

    /// <summary>
    /// The limit of 300 belongs to those who get the options, and 299.9 falls short.
    /// </summary>
    [Theory]
    [InlineData(299.9f, false)]
    [InlineData(300, true)]
    public void Start_options_come_with_experience(float experience, bool areShown)
    {
        Player.xP.Value = experience;
        Home.Open();
        Assert.Equal(areShown, Home.HasStartOptions);
        Home.StartArmyOn();
        Assert.True(Player.isStartArmy && Home.StartArmy.IsChosen);
    }

    [Fact]
    public void Gold_and_experience_are_followed_at_every_opening()
    {
        // A new player has 20 gold, so this makes 40.5, shown as "40". Adding 5 gives 45.5 and
        // "45": the fraction is cut off and not rounded.
        Player.ChangeGold(20.5f, addOrMinus: true);
        // Closing and opening again checks that the window still follows later changes after it
        // has let go once.
        Home.Close();
        Home.Open();
        Assert.Equal("40", Home.GoldText);
        Player.ChangeGold(5, addOrMinus: true);
        Player.ChangeExperience(7, addOrMinus: true);
        Assert.Equal(("45", "7"), (Home.GoldText, Home.ExperienceText));
    }
}
