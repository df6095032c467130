/*
 * Gives orders to the player's idle armies, fleets and planes, one round per call of LeadArmies,
 * which MissionTrial makes every few days. The enemies and the wanted provinces are worked out
 * once at the start of a round; land armies then choose their goals, fleets carry troops towards
 * coasts, and planes strike last. Nothing is remembered between rounds, so a long move such as a
 * sea crossing goes on because the next round looks at the positions again. Wars are declared by
 * the monthly part of the class, and wanted land whose owner is at peace with the player is passed
 * over here.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Trials;

/// <summary>Sends armies to what the goals are about, over the sea by the fleet.</summary>
internal sealed partial class MissionLeader
{
    /// <summary>
    /// An army of 4 units may face up to 4 * 1.3 = 5.2, so it goes against 5 enemy units but not
    /// against 6.
    /// </summary>
    private const float Courage = 1.3f;
    private const int SmallestLanding = 2;
    private const float BoardingKm = 95;
    private const float LandingKm = 30;

    /// <summary>
    /// Rebels in the countries that goals name and in the player's own, then the countries at war
    /// with him. Distinct keeps a goal that names the player's country from listing its rebels
    /// twice. The query runs anew at each reading, so it follows wars as they begin and end.
    /// </summary>
    private IEnumerable<ICountry> Enemies => mission.missionWinData
        .SelectMany(goal => goal.needPeaceInCountriesWhereRebel).Append(player.CountryIndex).Distinct()
        .SelectMany(player.Services.Countries.GetRebelsIn).Cast<ICountry>()
        .Concat(Relations.GetWarList().Select(player.Services.Countries.GetCountry).OfType<ICountry>());

    /// <summary>Land that the goals ask for and the player does not hold.</summary>
    private IEnumerable<Province> Wanted => mission.missionWinData.SelectMany(goal => goal.missionType switch
        {
            MissionType.ConquireCountries => goal.conquireCountries.SelectMany(country => player.map.Countries[country].provinces),
            MissionType.Sovrath => Relations.GetWarList().SelectMany(country => player.map.Countries[country].provinces),
            MissionType.BeatRebel => player.Services.Countries.CountryAIList.Where(country => country.isRebel).SelectMany(country => country.occupiedProvinces.Entries.Select(entry => player.map.Provinces[entry.provinceIndex])),
            _ => goal.provincesNeedToExpand.Concat(goal.provincesNeedToOccupied).Select(index => player.map.Provinces[index]),
        })
        .Where(place => place.countryIndex != player.CountryIndex && !IsHeld(place));

    public void LeadArmies()
    {
        // Armies without a province drop out here, and FindGoal and the list for the fleets rely
        // on that when they read Province without a check.
        var enemies = Enemies.SelectMany(enemy => enemy.army.LandArmy).Where(army => army.Province is { } place && MayEnter(place)).ToList();
        var wanted = Wanted.Where(place => Relations.IsWarWith(place.countryIndex)).ToList();
        var taken = new HashSet<Province>();
        // The biggest armies choose first, because a goal once taken is closed to those that come
        // after.
        foreach (var army in player.army.LandArmy.Where(army => army is LandArmy { armyState: ArmyState.Idle, isDesant: false }).OrderByDescending(army => army.armyBaseUnits.Count).ToList())
        {
            // Without a goal of its own an army joins the nearest one that has room for it, but
            // only while there is an enemy or wanted land at all. If that fails too, it gets no
            // order.
            if ((FindGoal(army) ?? FindCompanion(army)) is not { } next)
                continue;
            // Only FindGoal looks into this set, so several armies may still gather at the same
            // companion.
            taken.Add(next);
            army.MoveAtPlayer(next.Index);
        }
        // A province may come up twice, as an enemy's place and as wanted land; that does no harm,
        // since Ferry only looks for the nearest.
        var overseas = enemies.Select(enemy => enemy.Province!).Concat(wanted).Where(place => place.Shape.CanHavePort).ToList();
        foreach (var fleet in player.army.Ships.OfType<ShipBase>().Where(fleet => fleet.armyState == ArmyState.Idle).ToList())
            Ferry(fleet, overseas);
        StrikeFromAir();

        // The nearest place where the army has a chance.
        Province? FindGoal(ArmyBase army)
        {
            var most = army.armyBaseUnits.Count * Courage;
            // An enemy army is measured alone, a wanted province by the sum of the enemies
            // standing in it, and the player's own occupied provinces without any comparison. With
            // no goal left MinBy gives null.
            return enemies.Where(enemy => enemy.armyBaseUnits.Count <= most).Select(enemy => enemy.Province!)
                .Concat(player.provinces.Where(place => place.ProvinceOccupation.isOccupied))
                .Concat(wanted.Where(place => enemies.Where(enemy => enemy.Province == place).Sum(enemy => enemy.armyBaseUnits.Count) <= most))
                .Where(goal => !taken.Contains(goal))
                .MinBy(goal => army.Position.KmTo(goal.Centre));
        }

        // Together they dare more.
        Province? FindCompanion(ArmyBase army) => enemies.Count + wanted.Count == 0 ? null : player.army.LandArmy
            .Where(other => other != army && other.HasRoomFor(army)).MinBy(other => other.Position.KmTo(army.Position))?.Province;
    }

    /// <summary>Whoever goes after an enemy on land of others is asked whether he wants one war more.</summary>
    private bool MayEnter(Province place) =>
        place.countryIndex == player.CountryIndex || Relations.IsWarWith(place.countryIndex) || Relations.IsAllianceWith(place.countryIndex);

    /// <summary>
    /// Takes one step of a crossing per call: land or sail on with troops aboard, otherwise board
    /// them or arrange a meeting at a port.
    /// </summary>
    private void Ferry(ShipBase fleet, IReadOnlyList<Province> goals)
    {
        if (fleet.isHasDesant)
        {
            // Only the nearest goal is tried. If there is none, or it has no sea point, the troops
            // stay aboard until a later round.
            if (goals.MinBy(place => place.Centre.KmTo(fleet.Position)) is not { Shape.SeaPoint: { } shore })
                return;
            if (fleet.Position.KmTo(shore) < LandingKm)
                fleet.UnLoadedDesant();
            else
                fleet.MoveShipWithPathFinding(shore);
            return;
        }
        var army = player.army.LandArmy.OfType<LandArmy>().Where(army => army is { armyState: ArmyState.Idle, isDesant: false } && army.armyBaseUnits.Count >= SmallestLanding).MinBy(army => army.Position.KmTo(fleet.Position));
        if (army is null || goals.Count == 0)
            return;
        // Close enough to board at once; otherwise both are sent to a port and a later round finds
        // them here.
        if (army.Position.KmTo(fleet.Position) < BoardingKm)
        {
            fleet.LoadDesant(army);
            return;
        }
        // The port is chosen for the army's sake, not the fleet's. The filter on SeaPoint is what
        // allows the unchecked read of it below.
        var port = player.provinces.Where(place => place.Shape is { CanHavePort: true, SeaPoint: not null }).MinBy(place => place.Centre.KmTo(army.Position));
        if (port is null)
            return;
        fleet.MoveShipWithPathFinding(port.Shape.SeaPoint!.Value);
        if (army.Province != port)
            army.MoveAtPlayer(port.Index);
    }

    private void StrikeFromAir()
    {
        // Unlike the land armies, planes may strike ships, and also enemies on land that MayEnter
        // would refuse.
        var targets = Enemies.SelectMany(enemy => enemy.army.Ships.Concat<ArmyBase>(enemy.army.LandArmy)).Where(army => army.armyState != ArmyState.Construction).ToList();
        foreach (var plane in player.army.Airplanes.Where(plane => plane is { armyState: ArmyState.Idle, isReadyToAttack: true }).ToList())
        {
            // The targets are listed once for all planes, so each plane asks again whether one is
            // still alive. It takes the first in range, not the nearest, and of each enemy the
            // ships stand before the armies.
            if (targets.Find(target => target.IsAlive && plane.IsRichableAttackRange(target.Position)) is { } target)
                plane.Attack.AirplaneAttack(target);
        }
    }
}
