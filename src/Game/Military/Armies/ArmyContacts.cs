using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Military;

/// <summary>Lets armies meet: twice a day, those of one country that are close merge, and enemies attack.</summary>
public sealed class ArmyContacts : Component
{
    private const float MapTimeBetweenLooks = 1;
    private const float KmToAttack = 30;
    private const float KmToAttackAtSea = 100;
    private const float KmToMerge = 25;
    private const float KmToMergeAtSea = 50;

    // Fleets meet nobody but fleets, and from farther away.
    private readonly CloseNeighbours<ArmyBase> _onLand = new(KmToAttack);
    private readonly CloseNeighbours<ArmyBase> _atSea = new(KmToAttackAtSea);

    private float _sinceLook;

    private static WorldMap Map => WorldMap.Current!;

    /// <summary>Looks for contacts now.</summary>
    public void Look()
    {
        _onLand.Clear();
        _atSea.Clear();
        foreach (var item in Map.MovingObjects)
        {
            if (item is ArmyBase army && CanMeet(army))
                (army.armyTypeId == ArmyTypeId.Ship ? _atSea : _onLand).Add(army, army.Position);
        }
        Merge(_onLand, KmToMerge);
        Merge(_atSea, KmToMergeAtSea);
        Attack(_onLand);
        Attack(_atSea);
    }

    protected override void OnFrame()
    {
        _sinceLook += Map.FrameTime;
        if (_sinceLook < MapTimeBetweenLooks)
            return;
        _sinceLook %= MapTimeBetweenLooks;
        Look();
    }

    private static bool CanMeet(ArmyBase army) => army is { IsActiveAndEnabled: true, armyState: not (ArmyState.Construction or ArmyState.Dead) };

    private static void Merge(CloseNeighbours<ArmyBase> armies, float km)
    {
        foreach (var (army, other) in armies.Pairs)
        {
            if (army.Country == other.Country && CanMeet(army) && CanMeet(other) && Globe.RoughKm(army.Position, other.Position) <= km)
                Merging.TryMerge(army, other);
        }
    }

    private static void Attack(CloseNeighbours<ArmyBase> armies)
    {
        foreach (var (army, other) in armies.Pairs)
        {
            if (army.Country == other.Country || !CanMeet(army) || !CanMeet(other))
                continue;
            // What one of them can do, the other may not: troops overrun aircraft.
            army.Attack.TryAttack(other);
            other.Attack.TryAttack(army);
        }
    }
}
