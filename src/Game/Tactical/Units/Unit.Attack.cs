/*
 * Carries an attack from the order to the damage. AttackHandler pays the action point and starts
 * Attack, which aims, checks that both units still live and then steps through FlyBombingRun for a
 * plane or Shoot for the others. Both end in Hit, which rolls the damage only then and hands it to
 * the target. The grid's AttacksUnderWay counts the attack for that whole time.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>How an attack goes on: the unit aims, fires, and the damage is rolled when the shot arrives.</summary>
public partial class Unit
{
    private const float SecondsToAim = 1;
    private const float SecondsOfFlight = 1.2f;

    private ProjectileType Projectile => armyUnitType switch
    {
        ArmyUnitType.LAV or ArmyUnitType.Rebel => ProjectileType.InfantryBullet,
        ArmyUnitType.APC or ArmyUnitType.IFV => ProjectileType.IFVProjectile,
        ArmyUnitType.Artillery => ProjectileType.ArtaProjectile,
        ArmyUnitType.MLRS or ArmyUnitType.AA => ProjectileType.MLRSProjectile,
        ArmyUnitType.SRBM => ProjectileType.AtomicMissile,
        ArmyUnitType.Fighter or ArmyUnitType.Bomber => ProjectileType.FighterBomb,
        _ when armyType == ArmyTypeId.Plane => ProjectileType.DroneBomb,
        _ => ProjectileType.TankProjectile,
    };

    public void AttackHandler(Unit target)
    {
        // Paid at once, so the point is gone even if the attack breaks off after aiming.
        ActionPoints--;
        StartRoutine(Attack(target));
    }

    private IEnumerator<Wait> Attack(Unit target)
    {
        cellGrid.AttacksUnderWay++;
        try
        {
            TurnTo(target.Position);
            yield return Wait.Seconds(SecondsToAim);
            if (IsDead || target.IsDead)
                yield break;
            ClientMusicPlayer.PlayShootSound(armyUnitType, unitPeriod);
            var strike = armyType == ArmyTypeId.Plane ? FlyBombingRun(target) : Shoot(target);
            // Stepped through here rather than started as a routine of its own, so that the
            // finally block waits for the end of the strike.
            while (strike.MoveNext())
                yield return strike.Current;
        }
        finally
        {
            cellGrid.AttacksUnderWay--;
        }
    }

    private IEnumerator<Wait> Shoot(Unit target)
    {
        var shot = cellGrid.Launch(new TurnBaseProjectile(Projectile, this, target, SecondsOfFlight));
        // With the second of aiming before it, the hit comes about 2.2 seconds after the order.
        yield return Wait.Seconds(SecondsOfFlight);
        cellGrid.Land(shot);
        if (shot.projectileType == ProjectileType.AtomicMissile)
            ClientMusicPlayer.PlaySRBMExplosionSound();
        Hit(target);
    }

    /// <summary>A target that has fallen meanwhile takes no harm, nor does anybody after the end of the battle.</summary>
    private void Hit(Unit target)
    {
        if (!target.IsDead && !cellGrid.GameFinished)
            target.DefendHandler(this, DealDamage(target));
    }
}
