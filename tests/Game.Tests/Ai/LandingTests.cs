/*
 * Checks how computer countries cross the sea: landing on an enemy's coast, bringing armies and
 * aircraft home after the fighting, and choosing targets beyond the water. The constructor starts
 * a game as Norway, lets the others act and clears their armies, so a test begins with just the
 * forces it places. Longer tests then pass days until a condition holds and assert the outcome.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Trials;

namespace Kestrava.Game.Tests.Ai;

/// <summary>Poland and Sweden, whom the sea parts; the player looks on from Norway.</summary>
public sealed class LandingTests : GameTest
{
    /// <summary>
    /// Not readonly, because a test replaces it with the loaded game; PassDaysUntil moves on
    /// whichever game it holds.
    /// </summary>
    private MapGameController _norway;
    private readonly CountryAI _poland;
    private readonly CountryAI _sweden;

    public LandingTests()
    {
        _norway = StartGame(Norway);
        LetCountriesAct();
        Run(3);
        _poland = ComputerCountry(Poland);
        _sweden = ComputerCountry(Sweden);
        // Without their starting armies, countries cannot blur the result with ships or soldiers
        // the test did not place.
        foreach (var country in Get<ICountryAIService>().CountryAIList)
            country.army.DemobilizeAll();
    }

    [Fact]
    public void An_army_boards_a_fleet_from_another_port_and_takes_land_beyond_the_sea()
    {
        Get<IDiplomacyService>().ContinueWar(Poland, Sweden);
        PutArmy(_poland, 12);
        // Takes the port farthest from the first province, so that the fleet waits well away from
        // there.
        var port = _poland.provinces.Where(province => province.Shape.CanHavePort).MaxBy(province => province.Centre.KmTo(_poland.provinces[0].Centre))!;
        var fleet = PutArmy(_poland, 1, ArmyUnit.PT109, port.Shape.SeaPoint);

        PassDaysUntil(300, () => fleet is { isHasDesant: true, IsMoving: true });
        Assert.True(fleet.isHasDesant);
        // Whoever loads the game in the middle of the voyage finds it going on.
        _norway = Load(_norway, Save(_norway));
        // Poland is fetched anew because the field still points to the country of the game before
        // loading. The condition below reads the count of these entries day after day, so they
        // must be the live collection.
        var conquests = ComputerCountry(Poland).occupiedProvinces.Entries;
        PassDaysUntil(300, () => conquests.Count > 1);

        Assert.True(conquests.Count > 1);
        Assert.All(conquests, entry => Assert.Equal(Sweden, entry.occupatedCountryIndex));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_peace_a_fleet_brings_the_army_home(bool isExclave)
    {
        var home = _poland.provinces[0].Centre;
        // Having no neighbours is not enough: the route search must also return null, so that only
        // a ship can bring the army back.
        var island = _norway.map.Provinces.Where(province => province.Shape.CanHavePort && province.neighbours.Count == 0)
            .OrderBy(province => province.Centre.KmTo(home))
            .First(province => _norway.map.Shapes.FindLandRoute(province.Centre, home) is null);
        // In this case the army already stands on Polish soil, yet it must still return to the
        // homeland.
        if (isExclave)
            _norway.map.TransferProvince(island.Index, Poland);
        var army = PutArmy(_poland, 5, place: island.Centre);
        // At peace a country dismisses a unit, and an only ship would take the soldiers down with it.
        PutArmy(_poland, 3, ArmyUnit.PT109, _poland.provinces.First(province => province.Shape.CanHavePort).Shape.SeaPoint);

        PassDaysUntil(300, () => army.IsAboard);
        Assert.True(army.IsAboard);
        PassDaysUntil(300, () => _poland.IsInHomeland(army.Province));

        Assert.True(_poland.IsInHomeland(army.Province));
    }

    [Fact]
    public void At_peace_aircraft_leave_the_ally_whom_they_helped_and_fly_home_by_way_of_others()
    {
        foreach (var ally in (int[])[Spain, Poland])
            _sweden.diplomaticReletions.SignAlliance(ally, 0);
        // The fighters start from the Spanish airport nearest to Poland, the other ally on the way
        // to Sweden.
        var airport = ComputerCountry(Spain).provinces.Where(province => province.IsHasTypeBuilding(BuildingType.Airport))
            .MinBy(province => province.Centre.KmTo(_poland.provinces[0].Centre))!;
        var fighters = PutArmy(_sweden, 1, ArmyUnit.Mig21, airport.Centre);
        // Makes sure that no Swedish province lies within a single flight; otherwise the test
        // would not show a stopover.
        Assert.DoesNotContain(_sweden.provinces, province => province.Centre.KmTo(fighters.Position) < fighters.GetMaxMovingRangeKm());

        // Waiting for Idle keeps a mere flight over Swedish land from counting as arrival.
        PassDaysUntil(200, () => fighters is { armyState: ArmyState.Idle } && fighters.IsInOwnCountry());

        Assert.True(fighters.IsInOwnCountry());
        Assert.True(fighters.Province!.IsHasTypeBuilding(BuildingType.Airport));
    }

    /// <summary>
    /// Against Sweden's 3 units, 10 with a fleet are enough; 10 without one, or 3 with one, are
    /// not.
    /// </summary>
    [Theory]
    [InlineData(1, 10, true)]
    [InlineData(0, 10, false)]
    [InlineData(1, 3, false)]
    public void Only_a_country_with_a_fleet_and_a_far_larger_army_looks_over_the_sea(int fleets, int units, bool isTarget)
    {
        PutArmy(_poland, units);
        PutArmy(_sweden, 3);
        for (var i = 0; i < fleets; i++)
            PutArmy(_poland, 1, ArmyUnit.PT109, _poland.provinces.First(province => province.Shape.CanHavePort).Shape.SeaPoint);
        _poland.countryEconomy.ChangeCountryStability(100, addOrMinus: true);
        // Relations rise with everyone but Sweden, where they fall, so that Sweden stands out as
        // the target.
        foreach (var record in _poland.diplomaticReletions.countryReletions)
            _poland.diplomaticReletions.ChangeRelation(record.countryConfig.CountryIndex, CountryReletion.MaxRelation, addOrMinus: record.countryConfig.CountryIndex != Sweden);

        // The rebuild is forced because a context kept from before would not know the armies and
        // relations just set.
        var target = AIWarTargetPlanner.TryChooseWarTarget(_poland, _norway.map.Game!, _poland.GetOrBuildContext(forceRebuild: true));

        Assert.Equal(isTarget ? Sweden : null, target?.countryIndex);
    }

    [Fact]
    public void Homelands_on_both_shores_of_a_narrow_sea_are_in_reach_and_no_others()
    {
        PutArmy(_poland, 1, ArmyUnit.PT109, _poland.provinces.First(province => province.Shape.CanHavePort).Shape.SeaPoint);
        var states = ComputerCountry(UnitedStates);
        PutArmy(states, 1, ArmyUnit.PT109, states.provinces.First(province => province.Shape.CanHavePort).Shape.SeaPoint);

        // Sweden was given no ship and so reaches nobody, while Poland with one reaches Sweden.
        Assert.Equal([], Reach(_sweden));
        Assert.Contains("Sweden", Reach(_poland));
        Assert.DoesNotContain("Finland", Reach(_poland));
        Assert.Contains("Cuba", Reach(states));
        // From Alaska it is not far.
        Assert.DoesNotContain("Russia", Reach(states));

        IEnumerable<string> Reach(CountryAI country) => LandingRange.FindCountries(country, _norway.map.Game!).Select(index => _norway.map.GetCountry(index)!.name);
    }

    private void PassDaysUntil(int most, Func<bool> condition)
    {
        // The condition is tested before each day, so none passes if it already holds. Running out
        // of days raises no error, which is why callers assert the condition afterwards.
        for (var day = 0; day < most && !condition(); day++)
            Playthrough.PassDay(_norway);
    }
}
