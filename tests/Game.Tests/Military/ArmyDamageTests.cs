using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Military;

public sealed class ArmyDamageTests : GameTest
{
    private readonly MapGameController _player;

    public ArmyDamageTests() => _player = StartGame();

    [Theory]
    [InlineData(4, 0.5f, 2)]
    [InlineData(4, 1, 2)]
    [InlineData(4, 2, 3)]
    [InlineData(4, 3, 4)]
    [InlineData(1, 0.1f, 1)]
    public void The_harder_the_hit_the_more_units_suffer(int units, float damage, int hit) =>
        Assert.Equal(hit, PutArmy(_player, units).GetUnitsToAttackCountByDamage(damage));

    [Theory]
    [InlineData(0.25f, 7.5f, 7.5f)]
    [InlineData(1, 0, 1)]
    [InlineData(0.95f, 0.5f, 1)]
    public void Armour_keeps_damage_off_but_never_all_of_it_in_a_battle(float defence, float lostToHit, float lostInBattle)
    {
        var unit = PutArmy(_player).armyBaseUnits[0];
        (unit.defenceMax, unit.unitNumberMax, unit.unitNumber) = (defence, 100, 100);
        var army = _player.army.LandArmy[^1];
        army.AttackedDamageUnit(10);
        Assert.Equal(100 - lostToHit, unit.unitNumber, 3);
        army.AttackedDamageUnitAutoBattle(10);
        Assert.Equal(100 - lostToHit - lostInBattle, unit.unitNumber, 3);
    }

    [Fact]
    public void A_day_of_battle_wears_the_weakest_units_down_first()
    {
        var army = PutArmy(_player, 8);
        foreach (var unit in army.armyBaseUnits)
            (unit.defenceMax, unit.unitNumberMax, unit.unitNumber) = (0, 1000, 1000);
        var weak = army.armyBaseUnits.Take(4).ToList();
        weak.ForEach(unit => unit.unitNumber = 500);

        army.AttackedDamageUnitAutoBattle(100);
        // Seven tenths go to the four weakest and the last blows hit two of them; the rest is spread over the strong.
        Assert.Equal(2000 - 85, weak.Sum(unit => unit.unitNumber), 1);
        Assert.Equal(4000 - 15, army.armyBaseUnits.Except(weak).Sum(unit => unit.unitNumber), 1);
    }

    [Fact]
    public void An_army_dies_with_its_last_unit_and_leaves_the_map_soon_after()
    {
        var army = PutArmy(_player, 3);
        army.AttackedDamageUnit(100_000);
        Assert.Equal((ArmyState.Dead, 0), (army.armyState, army.armyBaseUnits.Count));
        Assert.Contains(army, _player.army.LandArmy);
        army.SetBehaviourIdle();
        Assert.Equal(ArmyState.Dead, army.armyState);
        Run(1);
        Assert.False(army.IsAlive);
        Assert.DoesNotContain(army, _player.army.LandArmy);
    }

    [Theory]
    [InlineData(1.5f, 1.9f, 1)]
    [InlineData(2, 2.2f, 2)]
    [InlineData(5.9f, 6.1f, 5)]
    public void A_victory_teaches_the_less_the_more_an_army_knows(float before, float after, int stars)
    {
        var army = PutArmy(_player);
        army.armyExperience = before;
        army.AddExperiance(400);
        Assert.Equal((after, stars), ((float)Math.Round(army.armyExperience, 3), army.GetStarsCount()));
    }
}
