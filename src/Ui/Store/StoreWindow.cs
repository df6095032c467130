using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Store;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Store;

/// <summary>The state treasury: what the store of the menu and that of a running game have in common.</summary>
public abstract partial class StoreWindow : WindowBase
{
    private static readonly Dictionary<StoreSection, LocalizedText> _titles = new()
    {
        [StoreSection.Packs] = new("shop.packs"),
        [StoreSection.Gold] = new("resource.Gold"),
        [StoreSection.Units] = new("shop.units"),
        [StoreSection.Money] = new("resource.Money"),
        [StoreSection.Politicians] = new("shop.politicians"),
    };

    private readonly RollingFigure _gold = new();

    protected StoreWindow(WindowId id, params StoreSection[] tabs) : base(id)
    {
        Tabs = [.. tabs.Select(section => new StoreTab(section, _titles[section], new AnimatedButton(this, () => GoTo(section))))];
        Packs = new RowList<ShopSlotUI>(this);
        GoldAmounts = new RowList<ShopSlotUI>(this);
        Units = new RowList<ShopSlotUI>(this);
        Exchanges = new RowList<ShopSlotUI>(this);
        Politicians = new RowList<ShopPersonSlotUI>(this);
    }

    public IReadOnlyList<StoreTab> Tabs { get; }

    /// <summary>The part that is to come into view. It changes at each press, though it may be for the same part.</summary>
    [ObservableProperty]
    public partial StoreSection? Goal { get; private set; }

    /// <summary>What the player owns.</summary>
    [ObservableProperty]
    public partial string Gold { get; private set; } = "";

    /// <summary>Of his country; nothing in the menu.</summary>
    [ObservableProperty]
    public partial string Money { get; protected set; } = "";

    public RowList<ShopSlotUI> Packs { get; }

    /// <summary>What a pack costs, and when its units come.</summary>
    [ObservableProperty]
    public partial string PackPrice { get; private set; } = "";

    public RowList<ShopSlotUI> GoldAmounts { get; }

    /// <summary>All amounts cost the same.</summary>
    [ObservableProperty]
    public partial string GoldPrice { get; private set; } = "";

    /// <summary>For gold; nothing in the menu, as are exchanges.</summary>
    public RowList<ShopSlotUI> Units { get; }

    /// <summary>Money for gold.</summary>
    public RowList<ShopSlotUI> Exchanges { get; }

    public virtual string ExchangeRate => "";

    public RowList<ShopPersonSlotUI> Politicians { get; }

    protected static ShopPurchaseManager Shop => ShopPurchaseManager.Instance!;

    public override void Open()
    {
        base.Open();
        _gold.Set(Services.GameData.Gold);
        GoTo(StoreSection.Packs);
        Packs.Fill(Product.Packs, (slot, pack) => slot.Init(pack.Image, Figures.Whole(pack.Gold), () => Shop.Buy(pack), pack.Units?.Text));
        GoldAmounts.Fill(Product.GoldAmounts, (slot, gold) => slot.Init(gold.Image, Figures.Whole(gold.Gold), () => Shop.Buy(gold)));
        StartRoutine(ShowPricesWhenReady());
    }

    /// <summary>The player has scrolled to a part himself.</summary>
    public void MarkTab(StoreSection section)
    {
        foreach (var tab in Tabs)
            tab.IsChosen = tab.Section == section;
    }

    protected void GoTo(StoreSection section)
    {
        Goal = null;
        Goal = section;
        MarkTab(section);
    }

    protected virtual string DescribePackPrice(string price) => price;

    /// <summary>The player has more or less gold than before.</summary>
    protected virtual void ShowWhatCanBePaid()
    {
    }

    protected override void OnFrame()
    {
        if (_gold.Follow(Services.GameData.Gold))
            ShowWhatCanBePaid();
        Gold = Figures.Whole(_gold.Shown);
    }

    private IEnumerator<Wait> ShowPricesWhenReady()
    {
        yield return Wait.Until(() => Shop.isInitialized);
        PackPrice = DescribePackPrice(Shop.ProductPrice(Product.StarterPack));
        GoldPrice = Shop.ProductPrice(Product.Gold150);
        var persons = Services.StaticData.PoliticPersonsList.Where(person => Services.GameData.IsPoliticPersonInShop(person.id));
        Politicians.Fill(persons, (slot, person) => slot.Init(person));
    }
}
