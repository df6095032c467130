using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>How the country keeps its armies together.</summary>
public sealed partial class CountryAI
{
    /// <summary>An army with no more of its strength left is worn out.</summary>
    public const float minArmyHP = 0.25f;

    private const int FewestUnitsOfGeneral = 4;
    private const int ProvincesToOptimize = 7;
    private const int ArmiesToOptimize = 3;
    private const int ProvincesPerArmy = 3;

    /// <summary>The last nuclear strike against the country, until it has been avenged.</summary>
    public (int Attacker, int Month)? LastNuclearStrike { get; private set; }

    public void RegisterReceivedNuclearStrike(int attacker) => LastNuclearStrike = (attacker, _world.Time.GetMonthCountFromStartGame());

    public void ClearReceivedNuclearStrike() => LastNuclearStrike = null;

    /// <summary>Gives the country its first weapons, and the means to keep up with a player who knows the game.</summary>
    internal void Arm()
    {
        techTree.SetStartTechLevels();
        if (_world.Player.HasStartForces)
            new StartForces(this, _world).Raise();
        if (_world.Player.FacesKeenOpponents)
            army.CreateTechBalancer();
    }

    /// <summary>Larger armies that nobody leads get a general.</summary>
    private void UpdateSetGenerals()
    {
        foreach (var each in army.LandArmy.Concat(army.Airplanes).Concat(army.Ships).ToList())
        {
            if (each.armyBaseUnits.Count >= FewestUnitsOfGeneral && each.Commander is null)
                each.AssignGeneral(General.Recruit(_world.StaticData, countryConfig));
        }
    }

    /// <summary>Lets small armies walk to each other if the country has too many of them. They join when they meet.</summary>
    public void CheckToMergeArmy()
    {
        var armies = army.GetArmyAllTypeUnitsCount();
        if (isRebel || provinces.Count < ProvincesToOptimize
            || armies < ArmiesToOptimize || provinces.Count / armies >= ProvincesPerArmy)
            return;
        foreach (var idle in army.LandArmy.Where(each => each.IsWaiting).ToList())
            GoToClosestOwnArmy(idle);
    }

    /// <summary>Goes to join the nearest army that has room. False if there is none, or no way.</summary>
    public bool GoToClosestOwnArmy(ArmyBase from)
    {
        var closest = army.LandArmy.Where(other => other != from && !other.IsAboard && other.HasRoomFor(from)).MinBy(other => other.Position.PlaneDistanceSquared(from.Position));
        return closest?.Province is { } province && from.MoveTankWithPathFinding(province.Index, closest.Position, keepsOffNeutralLand: true);
    }

    /// <summary>Goes to the nearest land of the country. False if water parts it from all of it.</summary>
    public bool GoToClosestOwnProvince(ArmyBase from) => GoToClosest(from, province => province.countryIndex == CountryIndex);

    /// <summary>Goes to the nearest part of the homeland. False if water parts it from there.</summary>
    public bool GoToHomeland(ArmyBase from) => GoToClosest(from, IsInHomeland);

    public bool IsInHomeland(Province? province) => province?.countryIndex == CountryIndex && _country?.Homeland.Contains(province) == true;

    private static bool GoToClosest(ArmyBase from, Predicate<Province> isMeant)
    {
        var closest = from.FindNearest(isMeant);
        return closest is not null && from.MoveTankWithPathFinding(closest.Index, closest.Centre);
    }
}
