/*
 * Checks which countries the computer leads from the start of a game through loading, the
 * destruction of a country and the return to the menu. The tests go through the one
 * ICountryAIService and compare its list with the map, the saved records or an earlier game.
 * PlayHalfAYear plays a seeded game and turns each country into a line of text, so that two games
 * can be compared.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Ai;

public sealed class ComputerCountriesTests : GameTest
{
    private static ICountryAIService Countries => Get<ICountryAIService>();

    [Fact]
    public void Every_country_that_can_be_played_is_led_by_the_player_or_the_computer()
    {
        var player = StartGame(Norway);

        // Index 0, small countries and the player's own are left out; the comparison below also
        // demands the same order.
        var expected = player.map.Countries.Where(country => country is { Index: > 0, IsSmallCountry: false } && country.Index != Norway);
        Assert.Equal(expected.Select(country => country.Index), Countries.CountryAIList.Select(country => country.CountryIndex));
        Assert.Null(Countries.GetCountryAI(Norway));
        Assert.Same(player, Countries.GetCountry(Norway));
    }

    [Fact]
    public void The_next_game_finds_no_trace_of_the_last()
    {
        StartToMenu();
        var time = Get<ITimeService>();
        var first = PlayHalfAYear();
        // The copy keeps hold of the old countries after the service has emptied its list.
        var left = Countries.CountryAIList.ToList();
        LeaveGame(Get<IGameFactory>().MapGameController!);

        Assert.Empty(Countries.CountryAIList);
        // A listener left behind would let countries of the finished game go on acting in the next
        // one.
        Assert.Equal((0, 0, 0), (time.NewDayEvent.Count, time.NewMonthEvent.Count, time.NewYearEvent.Count));

        var money = left.ConvertAll(country => country.countryEconomy.Money.Value);
        // The same seed and steps must give the same lines, so anything carried over that changes
        // them shows here; the old countries' money must meanwhile stand still.
        Assert.Equal(first, PlayHalfAYear());
        Assert.Equal(money, left.ConvertAll(country => country.countryEconomy.Money.Value));
    }

    [Fact]
    public void A_country_that_a_saved_game_names_twice_has_one_leader()
    {
        var player = StartGame(Norway);
        // Of these four records and the null added below, one Sweden remains: its double, the
        // player's Norway and the null are passed over silently, and only 9999 is reported.
        CountryData[] saved = [Saved(Sweden), Saved(Sweden), Saved(Norway), Saved(9999)];

        Countries.InitAfterSave(player.map.Game!, [.. saved, null]);

        var sweden = Assert.Single(Countries.CountryAIList);
        Assert.Equal(Sweden, sweden.CountryIndex);
        ExpectErrors("no country 9999");
    }

    [Fact]
    public void A_destroyed_country_leaves_everybodys_relations_and_the_calendar()
    {
        var player = StartGame(Norway);
        Run(3);
        var sweden = ComputerCountry(Sweden);
        var finland = Countries.CountryAIList.First(country => country.countryConfig.CountryName == "Finland");
        finland.diplomaticReletions.WarDeclare(Sweden, 10);
        finland.IsWar = true;
        // Counted just before the deletion, so that the drop by one is Sweden's own listener.
        var listeners = player.Services.Time.NewMonthEvent.Count;
        var deaths = 0;
        sweden.OnCountryDie.Add(() => deaths++);

        Countries.DeleteCountryAI(Sweden);

        Assert.True(sweden.isDie);
        Assert.Equal(1, deaths);
        Assert.False(finland.IsWar);
        Assert.False(player.diplomaticReletions.IsEmbessyWithCountry(Sweden));
        Assert.Null(Countries.GetCountry(Sweden));
        Assert.Equal(listeners - 1, player.Services.Time.NewMonthEvent.Count);
    }

    /// <summary>Buildings and research are under way at the end, and chance has had its say many times.</summary>
    private static List<string> PlayHalfAYear()
    {
        // The seed comes before the start, so that draws made while the game is set up repeat as
        // well.
        Dice.Seed(7);
        var player = StartGame(Norway);
        LetCountriesAct();
        PassDays(player, 180);
        return [.. Countries.CountryAIList.Select(Describe)];
    }

    /// <summary>
    /// Picks values that time and chance move, and puts the name first so that a mismatch shows its
    /// country.
    /// </summary>
    private static string Describe(CountryAI country) => string.Join(
        ' ',
        country.countryConfig.CountryName,
        country.countryEconomy.Money.Value,
        country.government.headOfState.minister!.bio.birthYear,
        country.techTree.researchingTeches.Count,
        country.provinces.Sum(province => province.provinceBuildingSlots.Count(slot => slot.IsOrdered)));

    /// <summary>
    /// The config is cloned so that the record does not share the static data's object.
    /// </summary>
    private static CountryData Saved(int index) => new()
    {
        countryIndex = index,
        countryConfig = Get<IStaticDataService>().GetCountryConfigStatic(index).Clone(),
    };
}
