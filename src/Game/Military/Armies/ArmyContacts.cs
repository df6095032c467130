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

    private readonly List<ArmyBase> _armies = [];

    private float _sinceLook;

    private static WorldMap Map => WorldMap.Current!;

    /// <summary>Looks for contacts now.</summary>
    public void Look()
    {
        GatherFromSouthToNorth();
        // Degrees of latitude are cheap to compare: only armies in a narrow belt are measured against each other.
        const float belt = KmToAttackAtSea / (float)Globe.KmPerY;
        for (var i = 0; i < _armies.Count; i++)
        {
            var army = _armies[i];
            for (var j = i + 1; j < _armies.Count && _armies[j].Position.Y - army.Position.Y <= belt; j++)
            {
                if (CanMeet(army) && CanMeet(_armies[j]))
                    Meet(army, _armies[j]);
            }
        }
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

    private static void Meet(ArmyBase army, ArmyBase other)
    {
        var areAtSea = army.armyTypeId == ArmyTypeId.Ship && other.armyTypeId == ArmyTypeId.Ship;
        var isOwn = army.Country == other.Country;
        var reach = (isOwn, areAtSea) switch
        {
            (true, true) => KmToMergeAtSea,
            (true, false) => KmToMerge,
            (false, true) => KmToAttackAtSea,
            (false, false) => KmToAttack,
        };
        if (Globe.RoughKm(army.Position, other.Position) > reach)
            return;
        if (isOwn)
            Merging.TryMerge(army, other);
        else if (army.Attack.IsAbleToAttack(other))
            army.Attack.TryAttack(other);
        else if (other.Attack.IsAbleToAttack(army))
            other.Attack.TryAttack(army);
    }

    private void GatherFromSouthToNorth()
    {
        _armies.Clear();
        foreach (var item in Map.MovingObjects)
        {
            if (item is ArmyBase army && CanMeet(army))
                _armies.Add(army);
        }
        _armies.Sort((one, two) => one.Position.Y.CompareTo(two.Position.Y));
    }
}
