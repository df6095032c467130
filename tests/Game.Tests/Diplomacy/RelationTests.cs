using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Tests.Diplomacy;

public sealed class RelationTests : GameTest
{
    private static ICountryAIService Countries => Get<ICountryAIService>();

    private static DiplomaticReletions SwedensRelations => ComputerCountry(Sweden).diplomaticReletions;

    [Theory]
    [InlineData(195, 15, true, 200)]
    [InlineData(5, 15, false, 0)]
    [InlineData(100, -20, false, 120)]
    public void A_relation_stays_between_hatred_and_friendship(int before, int change, bool addOrMinus, int expected)
    {
        var record = new CountryReletion(new CountryConfig(), before);
        record.ChangeRelation(change, addOrMinus);
        Assert.Equal(expected, record.relationIndex);
    }

    [Theory]
    [InlineData(0, false, 5)]
    [InlineData(200, false, 195)]
    [InlineData(98, false, 100)]
    [InlineData(0, true, 0)]
    public void Love_and_hatred_fade_with_the_years_unless_a_war_keeps_them(int before, bool isWar, int expected)
    {
        StartGame(Norway);
        Run(3);
        var record = SwedensRelations.GetCountryRelation(Finland)!;
        (record.relationIndex, record.isWar) = (before, isWar);
        Get<ITimeService>().NewYearEvent.Raise();
        Assert.Equal(expected, record.relationIndex);
    }

    [Fact]
    public void A_giant_that_was_insulted_wins_back_its_influence_and_a_dwarf_stays_a_dwarf()
    {
        StartGame(Norway);
        Run(3);
        var (giant, dwarf) = (ComputerCountry(UnitedStates).countryEconomy, Countries.CountryAIList.MinBy(country => country.countryEconomy.Population.Value)!.countryEconomy);
        (giant.DiplomaticInfluence.Value, dwarf.DiplomaticInfluence.Value) = (0, 0);
        for (var month = 0; month < 36; month++)
            BeginMonth();
        Assert.True(giant.DiplomaticInfluence.Value > 60);
        Assert.InRange(dwarf.DiplomaticInfluence.Value, 10, 25);
    }

    [Fact]
    public void Old_friends_and_enemies_begin_so()
    {
        var player = StartGame(Norway);
        // Before anybody has done anything
        player.Services.Time.OnPause(true);
        Run(3);

        var all = Countries.CountryAIList.Append<ICountry>(player).ToDictionary(country => country.CountryIndex);
        Assert.All(all.Values, country => Assert.Equal(all.Count - 1, country.diplomaticReletions.countryReletions.Count));
        Assert.All(all.Values, country => Assert.All(country.diplomaticReletions.countryReletions, record =>
        {
            var other = all[record.countryConfig.CountryIndex].countryConfig;
            var bond = record.isSatellite || record.isPatron ? 40 : record.isWar ? -50 : 0;
            var expected = Math.Min(200, 100 + bond + 15 * (Rate(country.countryConfig, other) + Rate(other, country.countryConfig)));
            Assert.Equal(expected, record.relationIndex);
        }));

        static int Rate(CountryConfig country, CountryConfig other) =>
            country.FriendList.Count(index => index == other.CountryIndex) - country.EnemyList.Count(index => index == other.CountryIndex);
    }

    [Fact]
    public void A_satellite_leaves_initiatives_to_its_patron_until_it_is_free()
    {
        StartGame(Norway);
        Run(3);
        var relations = SwedensRelations;
        var before = relations.GetCountryRelationIndex(Norway);

        relations.SignSattelization(Norway, 20, isYourCountrySatellite: true);
        Assert.True(relations.isSatelliteBehaviour);
        Assert.True(relations.IsSatelliteRelationWith(Norway) && relations.IsAllianceWith(Norway));
        Assert.Empty(relations.GetSatelliteCountries());
        Assert.Equal(before + 40, relations.GetCountryRelationIndex(Norway));

        relations.CencelSattelization(Norway, 20);
        Assert.False(relations.isSatelliteBehaviour || relations.IsSatelliteRelationWith(Norway) || relations.IsAllianceWith(Norway));
        Assert.Equal(before, relations.GetCountryRelationIndex(Norway));
    }

    [Fact]
    public void An_offer_is_not_repeated_within_a_year()
    {
        StartGame(Norway);
        Run(3);
        SwedensRelations.RegisterOfferSent(DiplomaticAction.OfferAlliance, Norway, 30);

        Assert.True(SwedensRelations.IsOfferCooldown(DiplomaticAction.OfferAlliance, Norway, 41, out var monthsLeft));
        Assert.Equal(1, monthsLeft);
        Assert.False(SwedensRelations.IsOfferCooldown(DiplomaticAction.OfferAlliance, Norway, 42, out _));
        Assert.False(SwedensRelations.IsOfferCooldown(DiplomaticAction.OfferPact, Norway, 30, out _));
    }

    [Fact]
    public void A_country_knows_the_saved_organisations_that_it_belongs_to()
    {
        StartGame(Norway);
        Run(3);
        var service = Get<IDiplomacyService>().Organizations;
        var forum = new InternationalOrganizationData
        {
            id = 4,
            members = [new() { countryIndex = Sweden, role = OrganizationMemberRole.Member, joinedMonth = 5 }, new() { countryIndex = 9999 }],
        };
        service.Init(new OrganizationData { organizations = [forum] });

        // The copy for the next file is read again, after Sweden has been thrown out and let in.
        (forum.members[0].role, forum.members[0].joinedMonth) = (OrganizationMemberRole.Candidate, 9);
        service.Init(service.GetSaveData());

        var membership = Assert.Single(SwedensRelations.organizationMemberships);
        Assert.Equal((4, OrganizationMemberRole.Candidate, 5), (membership.organizationId, membership.role, membership.joinedMonth));
    }

    [Fact]
    public void A_saved_relation_to_a_country_that_is_no_more_is_passed_over()
    {
        StartGame(Norway);
        Run(3);
        var saved = new DiplomaticData { countryReletionDatas = [new() { countryConfigIndex = 9999 }, new() { countryConfigIndex = Norway, relationIndex = 7, isWar = true }] };

        SwedensRelations.InitFromSaveDiplomaticRelation(saved);

        var record = Assert.Single(SwedensRelations.countryReletions);
        Assert.Equal((Norway, 7, true), (record.countryConfig.CountryIndex, record.relationIndex, record.isWar));
    }

    [Fact]
    public void What_diplomacy_costs_follows_inflation()
    {
        StartGame(Norway);
        var economy = ComputerCountry(Sweden).countryEconomy;
        var cost = Get<IGameData>().GameComplicationData.spyRebelMoneyCost;
        economy.Power.Value = 100;
        economy.Money.Value = cost;

        economy.Inflation.Value = 1;
        Assert.True(SwedensRelations.IsAbleToSpyAction());
        economy.Inflation.Value = 2;
        Assert.False(SwedensRelations.IsAbleToSpyAction());

        economy.Power.Value = 1.5f;
        Assert.False(SwedensRelations.TryGetDeclareWarAbilityReason(out var reason));
        Assert.StartsWith("not_enough_dip_power(1.5<", reason, StringComparison.Ordinal);
    }
}
