/*
 * Checks what a hit does on the board: how strong it rolls, what armour, woods and opposite
 * enemies change, and how a loss spreads over the army units behind one board unit. Several tests
 * call DryAttack, Defend or DefendHandler directly and so need no turn, while those on movement
 * and death go through Move, Attack and PassTurn. The soldiers handed to Begin stay tied to the
 * units on the board, so tests read and change them after the start.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class CombatTests : BattleTest
{
    /// <summary>
    /// An attack of 100 rolls between 70 and 130 percent, which gives 70 to 130. Infantry against
    /// artillery gets another 1.3 on top: 100 × 0.7 × 1.3 = 91 and 100 × 1.3 × 1.3 = 169.
    /// </summary>
    [Theory]
    [InlineData(LandArmyUnitType.Infantry, LandArmyUnitType.Artillery, 91, 169)]
    [InlineData(LandArmyUnitType.Artillery, LandArmyUnitType.Infantry, 70, 130)]
    [InlineData(LandArmyUnitType.None, LandArmyUnitType.Armor, 70, 130)]
    public void Damage_depends_on_who_fights_whom(LandArmyUnitType attacker, LandArmyUnitType target, int least, int most)
    {
        Begin(["a.A"], new BattleSide([Soldiers(attack: 100, landType: attacker)]), new BattleSide([Soldiers(landType: target)]));
        var rolls = Enumerable.Range(0, 500).Select(_ => UnitAt(0, 0).DryAttack(UnitAt(2, 0))).ToList();

        // With 500 rolls the extremes should come within 5 of the limits, and a single roll beyond
        // them fails the test.
        Assert.InRange(rolls.Min(), least, least + 5);
        Assert.InRange(rolls.Max(), most - 5, most);
        Assert.Equal((least, most), UnitAt(0, 0).GetExpectedLoss(UnitAt(2, 0)));
    }

    [Fact]
    public void A_weakened_unit_still_hits_with_half_its_force()
    {
        var weak = Soldiers(strength: 50, attack: 100);
        Begin(["a.A"], new BattleSide([weak]), new BattleSide([Soldiers()]));
        // Lowered after the start, so the full number stays 50. A tenth of the soldiers would give
        // a force of 10, but it stops at half: 50 × 0.7 = 35 and 50 × 1.3 = 65.
        weak.unitNumber = 5;

        Assert.Equal((35, 65), (UnitAt(0, 0).MinAttack, UnitAt(0, 0).MaxAttack));
    }

    [Fact]
    public void Armour_keeps_off_most_but_never_all()
    {
        var armoured = Soldiers();
        armoured.defenceMax = 0.95f;
        Begin(["a.A"], new BattleSide([Soldiers()]), new BattleSide([armoured]));

        // Armour of 0.95 would let 5 of 100 through; 20 shows that no more than 0.8 counts. Below,
        // even a hit of 0 costs 1.
        Assert.Equal(20, UnitAt(2, 0).Defend(UnitAt(0, 0), 100), 1f);
        Assert.Equal(1, UnitAt(2, 0).Defend(UnitAt(0, 0), 0));
    }

    [Fact]
    public void Nobody_outlives_the_unit_that_he_fought_in()
    {
        // Both share the only start cell and make one unit of 5 + 50 = 55 hit points. The hit of
        // 56 destroys it, and both must then be gone, however the loss was divided.
        ArmyBaseUnit[] army = [Soldiers(strength: 5), Soldiers()];
        Begin(["a.A"], new BattleSide([Soldiers()]), new BattleSide(army));
        UnitAt(2, 0).DefendHandler(UnitAt(0, 0), 56);

        Assert.All(army, unit => Assert.True(unit.IsDestroyed));
    }

    [Fact]
    public void A_small_hit_hurts_a_large_unit_and_its_army()
    {
        var army = Enumerable.Range(0, 20).Select(_ => Soldiers(ArmyUnitType.LAV)).ToList();
        Begin(["a.A"], new BattleSide([Soldiers()]), new BattleSide(army));
        Assert.Equal(1000, UnitAt(2, 0).unitUI.unitCount);
        // A loss of 10 over 20 army units is 0.5 each, so 50 becomes 49.5. Rounding to whole
        // soldiers would lose the hit or double it.
        UnitAt(2, 0).DefendHandler(UnitAt(0, 0), 10);

        Assert.Equal(990, UnitAt(2, 0).HitPoints);
        Assert.All(army, unit => Assert.Equal(49.5f, unit.unitNumber));
        Assert.Equal((990, 10), (UnitAt(2, 0).unitUI.unitCount, UnitAt(2, 0).unitUI.loseUnitCount));
        Assert.Equal(0.99f, UnitAt(2, 0).unitUI.HealthBar);
    }

    [Fact]
    public void A_miss_does_not_hide_the_loss_before_it()
    {
        Begin(["a.A"], new BattleSide([Soldiers()]), new BattleSide([Soldiers()]));
        var news = UnitAt(2, 0).unitUI;
        news.OnAttacked(new AttackEventArgs(UnitAt(0, 0), UnitAt(2, 0), 10, 10));
        // The loss and the miss run on clocks of their own. At 0.6 the loss still shows when the
        // miss joins it, at 1.05 the loss has gone while the miss stays, and at 1.15 the miss has
        // gone too.
        Run(0.6f);
        news.OnAttacked(new AttackEventArgs(UnitAt(0, 0), UnitAt(2, 0), 10, 0));
        Assert.Equal((10, true), (news.loseUnitCount, news.isMissedAttack));
        Run(0.45f);
        Assert.Equal((0, true), (news.loseUnitCount, news.isMissedAttack));
        Run(0.1f);
        Assert.False(news.isMissedAttack);
    }

    [Fact]
    public void Woods_hide_and_end_at_the_river()
    {
        Begin<HumanPlayer>(
            Draw([".fr...."], ["a.....A"]),
            new BattleSide([Soldiers(ArmyUnitType.Infantry, movement: 4)]),
            new BattleSide([Soldiers(strength: 5000)]));
        var unit = UnitAt(0, 0);
        Grid.Click(unit);
        Grid.Click(At(1, 0));
        // Looked at before AwaitPeace, while the unit is still on its way.
        Assert.Equal((true, 0.4f), (unit.IsMoving, unit.DefenceFactor));
        AwaitPeace();
        var misses = Enumerable.Range(0, 2000).Count(_ => IsMissed(unit));
        // Around one hit in ten misses in the woods: 200 of 2000, with room for chance.
        Assert.InRange(misses, 150, 250);

        Move(unit, At(2, 0));
        Assert.Equal([TBBuffType.DefenceDeBuff], unit.Buffs);
        // If the chance of the woods still held, 100 hits without one miss would be very unlikely,
        // about 0.9 to the power of 100.
        Assert.Equal(0, Enumerable.Range(0, 100).Count(_ => IsMissed(unit)));
    }

    [Fact]
    public void Enemies_on_two_opposite_sides_weaken_an_attack_for_as_long_as_they_stand_there()
    {
        Begin(
            ["...", ".A.", "...", "..b", ".a."],
            new BattleSide([Soldiers(), Soldiers()]),
            new BattleSide([Soldiers(attack: 100)]));
        var victim = UnitAt(1, 1);
        // The first enemy stands below the victim, and one alone changes nothing.
        Move(UnitAt(1, 4), At(1, 2));
        Assert.Equal(100, victim.AttackFactor);

        PassTurn();
        PassTurn();
        // Two neighbours that do not face each other, at (1, 2) and (2, 1), are not enough either.
        Move(UnitAt(2, 3), At(2, 1));
        Assert.Equal(100, victim.AttackFactor);
        // Now (1, 0) and (1, 2) lie on opposite sides, which takes 20 off the 100.
        Move(UnitAt(2, 1), At(1, 0));
        Assert.Equal(80, victim.AttackFactor);

        // Two whole rounds go by, to show that the weakening does not run out with time.
        PassTurn();
        PassTurn();
        PassTurn();
        PassTurn();
        Assert.Equal(80, victim.AttackFactor);
        Move(UnitAt(1, 0), At(2, 0));
        Assert.Equal(100, victim.AttackFactor);
    }

    [Fact]
    public void The_fallen_are_out_at_once_and_block_their_cell_for_a_while()
    {
        Begin(["ab.A", "...B"], new BattleSide([Soldiers(range: 5), Soldiers(range: 5)]), new BattleSide([Soldiers(strength: 1), Soldiers()]));
        var (first, fallen) = (UnitAt(0, 0), UnitAt(3, 0));
        var deaths = 0;
        // Counted from before the shot until the wreck has gone, so a second report of the same
        // death would be noticed.
        Grid.UnitDestroyed.Add(_ => deaths++);
        Attack(first, fallen);

        Assert.True(fallen.IsDead);
        Assert.False(UnitAt(1, 0).IsUnitAttackable(fallen, At(1, 0)));
        // The second unit tries to fire at the wreck. That its action point is still there proves
        // no shot was spent.
        Grid.Click(UnitAt(1, 0));
        Grid.Click(fallen);
        Assert.Equal(1, UnitAt(1, 0).ActionPoints);
        Assert.Equal((true, null, fallen), (At(3, 0).IsTaken, At(3, 0).CurrentUnit, At(3, 0).Wreck));
        Run(5);
        Assert.False(At(3, 0).IsTaken);
        Assert.False(fallen.IsAlive);
        Assert.Equal(1, deaths);
    }

    /// <summary>
    /// Since a hit costs at least 1, an unchanged number can only mean a miss. The number goes back
    /// to 50 before each try, or thousands of hits would destroy the unit. It serves as its own
    /// attacker.
    /// </summary>
    private static bool IsMissed(Unit unit)
    {
        var strength = unit.armyBaseUnits[0].unitNumber = 50;
        unit.DefendHandler(unit, 1);
        return unit.armyBaseUnits[0].unitNumber == strength;
    }
}
