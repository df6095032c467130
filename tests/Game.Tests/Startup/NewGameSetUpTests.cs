/*
 * Starts real games from the menu and checks the state a player finds at the beginning: messages,
 * log lines, camera, fleet and satellites. The constructor brings up the menu, from which
 * StartGame then enters a map with a given country and period. One test enters the map state
 * directly with broken data, to see that the program falls back to the menu and can still start a
 * proper game afterwards.
 */
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Startup;

public sealed class NewGameSetUpTests : GameTest
{
    private const int Aland = 2;
    private const int Russia = 166;

    private static readonly MapPoint _belgorod = MapPoint.FromDegrees(36.6, 50.6);
    private static readonly MapPoint _kharkiv = MapPoint.FromDegrees(36.2, 50);

    public NewGameSetUpTests() => StartToMenu();

    [Fact]
    public void A_new_size_is_announced_after_the_first_months_only()
    {
        var player = StartGame();
        var news = PopUp<LowSidePopUp>();
        player.countryStatus = CountrySizeStatus.GreatPower;
        Assert.False(news.IsActiveAndEnabled);

        // Three months end the quiet time at the start. Pop-ups those months brought are closed
        // next, so that an open window can only come from the status change.
        for (var month = 0; month < 3; month++)
            BeginMonth();
        UIPopupController.CloseAllPopUp();
        // The status is already GreatPower, so setting it again is no change and must stay silent;
        // the step to Superpower is what gets announced.
        player.countryStatus = CountrySizeStatus.GreatPower;
        Assert.False(news.IsActiveAndEnabled);
        player.countryStatus = CountrySizeStatus.Superpower;
        Run(1);
        Assert.EndsWith("Giant", news.Body);
    }

    [Fact]
    public void The_log_says_how_to_repeat_any_game_of_a_run_and_when_an_error_came()
    {
        var begun = new List<string>();
        Log.Written += Note;
        LeaveGame(StartGame());
        Assert.Null(Log.GameDate);
        var player = StartGame(Sweden, PeriodType.Period1960);
        Assert.Equal("1960-01-01", Log.GameDate);
        // The first number drawn after the start serves as a fingerprint of the dice. If the
        // logged seed repeats the game, a second start under it has used up the same draws and
        // yields the same number here.
        var next = Dice.Rules.Value;
        LeaveGame(player);

        Assert.Equal("Game begins: Sandbox, Norway, Period2025, difficulty Easy, seed 1", begun[0]);
        Assert.StartsWith("Game begins: Sandbox, Sweden, Period1960, difficulty Easy, seed ", begun[1]);
        // The seed is the last word of the log line. It has to differ from the 1 of the first
        // game, or a repeat would prove nothing about later games of a run.
        var seed = int.Parse(begun[1].Split(' ')[^1]);
        Assert.NotEqual(1, seed);
        Dice.Seed(seed);
        StartGame(Sweden, PeriodType.Period1960);
        Assert.Equal(next, Dice.Rules.Value);
        // The handler is taken off again so that games started by later tests do not reach this
        // list.
        Log.Written -= Note;

        void Note(LogLevel level, string message)
        {
            if (message.StartsWith("Game begins", StringComparison.Ordinal))
                begun.Add(message);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_cannot_be_set_up_leads_back_to_the_menu(bool failsLate)
    {
        var gameData = Get<IGameData>();
        // Without a country the set-up fails at once with a null reference. With one it gets
        // further and stumbles over the period 9, which gives the out-of-range error instead.
        gameData.PlayerCountryConfig = failsLate ? new CountryConfig { CountryIndex = Norway } : null;
        gameData.selectedPeriodType = (PeriodType)9;
        Get<IGameFactory>().StateMachine.Enter<LoadMapState>();
        Assert.True(GameLoop.StepUntil(() => MessageBox.IsActiveAndEnabled, 10));
        Run(3);
        Assert.Equal("MenuScene", Scenes.ActiveName);
        Assert.False(Scenes.Find<LoadingCurtain>(includeInactive: true)!.Owner.ActiveInHierarchy);
        Assert.Equal("The game could not be started. The log file tells why.", MessageBox.Body);
        ExpectErrors(failsLate ? nameof(ArgumentOutOfRangeException) : nameof(NullReferenceException));

        // After the message is accepted, a normal start must work, so the failed one may leave no
        // state behind that blocks it.
        Press(MessageBox.AcceptButton);
        Assert.True(StartGame().isGamePlaying);
    }

    [Theory]
    [InlineData(Norway, false)]
    [InlineData(Russia, true)]
    public void A_game_that_begins_at_war_opens_at_the_front_where_armies_can_be_told(int country, bool isNear)
    {
        var camera = StartGame(country).map.Camera;
        Run(0.3f);
        // The camera counts as at the front when it is near and has both cities in view; for
        // Norway, at peace, that combination must not hold.
        Assert.Equal(isNear, camera.IsNear && camera.Sees(_belgorod) && camera.Sees(_kharkiv));
    }

    [Theory]
    [InlineData(Norway, false)]
    [InlineData(Russia, true)]
    public void Whoever_begins_at_war_is_told_with_whom(int country, bool isWar)
    {
        StartGame(country);
        Run(3);
        Assert.Equal(isWar, MessageBox.IsActiveAndEnabled && MessageBox.Body.Contains("Ukraine"));
    }

    /// <summary>France has land in America, and in the list of its provinces that comes first.</summary>
    [Fact]
    public void The_first_fleet_lies_off_the_homeland()
    {
        var france = Get<IStaticDataService>().CountriesConfigs.First(country => country.CountryName == "France").CountryIndex;
        var player = StartGame(france);
        // There must be exactly one ship, at most 1000 km from the country's centroid, which rules
        // out the coast of an American province.
        Assert.InRange(player.map.Countries[france].Centroid.KmTo(Assert.Single(player.army.Ships).Position), 0, 1000);
    }

    /// <summary>In the data, Åland follows Finland.</summary>
    [Theory]
    [InlineData(Norway)]
    [InlineData(Aland)]
    [InlineData(Finland)]
    public void Satellites_are_bound_to_their_patrons(int playerCountry)
    {
        var player = StartGame(playerCountry);
        Run(2);

        var (below, above) = (RelationsOf(Aland), RelationsOf(Finland));
        Assert.Equal((true, false), (below.isSatelliteBehaviour, above.isSatelliteBehaviour));
        Assert.Equal((true, true), (above.GetCountryRelation(Aland)!.isSatellite, below.GetCountryRelation(Finland)!.isAlliance));

        // The player's relations hang on the player's own controller and those of other countries
        // on a computer country, so the three cases cover both sides of the bond as player and as
        // computer.
        DiplomaticReletions RelationsOf(int country) => country == playerCountry
            ? player.diplomaticReletions
            : ComputerCountry(country).diplomaticReletions;
    }
}
