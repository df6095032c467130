/*
 * Turns the goals of the mission into diplomacy, building and recruiting, once a month through
 * LeadMonth. Pursue hands each goal to the method for its kind, and only afterwards are units
 * raised, if there is an enemy and no goal has asked to save. That wish, _isSaving, is the one
 * thing passed from step to step; the rest is read afresh from the game. The wars declared here
 * open the way for LeadArmies, and the provinces that the armies then occupy are what the peace
 * proposals here demand.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Trials;

/// <summary>Leads the player's country towards the goals of its mission, by a few plain rules.</summary>
internal sealed partial class MissionLeader(MapGameController player, MissionData mission)
{
    /// <summary>
    /// Asked for only where a peace demands provinces; the white peace in Befriend is proposed
    /// without this check.
    /// </summary>
    private const float PowerForPeace = 5;
    /// <summary>
    /// Holds back presents as well as the alliance, since Court checks it before either.
    /// </summary>
    private const float PowerForTreaty = 15;
    private const int Present = 100;
    /// <summary>
    /// What must be left after an upgrade in Extend. The building that a goal asks for may use up
    /// everything.
    /// </summary>
    private const int Reserve = 250;
    private const float Friendship = 80;

    private readonly IDiplomacyService _diplomacy = player.Services.Diplomacy;

    /// <summary>The next present is worth more than a few units.</summary>
    private bool _isSaving;

    private DiplomaticReletions Relations => player.diplomaticReletions;

    /// <summary>What is decided once a month: units, buildings, research, treaties.</summary>
    public void LeadMonth()
    {
        // Has to come before the goals, since Court only ever sets it to true and a wish from last
        // month would stop the recruiting for good.
        _isSaving = false;
        foreach (var goal in mission.missionWinData)
            Pursue(goal);
        // Enemies is read after the goals have been pursued, so that a war one of them has just
        // declared can count.
        if (!_isSaving && Enemies.Any())
            RaiseUnits();
    }

    /// <summary>
    /// Kinds without a case, such as BeatRebel, need nothing here: the armies find their targets
    /// through Enemies and Wanted.
    /// </summary>
    private void Pursue(MissionTaskData goal)
    {
        switch (goal.missionType)
        {
            case MissionType.Alliance:
                foreach (var country in goal.allianceWithCountries)
                    Befriend(country);
                break;
            case MissionType.CountryAlive:
                // Whoever is not an ally can't be helped on his own land.
                foreach (var country in goal.needCountriesAlive.Where(country => !Relations.IsAllianceWith(country)))
                    Court(country);
                break;
            case MissionType.ExpansionProvinces:
                TakeLand(goal.provincesNeedToExpand);
                break;
            // War waits for a fleet that is finished, and for the end of any other war. While
            // either is lacking the goal is passed over this month.
            case MissionType.OccupationProvinces when !player.IsWar && player.army.Ships.Any(fleet => fleet.armyState != ArmyState.Construction):
                _diplomacy.DeclareWar(player.CountryIndex, goal.enemyCountryIndex);
                break;
            case MissionType.ConquireCountries:
                foreach (var country in goal.conquireCountries)
                    Absorb(country);
                break;
            case MissionType.Sovrath:
                GrowAtWar(goal.needProvinceTotalCount);
                break;
            case MissionType.BuildBuilding:
                foreach (var need in goal.buildNeedList)
                    Develop(need.buildingType);
                break;
            case MissionType.Resource:
                foreach (var need in goal.resourceNeedList.Where(need => need.resourceType == ResourceType.Money))
                    Collect(need.needResourceCount);
                // The sum that the goal asks for is kept untouched: for a goal of 1000 and a price
                // of 200 there must be 1200. A goal without money keeps 0.
                BuildNew(BuildingType.Court, keeping: goal.resourceNeedList.Find(need => need.resourceType == ResourceType.Money)?.needResourceCount ?? 0);
                break;
        }
    }

    /// <summary>
    /// A war is ended first, and courting begins in a later month, once the country is no longer an
    /// enemy.
    /// </summary>
    private void Befriend(int country)
    {
        if (Relations.IsWarWith(country))
            _diplomacy.PlayerProposePiece(country, PeaceProposition.White, isBribe: false);
        else if (!Relations.IsAllianceWith(country))
            Court(country);
    }

    /// <summary>Presents first, an alliance as soon as there is the power for it.</summary>
    private void Court(int country)
    {
        if (player.countryEconomy.Power.Value < PowerForTreaty)
            return;
        // With a relation of 60, power of 20 and money of 70 neither the alliance nor the present
        // is possible, so _isSaving is set and LeadMonth raises no units this month. Too little
        // power returns earlier and does not stop the recruiting.
        if (Relations.GetCountryRelationIndex(country) >= Friendship)
            _diplomacy.OfferAlliance(player.CountryIndex, country);
        else if (player.countryEconomy.Money.Value >= Present)
            _diplomacy.SendMoney(player.CountryIndex, country, Present);
        else
            _isSaving = true;
    }

    /// <summary>Friends help out, for power.</summary>
    private void Collect(int wanted)
    {
        var missing = wanted - player.countryEconomy.Money.Value;
        if (missing <= 0 || !_diplomacy.GetAskMoneyPermission().IsGiven)
            return;
        // What counts is how the other country regards the player, not the other way round. Of
        // those above Friendship the richest is asked; countries at war and those that are not led
        // by a CountryAI drop out.
        var friend = Relations.countryReletions.Where(record => !record.isWar)
            .Select(record => player.Services.Countries.GetCountryAI(record.countryConfig.CountryIndex)).OfType<CountryAI>()
            .Where(country => country.diplomaticReletions.GetCountryRelationIndex(player.CountryIndex) > Friendship)
            .MaxBy(country => country.countryEconomy.Money.Value);
        // Never more than half of what the friend has: if 300 are missing and he owns 400, he is
        // asked for 200.
        if (friend is not null)
            _diplomacy.AskMoney(player.CountryIndex, friend.CountryIndex, (int)Math.Min(missing, friend.countryEconomy.Money.Value / 2));
    }

    private bool MayPay(DiplomacyActionType act) => _diplomacy.GetPlayerPermission(act).IsGiven;

    /// <summary>War for some provinces, and peace as soon as all of them are held.</summary>
    private void TakeLand(IReadOnlyList<int> places)
    {
        // Provinces that have already become the player's fall out, so the same goal can be
        // pursued every month until nothing is left.
        var foreign = places.Select(index => player.map.Provinces[index]).Where(place => place.countryIndex != player.CountryIndex).ToList();
        // Each owner is dealt with alone, so peace with one does not wait for land of another. The
        // list for an owner is never empty, which matters because TrueForAll would be true for an
        // empty one.
        foreach (var owner in foreign.Select(place => place.countryIndex).Distinct())
        {
            var theirs = foreign.FindAll(place => place.countryIndex == owner);
            if (!Relations.IsWarWith(owner))
                _diplomacy.DeclareWar(player.CountryIndex, owner);
            else if (theirs.TrueForAll(IsHeld) && player.countryEconomy.Power.Value >= PowerForPeace)
                _diplomacy.PlayerProposePiece(owner, new PeaceProposition(theirs, 0, [], 0), isBribe: false);
        }
    }

    /// <summary>
    /// In war this takes whatever is held at the moment, while TakeLand would wait until the whole
    /// country is occupied. A country that is no longer found is left out.
    /// </summary>
    private void Absorb(int country)
    {
        if (player.Services.Countries.GetCountryAI(country) is not { } other)
            return;
        if (Relations.IsWarWith(country))
            DemandWhatIsHeld(country);
        else
            TakeLand([.. other.provinces.Select(place => place.Index)]);
    }

    /// <summary>A peace for as many provinces as are still lacking.</summary>
    private void GrowAtWar(int wanted)
    {
        // FirstOrDefault gives 0 when none of the listed countries is left, and the test for more
        // than 0 keeps that from being taken for a country.
        if (!player.IsWar && mission.enemyCountriesStartData.Select(start => start.countryIndex).FirstOrDefault(country => player.Services.Countries.GetCountryAI(country) is not null) is > 0 and var next)
            _diplomacy.DeclareWar(player.CountryIndex, next);
        // Works on a copy, because a peace made inside the loop may change the list of wars.
        foreach (var enemy in Relations.GetWarList().ToList())
        {
            // Each enemy is counted alone: with 12 own provinces and 17 wanted, peace is asked of
            // him who has lost 5, while the war against one who has lost 4 goes on.
            if (HeldOf(enemy).Count + player.provinces.Count >= wanted)
                DemandWhatIsHeld(enemy);
        }
    }

    private void DemandWhatIsHeld(int enemy)
    {
        var held = HeldOf(enemy);
        if (held.Count > 0 && player.countryEconomy.Power.Value >= PowerForPeace)
            _diplomacy.PlayerProposePiece(enemy, new PeaceProposition(held, 0, [], 0), isBribe: false);
    }

    private List<Province> HeldOf(int enemy) => player.map.Countries[enemy].provinces.Where(IsHeld).ToList();

    /// <summary>
    /// Held means occupied, not owned: until a peace hands it over, the province is still listed
    /// under its owner, where HeldOf looks for it.
    /// </summary>
    private bool IsHeld(Province place) => place.IsOccupiedBy(player.CountryIndex);

    /// <summary>Builds what pays, researches what a wanted building needs, and builds that as soon as it can.</summary>
    private void Develop(BuildingType wanted)
    {
        var buildings = player.Services.Buildings;
        // All that is asked for so far belongs to one branch.
        if (!buildings.IsOpen(player.provinces[0], wanted) && player.Services.StaticData.TechTreeConfigList.FirstOrDefault(IsNext) is { } technology)
        {
            // Research comes first if it is allowed and can be paid. A conference is held only
            // when the status for the technology is lacking; for any other obstacle the month
            // passes without a step.
            if (player.techTree.CanResearch(technology, premium: false).IsGiven && player.techTree.GetMoneyPrice(technology) <= player.countryEconomy.Money.Value)
                player.techTree.StartResearchTech(technology, premium: false);
            else if (!player.techTree.HasStatusFor(technology) && MayPay(DiplomacyActionType.InternationalConference))
                _diplomacy.ConductInternationalEvent(DiplomacyActionType.InternationalConference, player.CountryIndex);
        }
        // Until the building is open, money goes into the economy above the reserve; afterwards
        // the building itself comes first.
        if (!buildings.IsOpen(player.provinces[0], wanted))
            Extend(keeping: Reserve);
        else
            BuildNew(wanted, keeping: 0);

        // Takes only technologies whose prerequisites are done, so repeated calls climb the branch
        // step by step, in the order of the list.
        bool IsNext(TechConfig technology) => technology.techType == TechType.Missiles && technology.IsFor(player.army.doctrine)
            && !player.techTree.IsTechResearched(technology.techId) && player.techTree.ArePrerequisitesResearched(technology);
    }

    /// <summary>Where all places are taken, something older has to go.</summary>
    private void BuildNew(BuildingType type, int keeping)
    {
        var buildings = player.Services.Buildings;
        var building = buildings.GetBuildingConfig(type)!;
        // The price is checked before anything is pulled down, so no slot is cleared for a
        // building that would leave less than keeping. Provinces are tried from the end of the
        // list, and if all have the type nothing happens.
        if (player.provinces.LastOrDefault(place => !place.IsHasTypeBuilding(type)) is not { } place
            || player.countryEconomy.Money.Value - buildings.CanBuildPlayer(place, building, null).Price[0].currentValue < keeping)
            return;
        // Only a finished building gives way, the first in the order of slots. With a free slot
        // nothing is removed.
        if (place.GetFreeProvinceBuildingSlot() is null)
            place.provinceBuildingSlots.FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Builded)?.DelBuilding();
        buildings.TryBuildPlayer(place, building, null);
    }

    /// <summary>What stands already is made larger, so that the free places stay free.</summary>
    private void Extend(int keeping)
    {
        foreach (var place in player.provinces.ToList())
        {
            foreach (var slot in place.provinceBuildingSlots.Where(slot => slot.BuildingSlotState == BuildingSlotState.Builded).ToList())
            {
                // The list of levels is read one past the present level; beyond the last one
                // ElementAtOrDefault gives null and the slot is passed over.
                if (slot.CurrentBuiltConfig is { buildingFocus: BuildingFocus.Economy } built
                    && player.Services.Buildings.GetBuildingConfig(built.buildingType)!.upgradesAllLevels.ElementAtOrDefault(built.upgradeLevel + 1) is { } next)
                    Order(place, next, slot, keeping);
            }
        }
    }

    /// <summary>
    /// Money is read anew for each order. With 600 in hand, a price of 200 and 250 to keep, 400
    /// would be left and the order goes out; with 400 in hand only 200 would be left, and it does
    /// not.
    /// </summary>
    private void Order(Province place, BuildingConfig building, ProvinceBuildingSlot? slot, int keeping)
    {
        var permission = player.Services.Buildings.CanBuildPlayer(place, building, slot);
        if (permission.IsGiven && player.countryEconomy.Money.Value - permission.Price[0].currentValue >= keeping)
            player.Services.Buildings.TryBuildPlayer(place, building, slot);
    }

    /// <summary>
    /// Places at most one land unit per province and call, without keeping any money back.
    /// </summary>
    private void RaiseUnits()
    {
        // Without a ship, islands are out of reach.
        if (!player.army.Ships.Any())
            RaiseShip();
        foreach (var province in player.provinces.ToList())
        {
            // The strongest attack among what this very province can create now, so provinces may
            // end up with different models.
            var model = player.army.landArmyAvailableUnit
                .Where(unit => unit.armyUnitType is ArmyUnitType.Tank or ArmyUnitType.IFV or ArmyUnitType.LAV && player.UnitOrders.CanCreateUnit(province, unit).IsGiven)
                .MaxBy(unit => unit.armyBaseUnit.attackMax);
            if (model is not null)
                player.UnitOrders.TryCreateUnit(province, model);
        }
    }

    /// <summary>
    /// One ship is enough: the first province that can create one gets the order, and the return
    /// also ends the walk over the provinces, which are not copied here.
    /// </summary>
    private void RaiseShip()
    {
        foreach (var province in player.provinces)
        {
            if (player.army.GetAvailable(ArmyTypeId.Ship).FirstOrDefault(ship => player.UnitOrders.CanCreateUnit(province, ship).IsGiven) is { } model)
            {
                player.UnitOrders.TryCreateUnit(province, model);
                return;
            }
        }
    }
}
