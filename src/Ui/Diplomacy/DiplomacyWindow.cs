using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Two leaders face to face: how their countries stand, and all that the player can do about it.</summary>
public sealed partial class DiplomacyWindow : WindowBase
{
    private const float HintBelowExperience = 100;

    private static readonly LocalizedText _chooseCountryString = new("diplomacy.chooseCountry");
    private static readonly LocalizedText _relationNiceString = new("diplomacy.relations");

    private readonly List<(ResourceValue Resource, Action<float> Update)> _followed = [];

    public DiplomacyWindow() : base(WindowId.Diplomacy)
    {
        PlayerSide = new CountrySideUI(this);
        OtherSide = new CountrySideUI(this);
        Acts = new RowList<DiplomacyActUI>(this);
        Undertakings = new RowList<DiplomacyActUI>(this);
        Partners = new PartnerChoice(this, record => SelectedOtherCountry(Services.Countries.GetCountry(record.countryConfig.CountryIndex)));
        ChooseCountryButton = new AnimatedButton(this, OpenCountryChoosingWindow);
        RelationHint = HintButton.Create(this, DescribeRelation, LongToastSeconds);
        HelpButton = new AnimatedButton(this, () => UIPopupController.ShowToast(Say(_diplomacyWindowString), LongToastSeconds));
        Counters =
        [
            new CounterUI(this, "resource_money", new("resource.Money")),
            new CounterUI(this, "resource_recruit", new("resource.Recruit")),
            new CounterUI(this, "resource_stability", new("resource.Stability")),
            new CounterUI(this, "resource_power", _diplomacyPointsString),
            new CounterUI(this, "resource_influence", new("resource.Prestige")),
            new CounterUI(this, "resource_gold", new("resource.Gold")),
        ];
        GiftSlider = new MoneySlider(OnGiftChanged);
        SendButton = new AnimatedButton(this, SendMoney);
        PriceSlider = new MoneySlider(_ => ShowSaleChance());
        ProvinceForSale = new ProvinceChoice(this, OnProvinceChosen, onlyOne: true);
        SellButton = new AnimatedButton(this, ProposeSellProvince);
        BackButton = new AnimatedButton(this, () => Page = DiplomacyPage.Acts);
    }

    /// <summary>What the player's country has to bargain with.</summary>
    public IReadOnlyList<CounterUI> Counters { get; }

    public CountrySideUI PlayerSide { get; }

    public CountrySideUI OtherSide { get; }

    /// <summary>The country across the table; nothing until one is chosen.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(HasCountry), nameof(IsTalking))]
    public partial ICountry? SelectedCountry { get; private set; }

    public bool HasCountry => SelectedCountry is not null;

    /// <summary>Who could sit down across the table.</summary>
    public PartnerChoice Partners { get; }

    /// <summary>From 0 to 200.</summary>
    [ObservableProperty]
    public partial float Relation { get; private set; }

    public AnimatedButton RelationHint { get; }

    public AnimatedButton HelpButton { get; }

    public AnimatedButton ChooseCountryButton { get; }

    /// <summary>What the present relation allows.</summary>
    public RowList<DiplomacyActUI> Acts { get; }

    /// <summary>What is always open.</summary>
    public RowList<DiplomacyActUI> Undertakings { get; }

