using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Diplomacy;

public sealed class OutlookTests : GameTest
{
    private const int Trials = 300;

    private readonly MapGameController _norway;
    private readonly IDiplomacyService _diplomacy;

    public OutlookTests()
    {
        _norway = StartGame(Norway);
        Run(3);
        _diplomacy = Get<IDiplomacyService>();
    }

    [Theory]
    [InlineData(DiplomacyActionType.Allay, 120, 60)]
    [InlineData(DiplomacyActionType.Pact, 59, 30)]
    [InlineData(DiplomacyActionType.Allay, 0, 0)]
    public void An_offer_is_accepted_as_often_as_was_shown(DiplomacyActionType offer, int relation, int expected)
    {
        var sweden = ComputerCountry(Sweden);
        var record = sweden.diplomaticReletions.GetCountryRelation(Norway)!;
        var own = _norway.diplomaticReletions.GetCountryRelation(Sweden)!;
        Reset();
        Assert.Equal(expected, _diplomacy.GetOutlook(offer, sweden).Chance);

        var accepted = 0;
        for (var trial = 0; trial < Trials; trial++)
        {
            Reset();
            if (offer == DiplomacyActionType.Allay)
                _diplomacy.OfferAlliance(Norway, Sweden);
            else
                _diplomacy.OfferPact(Norway, Sweden);
            accepted += own.isAlliance || own.isPact ? 1 : 0;
            UIPopupController.CloseAllPopUp();
        }

        Assert.InRange(100f * accepted / Trials, expected - (expected == 0 ? 0 : 10), expected + (expected == 0 ? 0 : 10));

        void Reset()
        {
            _norway.countryEconomy.Power.Value = 100;
            record.isAlliance = record.isPact = own.isAlliance = own.isPact = false;
            record.relationIndex = relation;
        }
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(2, 32)]
    [InlineData(4, 40)]
    public void The_question_of_war_names_what_it_takes_if_all_allies_of_the_enemy_join(int allies, int most)
    {
        var relations = ComputerCountry(Sweden).diplomaticReletions;
        foreach (var ally in new[] { Finland, Denmark, Estonia, Poland }.Take(allies))
        {
            relations.SignAlliance(ally, 0);
            ComputerCountry(ally).diplomaticReletions.SignAlliance(Sweden, 0);
            relations.GetCountryRelation(ally)!.relationIndex = CountryReletion.MaxRelation;
        }
        _norway.countryEconomy.ChangeCountryStability(100, addOrMinus: true);
        _norway.countryEconomy.ChangeCountryStability(55, addOrMinus: false);

        WarQuestion.Ask(_norway.map.Game!, [Sweden], () => _diplomacy.DeclareWar(Norway, Sweden));
        Assert.Contains("Stability −20", MessageBox.Body);
        Assert.Equal(allies > 0, MessageBox.Body.Contains($"up to −{most} if allies join"));
        Assert.Equal(most > 35, MessageBox.Body.Contains(new LocalizedText("revolt.threat.split")[0]));
        Press(MessageBox.AcceptButton);

        Assert.Equal(45 - most, _norway.countryEconomy.Stability.Value, 0.01f);
    }

    [Fact]
    public void Independence_takes_just_what_its_price_names()
    {
        _norway.diplomaticReletions.SignSattelization(Sweden, 0, isYourCountrySatellite: true);
        ComputerCountry(Sweden).diplomaticReletions.SignSattelization(Norway, 0, isYourCountrySatellite: false);
        _norway.countryEconomy.ChangeCountryStability(100, addOrMinus: true);
        _norway.countryEconomy.Power.Value = 100;
        var price = _diplomacy.GetPrice(DiplomacyActionType.NoSatelitisationByForce, _norway).ToDictionary(part => part.resourceType, part => part.currentValue);

        _diplomacy.CencelSatelization(Norway, Sweden);

        Assert.True(_norway.diplomaticReletions.IsWarWith(Sweden));
        Assert.Equal(
            (100 - price[ResourceType.Power], 100 - price[ResourceType.Stability]),
            (_norway.countryEconomy.Power.Value, _norway.countryEconomy.Stability.Value));
    }

    [Theory]
    [InlineData(50, 45)]
    [InlineData(3, 0)]
    public void The_call_of_an_ally_names_what_his_war_takes_and_whoever_accepts_it_comes(int power, int left)
    {
        _norway.diplomaticReletions.SignAlliance(Finland, 0);
        ComputerCountry(Finland).diplomaticReletions.SignAlliance(Norway, 0);
        _norway.countryEconomy.ChangeCountryStability(100, addOrMinus: true);
        _norway.countryEconomy.Power.Value = power;

        _diplomacy.DeclareWar(Finland, Sweden);
        Assert.EndsWith("Power −5, Stability −20", MessageBox.Body);
        Press(MessageBox.AcceptButton);

        Assert.True(_norway.diplomaticReletions.IsWarWith(Sweden));
        Assert.Equal((left, 80), (_norway.countryEconomy.Power.Value, _norway.countryEconomy.Stability.Value));
    }

    [Fact]
    public void A_declaration_of_war_names_the_ultimatum_that_was_refused()
    {
        var saved = _diplomacy.GetUltimatumSaveData();
        saved.ultimatumMemory.Add(new UltimatumMemoryData
        {
            issuerCountryIndex = Sweden,
            targetCountryIndex = Norway,
            result = UltimatumMemoryResult.Rejected,
            month = _norway.Services.Time.GetMonthCountFromStartGame(),
        });
        _diplomacy.LoadUltimatumSaveData(saved);

        _diplomacy.DeclareWar(Sweden, Norway, isAbleToCallAlliance: false);

        Assert.Contains(new LocalizedText("war.reason.ultimatum")[0], MessageBox.Body);
    }
}
