using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Hud;

/// <summary>The top bar tells the truth at every moment, also while time stands still.</summary>
public sealed class OutlookTests : GameTest
{
    private const float SecondsToNotice = 0.1f;

    private static readonly Dictionary<string, (Action<MapGameController> Prepare, Action<MapGameController> Do, string[] Changed)> _acts = new()
    {
        ["a war begins"] = (_ => { }, DeclareWar, ["money a month", "stability", "stability a month"]),
        ["a war ends, with land"] = (DeclareWar, MakePeace, ["money a month", "stability a month", "product", "units"]),
        ["land is sold"] = (_ => { }, SellLand, ["money a month", "product", "units"]),
        ["land is occupied"] = (DeclareWar, player => Find(Sweden).occupiedProvinces.Take(player.provinces[0], player.map.Game!), ["stability a month"]),
        ["a minister comes"] = (_ => { }, Hire, ["gold a month"]),
        ["a minister goes"] = (Hire, player => player.government.FireGoldMinisters(), ["gold a month"]),
        ["another government rules"] = (_ => { }, player => player.government.SetGovernmentType(GovernmentType.Republic, isInit: false), ["stability a month", "researches"]),
        ["an army is raised"] = (_ => { }, player => PutArmy(player, units: 40), ["money a month"]),
        ["an army is disbanded"] = (player => PutArmy(player, units: 40), player => player.army.DemobilizeAll(), ["money a month"]),
        ["people die"] = (_ => { }, player => player.provinces[0].ChangePopulation(500, addOrMinus: false), ["product"]),
        ["reserve, power and contentment are full"] = (_ => { }, Fill, ["recruits a month", "power a month", "stability a month"]),
    };

    private readonly MapGameController _player;
    private readonly HudUI _hud;

    public OutlookTests()
    {
        _player = StartGame();
        _hud = Get<IUIFactory>().HudUI!;
        Window<TimeWindow>().OnPause();
        // Every figure has room to rise and to fall.
        _player.countryEconomy.ChangeCountryStability(30, addOrMinus: false);
        _player.countryEconomy.Power.Value = 50;
        _player.countryEconomy.Recruit.Value = 1;
        _player.countryEconomy.Money.Value = 500;
        SetGold(100);
    }

    private CountryEconomy Economy => _player.countryEconomy;

    public static TheoryData<string> Acts => [.. _acts.Keys];

    [Theory]
    [MemberData(nameof(Acts))]
    public void The_top_bar_is_true_as_soon_as(string act)
    {
        var (prepare, perform, changed) = _acts[act];
        prepare(_player);
        Run(SecondsToNotice);
        var before = ReadBar();
        perform(_player);
        Run(SecondsToNotice);

        var shown = ReadBar();
        Assert.All(changed, figure => Assert.NotEqual(before[figure], shown[figure]));
        var calculator = _player.Services.ResourceCalculator;
        Assert.Equal(Figures.Whole(calculator.GetCountryStability(Norway)), shown["stability"]);
        Assert.Equal(Figures.Rounded(calculator.GetCountryGDP(_player) / 1e9f, 1) + "b", shown["product"]);
        Assert.Equal($"{calculator.GetMostArmyUnits(Norway)}", shown["units"]);
        Assert.Equal($"{_player.techTree.CountOpenResearches()}", shown["researches"]);

        // What the next month brings is what was foretold, but for the people who are born in it.
        float[] foretold = [Economy.PlaneMoneyIncome.Value, Economy.PlaneStability.Value, Economy.PlanePower.Value, Economy.PlaneRecruit.Value, Economy.PlaneGoldIncome.Value];
        var now = ReadAmounts();
        BeginMonth();
        Assert.All(foretold.Zip(ReadAmounts().Zip(now, (after, amount) => after - amount)), change => Assert.Equal(change.First, change.Second, 0.05f));
    }

    private Dictionary<string, string> ReadBar() => new()
    {
        ["money a month"] = _hud.Money.Change.Text,
        ["stability"] = _hud.Stability.Amount.Text,
        ["stability a month"] = _hud.Stability.Change.Text,
        ["recruits a month"] = _hud.Recruit.Change.Text,
        ["power a month"] = _hud.Power.Change.Text,
        ["gold a month"] = _hud.Gold.Change.Text,
        ["product"] = _hud.Gdp.Amount.Text,
        ["units"] = _hud.Recruit.Amount.Text.Split('/')[1],
        ["researches"] = $"{_hud.WindowButtons.Single(button => button.Window.Id == WindowId.TechTree).Count}",
    };

    private float[] ReadAmounts() => [Economy.Money.Value, Economy.Stability.Value, Economy.Power.Value, Economy.Recruit.Value, Get<IGameData>().Gold];

    private static ICountry Find(int country) => ComputerCountry(country);

    private static void DeclareWar(MapGameController player) => Get<IDiplomacyService>().DeclareWar(Norway, Sweden, isAbleToCallAlliance: false);

    private static void MakePeace(MapGameController player) =>
        Get<IDiplomacyService>().PlayerProposePiece(Sweden, new PeaceProposition([.. Find(Sweden).provinces.Take(5)], 0, [], 0), isBribe: true);

    private static void SellLand(MapGameController player) => player.map.TransferProvince(player.provinces[0].Index, Sweden);

    private static void Hire(MapGameController player)
    {
        const MinistryType Post = MinistryType.FinanceMinistry;
        player.government.FireMinister(Post);
        player.government.SetNewMinister(Post, player.government.GetCandidates(Post).Find(person => person.currenceMaintancePerMonth == CurrencyType.Gold));
    }

    private static void Fill(MapGameController player)
    {
        player.countryEconomy.ChangeRecruit(1e6f, addOrMinus: true);
        player.countryEconomy.ChangePower(100, addOrMinus: true);
        player.countryEconomy.ChangeCountryStability(100, addOrMinus: true);
    }
}
