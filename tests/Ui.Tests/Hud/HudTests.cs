using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Tests.Hud;

public sealed class HudTests : GameTest
{
    private readonly MapGameController _country;
    private readonly HudUI _hud;

    public HudTests()
    {
        _country = StartGame();
        _hud = Get<IUIFactory>().HudUI!;
    }

    [Fact]
    public void Figures_are_written_short_and_changes_with_their_sign()
    {
        var economy = _country.countryEconomy;
        Assert.Matches(@"^[1-9]\d*(\.\d)?b$", _hud.Gdp.Amount.Text);
        AssertShown(economy.Money, _hud.Money.Amount,
            (999.99f, "999"), (1000, "1k"), (12345.6f, "12.3k"), (9.96f, "10.0"), (-3.25f, "-3.2"), (-250.5f, "-250.5"));
        AssertShown(economy.PlaneMoneyIncome, _hud.Money.Change,
            (12.7f, "+12"), (5.25f, "+5.2"), (0.1f, "+0.1"), (0, "+0"), (-12.7f, "-12.7"));
        Assert.True(_hud.Money.Change.IsLoss);
        AssertShown(economy.DiplomaticInfluence, _hud.Influence.Amount, (49.5f, "50"), (50.5f, "50"), (120, "100"), (-3, "0"));
        AssertShown(economy.Gdp, _hud.Gdp.Amount, (483.96f, "484.0b"));
        AssertShown(economy.PlaneGdp, _hud.Gdp.Change, (1.26f, "+1.3b"), (-0.1f, "-0.1b"), (-0.04f, ""));
        AssertShown(economy.PlaneStability, _hud.Stability.Change, (-1.254f, "-1.25"), (0.5f, "+0.5"));
        var cap = _hud.Recruit.Amount.Text.Split('/')[1];
        AssertShown(economy.Recruit, _hud.Recruit.Amount, (0.95f, $"0.9/{cap}"), (1.04f, $"1.0/{cap}"), (2, $"2/{cap}"));
    }

    /// <summary>What no number can hold leaves the last good figure on the screen.</summary>
    [Fact]
    public void Broken_and_huge_amounts_do_no_harm()
    {
        var economy = _country.countryEconomy;
        (ResourceValue Resource, HudFigure Figure)[] shown =
        [
            (economy.Money, _hud.Money.Amount),
            (economy.PlaneMoneyIncome, _hud.Money.Change),
            (economy.Gdp, _hud.Gdp.Amount),
            (economy.PlaneGdp, _hud.Gdp.Change),
            (economy.DiplomaticInfluence, _hud.Influence.Amount),
            (economy.Stability, _hud.Stability.Amount),
            (economy.PlaneStability, _hud.Stability.Change),
            (economy.Recruit, _hud.Recruit.Amount),
            (economy.PlaneRecruit, _hud.Recruit.Change),
            (economy.Power, _hud.Power.Amount),
            (economy.PlanePower, _hud.Power.Change),
            (economy.PlaneGoldIncome, _hud.Gold.Change),
        ];
        foreach (var (resource, figure) in shown)
        {
            resource.Value = 7;
            var good = figure.Text;
            foreach (var broken in new[] { float.NaN, float.PositiveInfinity, float.NegativeInfinity })
                resource.Value = broken;
            Assert.Equal(good, figure.Text);
            resource.Value = float.MaxValue;
            resource.Value = float.MinValue;
            resource.Value = 7;
            Assert.Equal(good, figure.Text);
        }
    }

    [Fact]
    public void The_money_hint_adds_up_and_tells_what_war_costs()
    {
        Press(_hud.Money.Hint!);
        var peace = _hud.InfoWindow.Hint!;
        Assert.DoesNotContain(peace.Rows, row => row.Name == "War");

        _country.IsWar = true;
        Press(_hud.Money.Hint!);
        var war = _hud.InfoWindow.Hint!;
        Assert.Equal(peace.Total.Amount, war.Total.Amount - war.Rows.Single(row => row.Name == "War").Amount, 0.11f);
        Assert.All([peace, war], hint => Assert.Equal(hint.Total.Amount, hint.Rows.Sum(row => row.Amount), 0.001f));
    }

    [Fact]
    public void The_latest_news_replace_the_last_and_fade_after_their_own_time()
    {
        var log = Get<IMessegesService>();
        Window<TimeWindow>().OnPause();
        log.CreateMassege(MessegeType.Info, Norway, 0, "has news");
        log.CreateMassege(MessegeType.Diplomatic, 10, Sweden, "is far away");
        Assert.EndsWith("has news", _hud.NewsText);
        Run(5);
        log.CreateMassege(MessegeType.Diplomatic, 10, 20, "is far away");
        Assert.EndsWith("has news", _hud.NewsText);
        log.CreateMassege(MessegeType.Diplomatic, 10, Sweden, "is a friend of");
        Assert.EndsWith("is a friend of Sweden", _hud.NewsText);
        log.CreateMassege(MessegeType.DeclareWar, 10, Norway, "declares war on");
        Assert.EndsWith("declares war on Norway", _hud.NewsText);
        Run(9.9f);
        Assert.Equal(1, _hud.NewsAlpha);
        Run(0.6f);
        Assert.InRange(_hud.NewsAlpha, 0.3f, 0.7f);
        Run(0.6f);
        Assert.Equal(0, _hud.NewsAlpha);
    }

    [Fact]
    public void In_the_lessons_no_news_appear_behind_the_adviser()
    {
        Get<ITutorialService>().IsTutorial = true;
        Get<IMessegesService>().CreateMassege(MessegeType.Battle, Norway, Sweden, "beats");
        Assert.Null(_hud.News);
    }

    [Fact]
    public void Buttons_lead_to_the_windows_that_exist_and_count_what_waits_there()
    {
        var log = _hud.WindowButtons.Single(button => button.Window.Id == WindowId.Messeges);
        var unread = log.Count;
        Get<IMessegesService>().CreateMassege(MessegeType.Info, Norway, 0, "has news");
        Get<IMessegesService>().CreateMassege(MessegeType.Diplomatic, 10, 20, "is far away");
        Assert.Equal(unread + 1, log.Count);

        var windows = Get<IUIFactory>().windowsGameHolder!;
        Assert.All(_hud.WindowButtons, button =>
        {
            Press(button.Button!);
            Assert.True(windows.GetWindow(button.Window.Id)!.active);
            windows.CloseAllWindow();
        });
    }

    private static void AssertShown(ResourceValue resource, HudFigure figure, params (float Value, string Text)[] cases)
    {
        foreach (var (value, text) in cases)
        {
            resource.Value = value;
            Assert.Equal(text, figure.Text);
        }
    }
}
