using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>A plane flies to its target, drops a bomb and turns back, while all guns of the enemy's air defence answer.</summary>
public partial class Unit
{
    private const float SecondsToTarget = 3;
    private const float SecondsOfBomb = 2;
    private const float SecondsToTurnBack = 1;
    private const float SecondsHome = 3;

    /// <summary>The plane is away from its place.</summary>
    public bool IsFlying { get; private set; }

    /// <summary>The bombs left, as shown; having none keeps no plane from bombing.</summary>
    public int airplaneBombingCurrent { get; private set; }

    private IEnumerator<Wait> FlyBombingRun(Unit target)
    {
        yield return Wait.While(() => IsFlying);
        IsFlying = true;
        ClientMusicPlayer.PlayMoveSound(armyUnitType, unitPeriod);
        StartRoutine(Fly(target.Position, SecondsToTarget));
        yield return Wait.Seconds(SecondsToTarget);

        CheckForAAAttack();
        var bomb = cellGrid.Launch(new TurnBaseProjectile(Projectile, this, target, SecondsOfBomb));
        ClientMusicPlayer.PlayAirplaneBombingSound();
        yield return Wait.Seconds(SecondsToTurnBack);

        TurnTo(Cell.Centre);
        StartRoutine(FlyHome());
        yield return Wait.Seconds(SecondsOfBomb - SecondsToTurnBack);

        cellGrid.Land(bomb);
        ClientMusicPlayer.PlayAirplaneBombExplosionSound();
        airplaneBombingCurrent--;
        Hit(target);
    }

    /// <summary>Every gun answers, however far away and whether it has acted or not.</summary>
    private void CheckForAAAttack()
    {
        foreach (var unit in cellGrid.Units.ToArray())
        {
            if (unit.armyUnitType == ArmyUnitType.AA && unit.PlayerNumber != PlayerNumber)
                unit.AttackHandler(this);
        }
    }

    private IEnumerator<Wait> FlyHome()
    {
        var flight = Fly(Cell.Centre, SecondsHome);
        while (flight.MoveNext())
            yield return flight.Current;
        IsFlying = false;
        FacesLeft = PlayerNumber != 0;
    }

    private IEnumerator<Wait> Fly(BoardPoint goal, float seconds)
    {
        var (start, startTime) = (Position, Clock.Time);
        while (Position != goal)
        {
            yield return Wait.Frame;
            Position = start.Towards(goal, (float)(Clock.Time - startTime) / seconds);
        }
    }
}
