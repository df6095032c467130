using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>A fleet. It joins its country's forces when it has been built.</summary>
public sealed class ShipBase : ArmyBase
{
    private static readonly LocalizedText _noWay = new("fleet.noWay");

    public override ArmyTypeId armyTypeId => ArmyTypeId.Ship;

    public override void Init(ICountry country, ArmyStaticData unit, MapPoint place, bool isNew)
    {
        TerrainCapability = TerrainCapability.OnlyWater;
        base.Init(country, unit, place, isNew);
        OnMoveEnd.Add(StopMoving);
    }

    public override bool IsInOwnCountry() => false;

    /// <summary>Fleets are sent by a click on the sea.</summary>
    public override void MoveAtPlayer(int provinceIndex)
    {
    }

    public bool MoveShipWithPathFinding(MapPoint destination)
    {
        if (!CanSetOut)
            return false;
        // The sea that the player sees goes on beyond the map's edge.
        if (MoveTo(destination.OnMap(), timeMoveSpeed))
            return SetOut();
        if (!isBot)
            UIPopupController.ShowToast(_noWay[World.GameData.gameLanguage], 3);
        return false;
    }

    /// <summary>The nearest shore within reach; nothing on the open sea.</summary>
    public MapPoint? GetPositionToDesantToLand() => Map!.Shapes.FindShore(Position, KmToDesant);

    /// <summary>Puts the troops ashore, from where they march on.</summary>
    public bool UnLoadedDesant() => armyState == ArmyState.Idle && GetPositionToDesantToLand() is { } shore && Unload(shore);

    public override bool CanFlee => Refuges.Any(port => FindRoute(port) is not null);

    /// <summary>The ports of its own that the enemy does not hold, the nearest first.</summary>
    private IEnumerable<MapPoint> Refuges => Country.provinces
        .Where(province => province.Shape.CanHavePort && !province.ProvinceOccupation.isOccupied)
        .Select(province => province.Shape.SeaPoint!.Value)
        .OrderBy(Position.KmTo);

    protected override void Flee()
    {
        foreach (var port in Refuges)
        {
            if (MoveTo(port, timeMoveSpeed))
                return;
        }
    }

    protected override IEnumerable<(CircleKind Kind, float Km)> GetRanges() =>
        [(CircleKind.StrikeRange, GetMaxAttackRangeKm()), (CircleKind.LandingRange, KmToDesant)];

    private void StopMoving()
    {
        DownSpeedMove();
        if (armyState is ArmyState.Move or ArmyState.Escape)
            SetBehaviourIdle();
    }

    protected override void JoinForces() => Country.army.AddShip(this);

    protected override void LeaveForces() => Country.army.RemoveShip(this);
}
