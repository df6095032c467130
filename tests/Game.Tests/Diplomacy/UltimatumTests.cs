using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Ui.Diplomacy;

namespace Kestrava.Game.Tests.Diplomacy;

public sealed class UltimatumTests : GameTest
{
    private const int Trials = 400;

    private readonly MapGameController _norway;
    private readonly IDiplomacyService _diplomacy;

    public UltimatumTests()
    {
        _norway = StartGame(Norway);
        Run(3);
        _diplomacy = Get<IDiplomacyService>();
        _norway.countryEconomy.Power.Value = 100;
    }

    private static CountryAI TheSwedes => ComputerCountry(Sweden);

    [Fact]
    public void Each_further_province_makes_a_cession_less_likely_and_the_last_one_is_never_given()
    {
        // Nobody is easier to frighten.
        TheSwedes.army.DemobilizeAll();
        TheSwedes.countryEconomy.ChangeCountryStability(80, false);
        PutArmy(_norway, 30);
        var window = Open(UltimatumDemandType.CedeProvince);
        var slots = window.Provinces.Slots;
        Run(100);
        Assert.Equal(TheSwedes.provinces.Count, slots.Count);

        List<int> chances = [];
        foreach (var slot in slots)
        {
            Press(slot.Button!);
            chances.Add(window.AcceptChance);
        }

        Assert.InRange(chances[0] - chances[1], 9, 11);
        Assert.Equal(chances.OrderDescending(), chances);
        Assert.Equal([0, 0], chances[^2..]);
    }

    [Fact]
    public void A_larger_part_of_the_treasury_is_paid_less_willingly()
    {
        TheSwedes.army.DemobilizeAll();
        PutArmy(_norway, 30);
        TheSwedes.countryEconomy.Money.Value = 1000;

        var chances = new[] { 1, 500, 1000, 5000 }.Select(money => _diplomacy.EstimateUltimatumAcceptChance(new()
        {
            issuerCountryIndex = Norway,
            targetCountryIndex = Sweden,
            demandType = UltimatumDemandType.PayMoney,
            demandedMoney = money,
        })).ToList();

        Assert.InRange(chances[0] - chances[1], 0.2f, 0.3f);
        Assert.InRange(chances[1] - chances[2], 0.2f, 0.3f);
        Assert.Equal(chances[2], chances[3]);
    }

