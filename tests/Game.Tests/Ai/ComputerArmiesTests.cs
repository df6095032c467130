/*
 * Checks that computer countries give their armies a general at the new year and send an army that
 * stands abroad back to their own land. Each test places an army and triggers the behaviour
 * directly, by raising the year's event or calling the method, so no days have to pass.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Ai;

public sealed class ComputerArmiesTests : GameTest
{
    /// <summary>
    /// On Normal four units are enough and three are not; on Easy the same four count only once the
    /// player is a middle power.
    /// </summary>
    [Theory]
    [InlineData(GameComplication.Easy, CountrySizeStatus.SmallPower, 4, false)]
    [InlineData(GameComplication.Easy, CountrySizeStatus.MiddlePower, 4, true)]
    [InlineData(GameComplication.Normal, CountrySizeStatus.SmallPower, 4, true)]
    [InlineData(GameComplication.Normal, CountrySizeStatus.SmallPower, 3, false)]
    public void Each_year_larger_armies_get_a_general_unless_the_player_is_a_weak_beginner(GameComplication difficulty, CountrySizeStatus status, int units, bool expected)
    {
        StartToMenu();
        // The enum's value is the index into the list, so both must keep the same order.
        Get<IGameData>().GameComplicationData = Get<IStaticDataService>().GameComplicationDatas[(int)difficulty];
        var player = StartGame();
        player.countryStatus = status;
        var army = PutArmy(ComputerCountry(Sweden), units);

        Get<ITimeService>().NewYearEvent.Raise();

        // The pattern also fails on a null commander, which is how an army without a general gives
        // false.
        Assert.Equal(expected, army.Commander is { name.Length: > 0, experience: >= 1 and <= 3 });
    }

    [Fact]
    public void An_army_abroad_goes_to_the_nearest_land_of_its_own_that_it_can_reach()
    {
        var player = StartGame();
        var denmark = ComputerCountry(Denmark);
        // Most of the country lies on islands, some of which are nearer to the border than the mainland's middle.
        var beyondBorder = denmark.provinces.SelectMany(province => province.neighbours).Select(index => player.map.Provinces[index]).First(province => province.countryIndex != Denmark);
        var army = PutArmy(denmark, place: beyondBorder.Centre);

        Assert.True(denmark.GoToClosestOwnProvince(army));

        var goal = player.map.Provinces[army.targetProvinceIndex];
        Assert.Equal(Denmark, goal.countryIndex);
        // The goal must touch the province where the army stands, which rules out an island that
        // is merely closer.
        Assert.Contains(goal.Index, beyondBorder.neighbours);
    }
}