    private MapGameController Player => Services.GameFactory.MapGameController!;

    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        // Before the window is seen: the counters tell changes by blinking.
        Follow();
        base.Open();
        Advisor.HintOnce("FTDiplomacy", Services.StaticData.TutorialConfigData.HintTxtUI_18, this, HintBelowExperience);
        Page = DiplomacyPage.Acts;
        SelectedOtherCountry(null);
    }

    public override void Close()
    {
        Unfollow();
        SelectedCountry = null;
        base.Close();
    }

    /// <summary>Sits down with another country, or with none.</summary>
    public void SelectedOtherCountry(ICountry? country)
    {
        SelectedCountry = country;
        Page = DiplomacyPage.Acts;
        Acts.Clear();
        if (active && country is null)
            Partners.Show(Player, Services);
        Refresh();
    }

    /// <summary>Shows what an act, or an answer, has changed.</summary>
    public void Refresh()
    {
        if (!active)
            return;
        if (SelectedCountry is { isDie: true })
        {
            SelectedOtherCountry(null);
            return;
        }
        PlayerSide.Show(Player, Services);
        Update(Undertakings, FindUndertakings());
        if (SelectedCountry is not { } country)
        {
            Partners.Refresh();
            return;
        }
        OtherSide.Show(country, Services);
        Relation = Player.diplomaticReletions.GetCountryRelationIndex(country.CountryIndex);
        Update(Acts, FindActs(country));
    }

    protected override void Cleanup() => Unfollow();

    /// <summary>Leaves the tiles alone if they stay the same: new ones would swallow a press that has just begun.</summary>
    private static void Update(RowList<DiplomacyActUI> tiles, IEnumerable<DiplomacyAct> acts)
    {
        List<DiplomacyAct> present = [.. acts];
        if (!tiles.Select(tile => (tile.Title, tile.IsSunken)).SequenceEqual(present.Select(act => (act.Title, act.IsSunken))))
            tiles.Fill(present, (tile, act) => tile.Init(act));
    }

    private void OpenCountryChoosingWindow() => Services.UIFactory.windowsGameHolder?.GetWindow<CountryListWindow>()?.Open();

    private string Say(LocalizedText text) => text[Services.GameData.gameLanguage];

    private void Follow()
    {
        Unfollow();
        var economy = Player.countryEconomy;
        Follow(economy.Money, value => Counters[0].Amount.Replace(Figures.Money(value)));
        Follow(economy.Recruit, value => Counters[1].Amount.Replace(Figures.Recruits(value, Services.ResourceCalculator.GetMostArmyUnits(PlayerIndex))));
        Follow(economy.Stability, value => Counters[2].Amount.Replace(Figures.Whole(value)));
        Follow(economy.Power, value => Counters[3].Amount.Replace(Figures.Whole(value)));
        Follow(economy.DiplomaticInfluence, value => Counters[4].Amount.Replace(Figures.Whole(MathF.Round(value))));
        Services.GameData.OnGoldChanged.Add(ShowGold);
        // The world does not wait while the leaders talk.
        Services.Messeges.NewMessegeEvent.Add(ShowNews);
        Services.Diplomacy.OnAnyPeaceSign.Add(Refresh);
        ShowGold(Services.GameData.Gold);
    }

    private void Follow(ResourceValue resource, Action<float> update)
    {
        resource.BeforeSetNewValue.Add(update);
        _followed.Add((resource, update));
        update(resource.Value);
    }

    private void Unfollow()
    {
        foreach (var (resource, update) in _followed)
            resource.BeforeSetNewValue.Remove(update);
        _followed.Clear();
        Services?.GameData.OnGoldChanged.Remove(ShowGold);
        Services?.Messeges.NewMessegeEvent.Remove(ShowNews);
        Services?.Diplomacy.OnAnyPeaceSign.Remove(Refresh);
    }

    private void ShowNews(MessegeData news)
    {
        if (IsAtTable(news.countryFromIndex) || IsAtTable(news.countryToIndex))
            Refresh();
    }

    private bool IsAtTable(int country) => country == Player.CountryIndex || country == SelectedCountry?.CountryIndex;

    private void ShowGold(float gold) => Counters[5].Amount.Replace(Figures.Whole(gold));
}

/// <summary>How much there is of a resource; pressed, it tells its name.</summary>
public sealed class CounterUI(Component window, string icon, LocalizedText name)
{
    public Sprite Icon { get; } = new(SpriteCategory.UI, icon);

    public AnimatedButton Hint { get; } = HintButton.Create(window, name, seconds: 3);

    public HudFigure Amount { get; } = new(window);
}
