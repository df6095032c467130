/*
 * Works the country selection window as a player would: sorting, searching, clicking on the map
 * and opening the card of a country. The constructor brings each test to the menu with the window
 * open and the list filled. Tests then find rows by name through Slot and compare the order
 * through Names, which reads the slots afresh each time.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Tests.Menu;

namespace Kestrava.Ui.Tests.Country;

public sealed class CountrySelectionTests : MenuTest
{
    private readonly CountrySelectionWindow _window;

    public CountrySelectionTests()
    {
        StartToMenu();
        _window = Window<CountrySelectionWindow>();
        _window.Open();
        // The list grows over some time after opening, so it needs this run before its slots can
        // be counted.
        Run(1);
    }

    private IEnumerable<string> Names => _window.Slots.Select(slot => slot.CountryName);

    [Fact]
    public void All_that_can_be_led_are_listed_by_name()
    {
        var period = Get<IStaticDataService>().GetPeriod(PeriodType.Period2025)!;
        Assert.Equal(period.allCountriesConfigs.Count - period.minusCountriesList.Count, _window.Slots.Count);
        // The invariant culture sorts Å beside A; by character code Åland would come last.
        Assert.Equal(Names.Order(StringComparer.InvariantCulture), Names);
        Assert.Equal(["Afghanistan", "Åland", "Albania"], Names.Take(3));
    }

    [Fact]
    public void Countries_of_equal_value_keep_the_order_of_the_last_list()
    {
        // Sorts by another order first, so that there is a known sequence for equal countries to
        // keep.
        Press(_window.Orders[2].Button);
        Run(1);
        var byPeople = Names.ToList();
        Press(_window.Orders[0].Button);
        Run(1);
        // OrderByDescending is stable, so countries of equal Copmlication stay as they stood in
        // byPeople, which is just what the window must do.
        Assert.Equal(byPeople.OrderByDescending(name => Slot(name).countryConfig.Copmlication), Names);
    }

    /// <summary>
    /// The cases cover the start of a name, a letter typed without its ring, a space within the
    /// text and a word that is not the first.
    /// </summary>
    [Theory]
    [InlineData("fin", "Finland")]
    [InlineData("aland", "Åland")]
    [InlineData("south k", "South Korea")]
    [InlineData("verde", "Cape Verde")]
    public void Typed_letters_lead_to_a_name(string letters, string country)
    {
        ICountryRow? found = null;
        _window.Search.OnFound.Add(row => found = row);
        // Letters go in one at a time as from a keyboard, and found keeps the row of the last
        // report.
        foreach (var letter in letters)
            _window.Search.Type($"{letter}");
        Assert.Equal(country, found!.CountryName);
    }

    [Fact]
    public void A_country_pressed_on_the_map_is_chosen()
    {
        var map = WorldMap.Current!;
        // The map and the list know a country by the same CountryIndex; the centre of its first
        // province serves as the place to click.
        map.Click(map.Countries.First(country => country.Index == Slot("Bolivia").countryConfig.CountryIndex).provinces[0].Centre, 0);
        Run(0.2f);
        Assert.Equal(("Bolivia", "Bolivia"), (_window.selectedCountryConfig!.CountryName, Window<GameRegimeWindow>().CountryName));
    }

    [Fact]
    public void A_new_order_ends_the_list_that_is_still_growing()
    {
        var count = _window.Slots.Count;
        // No time runs between the two orders, so the first is still filling the list when the
        // second begins. If it went on, the count would be too high or the names mixed.
        _window.AlfabetFilterCountryList();
        _window.GDPFilterCountryList();
        Run(1);
        Assert.Equal(count, _window.Slots.Count);
        Assert.Equal("United States", Names.First());
    }

    [Fact]
    public void The_card_follows_the_choice_and_goes_with_the_list()
    {
        // Prestige is stored by country and period: Norway's 25 shows in 2025, while Chad's 30
        // belongs to 1990 and must read as 0 below.
        Player.SaveAchievement("Norway", (int)PeriodType.Period2025, 25);
        Player.SaveAchievement("Chad", (int)PeriodType.Period1990, 30);
        var card = Window<CountrySelectShortInfoWindow>();
        Press(Slot("Norway").SelectButton!);
        // Choosing a country does not open the card; once the info button has, the card follows
        // each new choice.
        Assert.False(card.active);
        Press(_window.InfoButton);
        Assert.Equal(("Norway", 1, 25), (card.Card!.Name, card.Card.Stars, card.Card.Prestige));

        Press(Slot("Chad").SelectButton!);
        Assert.Equal(("Chad", 3, 0), (card.Card.Name, card.Card.Stars, card.Card.Prestige));
        Assert.Equal("Chad", _window.Slots.Single(slot => slot.IsSelected).CountryName);

        _window.Close();
        Assert.False(card.active);
        _window.Open();
        // Closing drops the choice, so the reopened window has nothing to start or to tell about.
        Assert.False(_window.StartButton.IsVisible || _window.InfoButton.IsVisible);
    }

    /// <summary>
    /// A difficulty of 2 gives 2 stars although high wealth alone would give 1; at 0 the wealth
    /// decides, and the poorer the country, the more stars.
    /// </summary>
    [Theory]
    [InlineData(2, CountryEconomic.High, 2)]
    [InlineData(0, CountryEconomic.High, 1)]
    [InlineData(0, CountryEconomic.Medium, 2)]
    [InlineData(0, CountryEconomic.Low, 3)]
    public void Stars_go_by_difficulty_and_else_by_wealth(int difficulty, CountryEconomic economy, int stars) =>
        Assert.Equal(stars, new CountryConfig { Copmlication = difficulty, CountryEconomic = economy }.Stars);

    /// <summary>
    /// Single throws if a name is missing or listed twice, so each lookup also guards against
    /// doubled rows.
    /// </summary>
    private CountrySelectSlotUI Slot(string name) => _window.Slots.Single(slot => slot.CountryName == name);
}
