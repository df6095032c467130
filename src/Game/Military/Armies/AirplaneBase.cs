using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>An air group. It flies straight from airport to airport and joins its country's forces when it has been built.</summary>
public sealed class AirplaneBase : ArmyBase
{
    // A group at 1800 km/h needs seven seconds for any flight.
    private const float DefaultMaxPlaneSpeed = 1800;
    private const float DefaultPlaneSpeedKoef = 7;

    private static readonly LocalizedText _noAirport = new("airGroup.noAirport");
    private static readonly LocalizedText _occupatedProvince = new("airGroup.occupied");
    private static readonly LocalizedText _foreignLand = new("airGroup.foreign");

    private MapPoint _tookOffFrom;

    public override ArmyTypeId armyTypeId => ArmyTypeId.Plane;

    /// <summary>A strike is under way.</summary>
    public bool isAttacking { get; private set; }

    /// <summary>How long a flight takes, whatever its length.</summary>
    public float GetAirplaneSpeed() =>
        armyBaseUnits.Count == 0 ? DefaultMaxPlaneSpeed : DefaultMaxPlaneSpeed / armyBaseUnits.Min(unit => unit.flySpeedKmHour) * DefaultPlaneSpeedKoef;

    public override void Init(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew)
    {
        TerrainCapability = TerrainCapability.Any;
        base.Init(country, unit, place, isNew);
    }

    public bool IsOnlyHelicopter() => armyBaseUnits.TrueForAll(unit => unit.ArmyUnitType == ArmyUnitType.Helicopter);

    public override void MoveAtPlayer(int provinceIndex)
    {
        if (Map!.GetProvince(provinceIndex) is not { } province)
            return;
        var permission = CanFlyTo(province);
        if (permission.IsGiven)
            MoveAirplaneWithPathFinding(province);
        else if (!isBot)
            UIPopupController.ShowToast(permission.ReasonIn(World.GameData.gameLanguage), 3);
    }

    public void MoveAirplaneWithPathFinding(Province destination)
    {
        targetProvinceIndex = destination.Index;
        StartRoutine(isHasDesant ? FlyWithTroops(destination.Centre) : Fly(destination.Centre));
    }

    public void StartFlyAttack()
    {
        _tookOffFrom = Position;
        SetBehaviourFight();
        isAttacking = true;
        ShowStriker(armyBaseUnits.Find(unit => unit.IsCombatAircraft)?.armyUnit);
    }

    public void FinishedFlyAttack()
    {
        isAttacking = false;
        StartReload();
        Land();
    }

    /// <summary>The strike came to nothing: the group is free again.</summary>
    public void BreakFlyAttack()
    {
        isAttacking = false;
        Land();
    }

    protected override void Flee()
    {
        if (GetProvinceToEscape() is { } refuge)
            MoveTo(refuge.Centre, GetAirplaneSpeed());
    }

    /// <summary>A group in the air has landed by then; a strike and a drop of troops must be ordered again.</summary>
    protected override MapPoint PlaceToReturnTo => armyState switch
    {
        _ when isAttacking => _tookOffFrom,
        ArmyState.Move or ArmyState.Escape => isHasDesant || CurrentRoute is not { } route ? _tookOffFrom : route.Points[^1],
        _ => Position,
    };

    protected override MapPoint Goal => MapPoint.None;

    protected override void GoOnTo(MapPoint goal)
    {
    }

    protected override IEnumerable<(CircleKind Kind, float Km)> GetRanges() =>
    [
        (CircleKind.FlightRange, GetMaxMovingRangeKm()),
        (CircleKind.StrikeRange, IsAttackblePlane() ? GetMaxAttackRangeKm() : 0),
        (CircleKind.LandingRange, IsTransportPlane() ? KmToDesant : 0),
    ];

    protected override void JoinForces() => Country.army.AddAirplane(this);

    protected override void LeaveForces() => Country.army.RemoveAirplane(this);

    /// <summary>Own and allied airports are open; at war, abroad, only those that own or allied troops hold.</summary>
    public Permission CanFlyTo(Province province)
    {
        var isHelicopter = IsOnlyHelicopter();
        var hasAirport = province.IsHasTypeBuilding(BuildingType.Airport);
        var occupation = province.ProvinceOccupation;
        if (province.countryIndex == CountryIndex)
        {
            if (isHelicopter || isHasDesant)
                return Permission.Given();
            if (!hasAirport)
                return Permission.Refused(_noAirport);
            return occupation.isOccupied ? Permission.Refused(_occupatedProvince) : Permission.Given();
        }
        if (Country.diplomaticReletions.GetWarsCount() == 0)
        {
            if (!IsFriendly(province.countryIndex))
                return Permission.Refused(_foreignLand);
            return isHelicopter || hasAirport ? Permission.Given() : Permission.Refused(_noAirport);
        }
        if (isHasDesant)
            return Permission.Given();
        if (!hasAirport)
            return Permission.Refused(_noAirport);
        return occupation.isOccupied && IsFriendly(occupation.occupaitedByCountryIndex) ? Permission.Given() : Permission.Refused(_foreignLand);
    }

    /// <summary>Where a group that the computer leads may land: at every airport that its country or an ally holds; helicopters anywhere on their land.</summary>
    public bool CanLandForAIInProvince(Province province) =>
        (IsOnlyHelicopter() || province.IsHasTypeBuilding(BuildingType.Airport)) && IsFriendly(province.HolderIndex);

    private bool IsFriendly(int country) => country == CountryIndex || Country.diplomaticReletions.IsAllianceWith(country);

    private IEnumerator<Wait> Fly(MapPoint destination)
    {
        if (TakeOff(destination))
            yield return Wait.Until(() => !IsMoving);
        Land();
    }

    /// <summary>Drops the troops at the goal and comes back.</summary>
    private IEnumerator<Wait> FlyWithTroops(MapPoint destination)
    {
        var home = Position;
        if (TakeOff(destination))
        {
            yield return Wait.Until(() => !IsMoving);
            Unload(Position);
            yield return MapSeconds(0.5f);
            MoveTo(home, GetAirplaneSpeed());
            yield return Wait.Until(() => !IsMoving);
        }
        Land();
    }

    private bool TakeOff(MapPoint destination)
    {
        if (Position.KmTo(destination) > GetMaxMovingRangeKm())
        {
            SayTooFar(Position.KmTo(destination));
            return false;
        }
        _tookOffFrom = Position;
        return MoveTo(destination, GetAirplaneSpeed()) && SetOut();
    }

    private void Land()
    {
        ShowStriker(null);
        DownSpeedMove();
        if (armyState != ArmyState.Dead)
            SetBehaviourIdle();
    }
}
