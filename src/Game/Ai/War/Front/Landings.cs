using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Carries the war over a narrow sea, to enemies whom the armies at home do not reach on foot.</summary>
internal sealed class Landings(CountryAI country, GameWorld world, FrontView front, BattlePlanner battles)
{
    private const float FarthestShoreKm = 800;
    private const float KmAtShore = 15;

    /// <summary>Whoever lands stands with the sea behind him, so he needs a clear lead, and half of what the whole enemy has.</summary>
    private const float LeadOnShore = 1.5f;
    private const float ShareOfEnemy = 0.5f;
    private const float SmallestLanding = 2;

    private readonly Ferry _ferry = new(country, world);
    private Passage? _passage;
    private int _month = -1;

    /// <summary>Troops aboard go on in any case. Others go to sea only if their country attacks, or has lost land over there.</summary>
    public bool TryCarryWarOverSea(WarPosture posture)
    {
        if (country.army.Ships.Count == 0)
            return false;
        var moved = false;
        foreach (var fleet in _ferry.Loaded.ToList())
            moved |= FindShore(fleet) is { } shore ? Ferry.Disembark(fleet, shore) : _ferry.BringHome(fleet);
        if (!Offensive.IsAttacking(posture) && posture is not (WarPosture.ReclaimTerritory or WarPosture.ReclaimIndustry))
            return moved;
        Refresh();
        return (_passage is { } passage && IsHostile(passage.Goal) && TryEmbark(passage)) || moved;
    }

    /// <summary>The nearest hostile shore on which the troops would hold out.</summary>
    private Harbour? FindShore(ShipBase fleet) => HostileShores
        .Where(shore => shore.Shape.SeaPoint!.Value.KmTo(fleet.Position) <= FarthestShoreKm)
        .OrderBy(shore => shore.Shape.SeaPoint!.Value.KmTo(fleet.Position))
        .Where(shore => GetPower(fleet.landArmyDesant!, shore) >= GetNeedOnShore(shore))
        .Select(shore => Harbour.Of(shore, world))
        .FirstOrDefault(harbour => harbour is not null);

    /// <summary>The armies gather at the port until they are strong enough, and go aboard.</summary>
    private bool TryEmbark(Passage passage)
    {
        var needOnShore = Math.Max(GetNeedOnShore(passage.Goal), SmallestLanding);
        var need = Math.Max(needOnShore, ShareOfEnemy * GetStrengthOf(passage.Goal.HolderIndex));
        var armies = FindArmiesFor(passage);
        if (armies.Sum(army => GetPower(army, passage.Goal)) < need)
            return false;
        Gather(armies, passage, need);

        // Those that have met are one army by now. One that can grow no more goes first, and others follow.
        var largest = armies.Where(army => IsAt(passage.Port, army)).MaxBy(army => GetPower(army, passage.Goal));
        var isComplete = largest is not null && GetPower(largest, passage.Goal) >= (largest.armyBaseUnits.Count < ArmyBase.ArmyMaxUnits ? need : needOnShore);
        return _ferry.Embark(passage.Port, isComplete ? largest : null);
    }

    /// <summary>Those that are free, or on their way to the port already; the nearest first.</summary>
    private List<LandArmy> FindArmiesFor(Passage passage) =>
    [
        .. country.army.LandArmy.OfType<LandArmy>()
            .Where(army => army.Province is { } stand && passage.Land.Contains(stand.Index)
                && (front.IsReady(army) || (army.armyState == ArmyState.Move && army.targetProvinceIndex == passage.Port.Province.Index)))
            .OrderBy(army => army.Position.KmTo(passage.Port.Shore)),
    ];

    /// <summary>Calls as many armies to the port as it takes. Whoever can do it alone need not wait for others.</summary>
    private void Gather(List<LandArmy> armies, Passage passage, float need)
    {
        var port = passage.Port;
        var gathered = 0f;
        foreach (var army in armies.OrderByDescending(army => GetPower(army, passage.Goal) >= need))
        {
            if (gathered >= need)
                return;
            gathered += GetPower(army, passage.Goal);
            if (IsAt(port, army) || (army.armyState == ArmyState.Idle && army.MoveTankWithPathFinding(port.Province.Index, port.Shore, keepsOffNeutralLand: true)))
                front.Reserve(army);
        }
    }

    private static bool IsAt(Harbour port, LandArmy army) => army.armyState == ArmyState.Idle && army.Position.KmTo(port.Shore) <= KmAtShore;

    private static float GetPower(LandArmy army, Province goal) => BattlePlanner.CalculateArmyCombatPower(army, goal, isDefender: false);

    /// <summary>Once a month the country looks for the shortest way over the sea.</summary>
    private void Refresh()
    {
        if (_month == country.CurrentMonthCounter)
            return;
        _month = country.CurrentMonthCounter;
        _passage = null;
        if (front.Ready.Count == 0)
            return;
        var ways = HostileShores
            .SelectMany(shore => world.Map.Shapes.BeyondNarrowSea(shore.Index), (shore, index) => (Shore: shore, Port: world.Map.Provinces[index]))
            .Where(way => way.Port.HolderIndex == country.CountryIndex)
            .OrderBy(way => way.Port.Shape.SeaPoint!.Value.KmTo(way.Shore.Shape.SeaPoint!.Value));
        HashSet<int> seen = [];
        foreach (var (shore, port) in ways)
        {
            if (seen.Contains(port.Index) || Harbour.Of(port, world) is not { } harbour || Harbour.Of(shore, world) is null)
                continue;
            var land = world.Map.Shapes.FindAllOnFoot(port.Centre, front.IsStaging);
            seen.UnionWith(land);
            if (land.Any(index => IsHostile(world.Map.Provinces[index])) || !front.Ready.Any(army => army.Province is { } stand && land.Contains(stand.Index)))
                continue;
            _passage = new Passage(harbour, shore, land);
            return;
        }
    }

    /// <summary>What enemies hold by the sea: land of their own, and what they have taken.</summary>
    private IEnumerable<Province> HostileShores => front.Enemies
        .SelectMany(enemy => world.Map.GetCountry(enemy)?.provinces ?? [])
        .Concat(country.provinces)
        .Where(province => province.Shape.CanHavePort && IsHostile(province));

    private bool IsHostile(Province province) => front.Enemies.Contains(province.HolderIndex);

    private float GetNeedOnShore(Province shore) => LeadOnShore * battles.EvaluateLocalBattleAtProvince(shore, shore.HolderIndex, isStrategic: false).EnemyTotal;

    private float GetStrengthOf(int enemy) => front.GetArmiesOf(enemy).Values.SelectMany(armies => armies)
        .Sum(army => BattlePlanner.CalculateArmyCombatPower(army, army.Province!, isDefender: true));

    /// <param name="Land">All that lies on the port's side of the sea.</param>
    private sealed record Passage(Harbour Port, Province Goal, IReadOnlySet<int> Land);
}
