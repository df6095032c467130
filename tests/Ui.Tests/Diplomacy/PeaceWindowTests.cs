using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Ui.Diplomacy;

namespace Kestrava.Ui.Tests.Diplomacy;

public sealed class PeaceWindowTests : GameTest
{
    [Fact]
    public void Land_is_chosen_on_the_map_as_in_the_lists_and_taken_all_at_once()
    {
        var norway = StartGame(Norway);
        Run(3);
        Get<IDiplomacyService>().DeclareWar(Norway, Sweden);
        var swedes = ComputerCountry(Sweden);
        var occupied = swedes.provinces.Take(3).ToList();
        Occupy();
        var window = Window<PiecePropositionWindow>();
        window.Open(swedes);

        Click(occupied[1]);
        Click(norway.provinces[0]);
        Click(swedes.provinces[^1]);
        Assert.Equal([occupied[1]], window.DemandProvinces.Chosen);
        Assert.Equal([norway.provinces[0]], window.ProposeProvinces.Chosen);
        Run(100);
        Assert.Equal([occupied[1]], window.DemandProvinces.Slots.Where(slot => slot.IsSelected).Select(slot => slot.Province));

        Press(window.DemandAllButton);
        Assert.Equal(occupied.ToHashSet(), window.DemandProvinces.Chosen.ToHashSet());
        Click(occupied[1]);
        Assert.Equal(2, window.DemandProvinces.Chosen.Count);

        // What is refused can be changed and offered again. Meanwhile the Swedes may have won back their land.
        Occupy();
        norway.countryEconomy.ChangePower(100, true);
        window.DemandMoney.Value = 5;
        // Nobody who is so strong would agree.
        PutArmy(swedes, 1000);
        Press(window.ProposeButton);
        Assert.True(norway.diplomaticReletions.IsWarWith(Sweden));
        Assert.Equal((true, 2, 5), (window.active, window.DemandProvinces.Chosen.Count, window.DemandMoney.Value));

        void Occupy()
        {
            foreach (var province in occupied.Where(province => !province.IsOccupiedBy(Norway)))
                norway.occupiedProvinces.Take(province, norway.map.Game!);
        }

        void Click(Province province)
        {
            norway.map.Click(province.Centre, button: 0);
            Run(3);
        }
    }

    [Fact]
    public void The_player_reads_who_fights_on_after_the_peace()
    {
        var norway = StartGame(Norway);
        Run(3);
        foreach (var enemy in new[] { Sweden, Finland, Denmark })
            Get<IDiplomacyService>().ContinueWar(Norway, enemy);
        // A satellite goes home with its patron.
        ComputerCountry(Sweden).diplomaticReletions.SignSattelization(Denmark, 0, isYourCountrySatellite: false);
        ComputerCountry(Denmark).diplomaticReletions.GetCountryRelation(Norway)!.IsOwnWar = false;

        Window<PiecePropositionWindow>().Open(ComputerCountry(Sweden));
        Assert.Equal($"Still at war with us: {Texts.Name("Finland")}", Window<PiecePropositionWindow>().OtherEnemies);
        norway.diplomaticReletions.SignPeace(Finland);
        Window<PiecePropositionWindow>().Open(ComputerCountry(Sweden));
        Assert.Equal("", Window<PiecePropositionWindow>().OtherEnemies);
    }

    [Fact]
    public void Whoever_buys_a_peace_sees_how_much_money_comes_with_it_before_he_pays()
    {
        var norway = StartGame(Norway);
        Get<IGameData>().ChangeGold(30, addOrMinus: true);
        Get<IDiplomacyService>().DeclareWar(Norway, Sweden);
        var swedes = ComputerCountry(Sweden);
        (norway.countryEconomy.Money.Value, swedes.countryEconomy.Money.Value) = (1000, 1000);
        norway.occupiedProvinces.Take(swedes.provinces[0], norway.map.Game!);
        var window = Window<PiecePropositionWindow>();
        window.Open(swedes);
        window.DemandMoney.Value = 1000;

        Press(window.BribeButton);
        var money = window.DemandMoney.Amount;
        Assert.InRange(money, 0, 999);
        Assert.True(norway.IsWar);

        Press(window.BribeButton);
        Assert.Equal((false, 1000 + money), (norway.IsWar, norway.countryEconomy.Money.Value));
    }

    [Fact]
    public void Land_won_back_during_the_talks_does_not_look_occupied_after_them()
    {
        var norway = StartGame(Norway);
        Get<IDiplomacyService>().DeclareWar(Norway, Sweden);
        var (freed, held) = (ComputerCountry(Sweden).provinces[0], ComputerCountry(Sweden).provinces[1]);
        norway.occupiedProvinces.Take(freed, norway.map.Game!);
        norway.occupiedProvinces.Take(held, norway.map.Game!);
        var window = Window<PiecePropositionWindow>();
        window.Open(ComputerCountry(Sweden));

        norway.occupiedProvinces.GiveUp(freed, norway.map.Game!);
        window.Close();

        Assert.Equal((false, true), (norway.map.Snapshot.Surfaces.ContainsKey(freed.Index), norway.map.Snapshot.Surfaces.ContainsKey(held.Index)));
    }

    [Fact]
    public void Land_won_back_during_the_talks_is_named_before_anybody_pays_for_the_rest()
    {
        var norway = StartGame(Norway);
        Get<IGameData>().ChangeGold(30, addOrMinus: true);
        Get<IDiplomacyService>().DeclareWar(Norway, Sweden);
        var swedes = ComputerCountry(Sweden);
        var (freed, held) = (swedes.provinces[0], swedes.provinces[1]);
        norway.occupiedProvinces.Take(freed, norway.map.Game!);
        norway.occupiedProvinces.Take(held, norway.map.Game!);
        var window = Window<PiecePropositionWindow>();
        window.Open(swedes);
        Press(window.DemandAllButton);

        norway.occupiedProvinces.GiveUp(freed, norway.map.Game!);
        Press(window.BribeButton);
        Assert.True(norway.IsWar);
        Assert.Contains(freed.name, PopUp<SidePopUp>().Body);
        Assert.Equal([held], window.DemandProvinces.Chosen);

        Press(window.BribeButton);
        Assert.Equal((false, Sweden, Norway), (norway.IsWar, freed.countryIndex, held.countryIndex));
    }

    [Fact]
    public void A_game_can_be_left_from_the_terms_of_a_peace()
    {
        var norway = StartGame(Norway);
        Get<IDiplomacyService>().DeclareWar(Norway, Sweden);
        Window<PiecePropositionWindow>().Open(ComputerCountry(Sweden));
        LeaveGame(norway);
    }

    [Fact]
    public void Land_beyond_the_date_line_does_not_lead_the_map_away_from_the_front()
    {
        var norway = StartGame(Norway);
        var russians = norway.map.Game!.Countries.CountryAIList.Single(country => country.countryConfig.CountryName == "Russia");
        Get<IDiplomacyService>().DeclareWar(Norway, russians.CountryIndex);
        var front = ProvinceChoice.NearestFirst(russians.provinces, norway).First();
        var beyond = russians.provinces.MinBy(province => province.Centre.X)!;
        norway.occupiedProvinces.Take(beyond, norway.map.Game!);
        norway.occupiedProvinces.Take(front, norway.map.Game!);

        Window<PiecePropositionWindow>().Open(russians);
        Run(2);
        Assert.InRange(norway.map.Camera.Centre.X, front.Centre.X - 0.05f, front.Centre.X + 0.05f);
    }
}
