using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

/// <summary>Armies of one country become one, and parts of one go their own way.</summary>
public sealed class MergingTests : GameTest
{
    private readonly MapGameController _player;
    private readonly ArmyContacts _contacts;

    public MergingTests()
    {
        _player = StartGame();
        _player.army.DemobilizeAll();
        _contacts = _player.map.Owner.GetComponent<ArmyContacts>()!;
    }

    private MapPoint Home => _player.provinces[0].Centre;

    [Theory]
    // Who stands takes in who marches; the player's armies only where they were sent
    [InlineData(false, ArmyUnit.T34, ArmyState.Idle, ArmyState.Idle, 2, 3, "second")]
    [InlineData(false, ArmyUnit.T34, ArmyState.Idle, ArmyState.Idle, 3, 3, "first")]
    [InlineData(false, ArmyUnit.T34, ArmyState.Move, ArmyState.Idle, 3, 1, "none")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Move, ArmyState.Idle, 3, 1, "second")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Fight, ArmyState.Move, 1, 3, "first")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Move, ArmyState.Move, 1, 3, "first")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Idle, ArmyState.Fight, 1, 3, "none")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Idle, ArmyState.Escape, 1, 3, "none")]
    // Only the player lets an army grow beyond what can recover
    [InlineData(true, ArmyUnit.T34, ArmyState.Idle, ArmyState.Idle, 7, 8, "second")]
    [InlineData(true, ArmyUnit.T34, ArmyState.Move, ArmyState.Idle, 8, 8, "none")]
    [InlineData(false, ArmyUnit.T34, ArmyState.Idle, ArmyState.Idle, 8, 8, "first")]
    // Fleets by size, wherever they go
    [InlineData(false, ArmyUnit.PT109, ArmyState.Move, ArmyState.Move, 1, 3, "second")]
    [InlineData(false, ArmyUnit.PT109, ArmyState.Fight, ArmyState.Idle, 3, 1, "first")]
    [InlineData(false, ArmyUnit.PT109, ArmyState.Fight, ArmyState.Fight, 3, 1, "none")]
    public void What_two_armies_do_decides_which_takes_in_the_other(
        bool isBot, ArmyUnit unit, ArmyState state, ArmyState otherState, int units, int otherUnits, string expected)
    {
        ICountry country = isBot ? _player.Services.Countries.CountryAIList[0] : _player;
        var (army, other) = (PutArmy(country, units, unit, Home), PutArmy(country, otherUnits, unit, Home));
        Enter(army, state);
        Enter(other, otherState);

        Merging.TryMerge(army, other);
        Assert.Equal(expected, (army.IsAlive, other.IsAlive) switch
        {
            (true, false) => "first",
            (false, true) => "second",
            _ => "none",
        });
        Assert.Equal(expected == "none" ? units : units + otherUnits, (army.IsAlive ? army : other).armyBaseUnits.Count);
    }

    [Fact]
    public void An_army_joins_another_in_the_province_it_was_sent_to()
    {
        var goal = _player.provinces.First(province => province.neighbours.Contains(_player.provinces[0].Index));
        var (host, guest) = (PutArmy(_player, 1, place: goal.Centre), PutArmy(_player, 4));
        Assert.True(guest.MoveTankWithPathFinding(goal.Index, goal.Centre));
        PassDays(_player, 40);
        Assert.Equal([host], _player.army.LandArmy);
        Assert.Equal(5, host.armyBaseUnits.Count);
    }

    [Fact]
    public void A_better_general_takes_over_and_the_other_goes_home()
    {
        var (army, other) = (PutArmy(_player, 3), PutArmy(_player, 1));
        var (general, better) = (new General { name = "A", experience = 1 }, new General { name = "B", experience = 2 });
        (army.general, other.general) = (general, better);
        general.SetInArmy(army);
        better.SetInArmy(other);
        Merging.TryMerge(army, other);
        Assert.Same(better, army.general);
        Assert.Same(army, better.generalArmy);
        Assert.Equal([general], _player.army.generals);
    }

    [Fact]
    public void The_parts_of_a_divided_army_stay_apart_until_one_is_sent_away()
    {
        var army = PutArmy(_player, 5);
        var all = army.armyBaseUnits.ToList();
        var second = army.SplitArmyInHalf()!;
        var third = army.SplitArmyInHalf()!;
        Assert.Equal([all[..2], all[2..3], all[3..]], new[] { second, third, army }.Select(part => part.armyBaseUnits));
        Assert.All(new[] { second, third }, part => Assert.InRange(part.Position.KmTo(army.Position), 1, 31));

        // Even where there is no room for them side by side
        second.PlaceAt(army.Position);
        third.PlaceAt(army.Position);
        _contacts.Look();
        Assert.Equal(3, _player.army.LandArmy.Count);

        second.MoveAtPlayer(second.Province!.Index);
        second.StopUnit();
        _contacts.Look();
        Assert.Equal(2, _player.army.LandArmy.Count);
    }

    [Theory]
    [InlineData(1, ArmyState.Idle)]
    [InlineData(4, ArmyState.Fight)]
    [InlineData(4, ArmyState.Escape)]
    public void Some_armies_cannot_be_divided(int units, ArmyState state)
    {
        var army = PutArmy(_player, units);
        Enter(army, state);
        Assert.Null(army.SplitArmyInHalf());
        Assert.Null(army.CreateDetachedArmyFromUnits(army.armyBaseUnits.ToList()));
        Assert.Null(army.CreateDetachedArmyFromUnits(PutArmy(_player, 2).armyBaseUnits));
        Assert.Equal(units, army.armyBaseUnits.Count);
    }

    private static void Enter(ArmyBase army, ArmyState state)
    {
        switch (state)
        {
            case ArmyState.Move:
                army.SetBehaviourMove();
                break;
            case ArmyState.Fight:
                army.SetBehaviourFight();
                break;
            case ArmyState.Escape:
                army.SetBehaviourEscape();
                break;
        }
    }
}