    [Fact]
    public void The_deadline_moves_on_while_the_player_writes()
    {
        var window = Open(UltimatumDemandType.PayMoney);
        var deadline = window.Deadline;
        var month = _norway.Services.Time.Month;
        Assert.True(GameLoop.StepUntil(() => _norway.Services.Time.Month != month, 200));
        Assert.NotEqual(deadline, window.Deadline);
        Assert.Equal(_diplomacy.FormatDeadline(UltimatumData.LeastMonths), window.Deadline);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_chance_that_is_shown_is_the_one_that_is_drawn(int earlierRefusals)
    {
        TheSwedes.countryEconomy.ChangeCountryStability(80, false);
        var ultimatums = new Ultimatums((DiplomacyService)_diplomacy);
        ultimatums.Init(_norway.map.Game!);
        for (var i = 0; i < earlierRefusals; i++)
            Answer(expected: 0);
        var past = ultimatums.GetUltimatumSaveData();
        var shown = ultimatums.GetUltimatumAcceptChance(Write(null));

        var accepted = 0;
        for (var trial = 0; trial < Trials; trial++)
        {
            ultimatums.LoadUltimatumSaveData(past);
            accepted += Answer(null) == UltimatumStatus.Accepted ? 1 : 0;
        }

        Assert.InRange(shown, 0.05f, 0.95f);
        Assert.InRange((float)accepted / Trials, shown - 0.08f, shown + 0.08f);

        UltimatumStatus Answer(float? expected)
        {
            _norway.countryEconomy.Power.Value = 100;
            TheSwedes.countryEconomy.Money.Value = 500;
            var ultimatum = Write(expected);
            Assert.True(ultimatums.TrySendUltimatum(ultimatum));
            ultimatums.ProcessUltimatumsMonth(ultimatum.aiResponseMonth);
            return ultimatum.status;
        }

        UltimatumData Write(float? expected)
        {
            var ultimatum = new UltimatumData
            {
                issuerCountryIndex = Norway,
                targetCountryIndex = Sweden,
                demandType = UltimatumDemandType.PayMoney,
                demandedMoney = 1,
                declareWarOnReject = false,
            };
            ultimatum.acceptanceChance01 = expected ?? ultimatums.EstimateUltimatumAcceptChance(ultimatum);
            return ultimatum;
        }
    }

    [Fact]
    public void A_neighbour_who_would_not_fight_threatens_neither_the_player_nor_a_satellite()
    {
        TheSwedes.countryEconomy.Power.Value = 100;
        TheSwedes.SetForeignPolicy(new() { priorityThreats = [new(Denmark, 1)], lastRebuildMonth = 0 });
        var planner = new AIUltimatumPlanner(TheSwedes, _norway.map.Game!);

        Ally(_norway);
        Assert.False(planner.TrySendForeignPolicyUltimatum(0));

        _norway.diplomaticReletions.ForgetTreaties(Denmark);
        var finland = ComputerCountry(Finland);
        finland.diplomaticReletions.SignSattelization(Denmark, 0, isYourCountrySatellite: true);
        Assert.False(planner.TrySendForeignPolicyUltimatum(0));

        finland.diplomaticReletions.ForgetTreaties(Denmark);
        Ally(finland);
        Assert.True(planner.TrySendForeignPolicyUltimatum(0));
        Assert.True(_diplomacy.HasActiveUltimatum(Sweden, Finland));

        static void Ally(ICountry country) => country.diplomaticReletions.SignAlliance(Denmark, 0);
    }

    [Fact]
    public void Whoever_has_given_in_to_an_ultimatum_is_left_in_peace()
    {
        TheSwedes.countryEconomy.Power.Value = 100;
        _norway.countryEconomy.Money.Value = 500;
        Assert.True(_diplomacy.TrySendUltimatum(new UltimatumData
        {
            issuerCountryIndex = Sweden,
            targetCountryIndex = Norway,
            demandType = UltimatumDemandType.PayMoney,
            demandedMoney = 100,
        }));
        Run(1);
        Assert.True(TheSwedes.IsFreeToFight(Norway));

        Press(PopUp<AskChoiceImagePopUp>().Choices[0].SelectButton);

        Assert.Equal(400, _norway.countryEconomy.Money.Value);
        Assert.False(TheSwedes.TryDeclareWar(Norway));
    }

    [Theory]
    [InlineData(UltimatumDemandType.BreakAllianceWith)]
    [InlineData(UltimatumDemandType.BecomeSatellite)]
    public void A_satellite_whom_others_frighten_is_lost_altogether_and_the_player_hears_why(UltimatumDemandType demand)
    {
        _norway.diplomaticReletions.SignSattelization(Sweden, 0, isYourCountrySatellite: false);
        TheSwedes.diplomaticReletions.SignSattelization(Norway, 0, isYourCountrySatellite: true);

        Assert.True(((DiplomacyService)_diplomacy).ApplyUltimatumDemand(new UltimatumData
        {
            issuerCountryIndex = Finland,
            targetCountryIndex = Sweden,
            demandType = demand,
            thirdCountryIndex = Norway,
        }));
        Run(1);

        Assert.False(_norway.diplomaticReletions.IsSatelliteRelationWith(Sweden) || _norway.diplomaticReletions.IsAllianceWith(Sweden));
        Assert.NotEqual(Norway, TheSwedes.diplomaticReletions.Patron?.countryConfig.CountryIndex);
        Assert.Contains("ultimatum", MessageBox.Body);
    }

    private PlayerUltimatumWindow Open(UltimatumDemandType type)
    {
        var window = Window<PlayerUltimatumWindow>();
        window.Open(TheSwedes);
        Press(window.Demands.First(slot => slot.DemandType == type).SelectButton!);
        return window;
    }
}
