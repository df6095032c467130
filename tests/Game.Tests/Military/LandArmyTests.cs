using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

public sealed class LandArmyTests : GameTest
{
    private const int Norway = 152;

    private readonly MapGameController _player;

    public LandArmyTests()
    {
        StartToMenu();
        _player = StartGame(Norway);
    }

    [Fact]
    public void An_army_asks_for_war_then_crosses_the_border_and_takes_the_province()
    {
        var army = PutArmy(_player, 5);
        var home = army.Province!;
        var foreign = _player.map.Provinces[home.neighbours.First(index => _player.map.Provinces[index].countryIndex != _player.CountryIndex)];
        var neighbour = _player.Services.Countries.GetCountry(foreign.countryIndex)!;

        Assert.False(army.MoveTankWithPathFinding(foreign.Index, foreign.Centre));
        Assert.False(neighbour.IsWar);
        Press(MessageBox.AcceptButton);
        Assert.True(neighbour.IsWar);
        Assert.Equal(ArmyState.Idle, army.armyState);

        Assert.True(army.MoveTankWithPathFinding(foreign.Index, foreign.Centre));
        PassDays(_player, 60);
        Assert.Equal(_player.CountryIndex, foreign.ProvinceOccupation.occupaitedByCountryIndex);
        Assert.Equal(ArmyState.Idle, army.armyState);
    }
}
