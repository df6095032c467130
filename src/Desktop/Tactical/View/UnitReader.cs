using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Tactical;

/// <summary>Reads one unit, and remembers what it went through as long as that can be seen.</summary>
internal sealed class UnitReader(Unit unit)
{
    private const double SecondsToRemember = 2;
    private const float DegreesPerSecond = 360;

    private readonly Sprite _picture = PictureOf(unit.armyUnit);
    private double? _firedAt;
    private double? _hitAt;
    private double _diedAt;
    private ProjectileType _weapon;
    private bool _hasMoved;
    private BoardPoint _lastPlace = unit.Position;
    private float _heading = unit.FacesLeft ? 180 : 0;

    public static UnitShape ShapeOf(ArmyTypeId branch, ArmyUnitType type) => type switch
    {
        ArmyUnitType.Helicopter => UnitShape.Helicopter,
        _ when branch == ArmyTypeId.Plane => UnitShape.Plane,
        ArmyUnitType.Infantry => UnitShape.Soldiers,
        _ => UnitShape.Vehicles,
    };

    public static Sprite PictureOf(ArmyUnit model) =>
        new(SpriteCategory.Unit, AllServices.Container.Get<IStaticDataService>().GetUnitConfigByType(model)?.imageKey ?? "");

    public void Fire(ProjectileType weapon) => (_weapon, _firedAt) = (weapon, Clock.RealTime);

    public void Hit() => _hitAt = Clock.RealTime;

    public void Die() => _diedAt = Clock.Time;

    public void Move() => _hasMoved = true;

    public UnitSight Read()
    {
        var sight = new UnitSight(_picture, unit.Position)
        {
            Shape = Shape,
            IsEnemy = unit.PlayerNumber != 0,
            FacesLeft = unit.FacesLeft,
            IsMoving = unit.IsMoving,
            HasMoved = _hasMoved,
            Heading = unit.IsFlying ? ReadHeading() : null,
            Mark = Mark,
            IsTarget = unit.IsReachableEnemy,
            Flag = unit.unitUI.flagImg,
            Count = unit.unitUI.unitCount,
            Strength = unit.unitUI.HealthBar,
            Effects = unit.Buffs.Aggregate(unit.isDoubleAttack ? UnitEffects.HitsTwice : UnitEffects.None, (all, buff) => all | EffectOf(buff)),
            Bombs = unit.unitUI.bombingCount,
            Loss = unit.unitUI.loseUnitCount,
            IsMissed = unit.unitUI.isMissedAttack,
            ExpectedLoss = unit.cellGrid.TargetUnderPointer == unit ? ReadExpectedLoss() : null,
            Weapon = _weapon,
            SinceShot = Since(_firedAt),
            SinceHit = Since(_hitAt),
            Burnt = unit.IsDead ? Math.Clamp((float)((Clock.Time - _diedAt) / Unit.SecondsOfBurning), 0, 1) : null,
        };
        _lastPlace = unit.Position;
        return sight;
    }

    private UnitShape Shape => ShapeOf(unit.armyType, unit.armyType == ArmyTypeId.Plane ? unit.armyUnitType : unit.armyBaseUnits[0].ArmyUnitType);

    /// <summary>Only the player's units need to tell whether they can still act.</summary>
    private UnitMark Mark => unit switch
    {
        { PlayerNumber: not 0 } or { UnitState: UnitState.Normal } or { IsDead: true } => UnitMark.None,
        { UnitState: UnitState.Selected } => UnitMark.Selected,
        { UnitState: UnitState.Available, CanAct: true } => UnitMark.Ready,
        _ => UnitMark.Done,
    };


    private static UnitEffects EffectOf(TBBuffType buff) => buff switch
    {
        TBBuffType.DefenceBuff => UnitEffects.Covered,
        TBBuffType.DefenceDeBuff => UnitEffects.Exposed,
        TBBuffType.RangeAttackBuff => UnitEffects.SeesFar,
        TBBuffType.SurroundedDebuff => UnitEffects.Surrounded,
        _ => UnitEffects.None,
    };

    private static float? Since(double? time) => Clock.RealTime - time is < SecondsToRemember and var seconds ? (float)seconds : null;

    private (int Least, int Most) ReadExpectedLoss()
    {
        var (least, most) = unit.cellGrid.SelectedUnit!.GetExpectedLoss(unit);
        return (unit.unitUI.CountLoss(least), unit.unitUI.CountLoss(most));
    }

    /// <summary>A plane turns towards where it flies, but not at once.</summary>
    private float ReadHeading()
    {
        var way = (X: unit.Position.X - _lastPlace.X, Y: unit.Position.Y - _lastPlace.Y);
        if (way == (0, 0))
            return _heading;
        var goal = MathF.Atan2(way.Y * BoardPlan.HexHeight, way.X * BoardPlan.HexWidth) * 180 / MathF.PI;
        var turn = MathF.IEEERemainder(goal - _heading, 360);
        var most = DegreesPerSecond * Clock.FrameTime;
        return _heading += Math.Clamp(turn, -most, most);
    }
}
