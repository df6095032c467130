using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Lists the countries that the player knows, to choose one to talk to.</summary>
public sealed partial class CountryListWindow : WindowBase, ICountryList
{
    private const int AllCountries = 3;

    private static readonly LocalizedText _chooseCountryString = new("diplomacy.chooseCountry");

    private LocalizedText _title = _chooseCountryString;
    private List<CountryReletion>? _offered;
    private Action<CountryConfig>? _onSelected;

    public CountryListWindow() : base(WindowId.CountrySelect)
    {
        Slots = new RowList<CountryRelationSlotUI>(this);
        Search = new CountrySearch(Slots);
    }

    public RowList<CountryRelationSlotUI> Slots { get; }

    public CountrySearch Search { get; }

    /// <summary>0 for the neighbours, 1 for enemies, 2 for allies, 3 for all. It stays between openings.</summary>
    [ObservableProperty]
    public partial int SelectedTypeIndex { get; set; } = AllCountries;

    /// <summary>False while another window has something chosen from a list of its own.</summary>
    [ObservableProperty]
    public partial bool HasTabs { get; private set; } = true;

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsEmpty { get; private set; }

    /// <summary>Changes with every new list, so that the view goes back to its top.</summary>
    [ObservableProperty]
    public partial int ListNumber { get; private set; }

    private MapGameController Player => Services.GameFactory.MapGameController!;

    public override void Open()
    {
        base.Open();
        Title = _title[Languages.OfPlayer];
        ShowList();
    }

    /// <summary>Shows some countries under a name of their own; the player may sit down with one of them.</summary>
    public void Open(LocalizedText title, IEnumerable<ICountry> countries)
    {
        var indexes = countries.Select(country => country.CountryIndex).ToHashSet();
        (_title, HasTabs) = (title, false);
        _offered = [.. FindRecords(AllCountries).Where(record => indexes.Contains(record.countryConfig.CountryIndex))];
        Open();
    }

    /// <summary>Lets the player choose from these countries for another window, once.</summary>
    public void OpenForExternalCountrySelection(IEnumerable<CountryReletion> countryRelations, Action<CountryConfig> onSelected)
    {
        (_offered, _onSelected, HasTabs) = ([.. countryRelations], onSelected, false);
        Open();
    }

    public override void Close()
    {
        (_title, _offered, _onSelected, HasTabs) = (_chooseCountryString, null, null, true);
        base.Close();
    }

    partial void OnSelectedTypeIndexChanged(int value) => ShowList();

    private void ShowList()
    {
        if (!active)
            return;
        var records = _offered ?? [.. FindRecords(SelectedTypeIndex)];
        IsEmpty = records.Count == 0;
        Slots.FillSlowly(records, (slot, record) => slot.InitInGame(record, Services.StaticData, () => ChooseCountry(record)));
        ListNumber++;
    }

    private IEnumerable<CountryReletion> FindRecords(int type)
    {
        var relations = Player.diplomaticReletions;
        if (Services.Tutorial.OnlyPartner is { } partner)
            return relations.countryReletions.Where(record => record.countryConfig.CountryIndex == partner);
        return type switch
        {
            0 => Player.map.Countries[Player.CountryIndex].neighbours.Select(relations.GetCountryRelation).OfType<CountryReletion>(),
            1 => relations.GetWarList().Select(relations.GetCountryRelation).OfType<CountryReletion>(),
            2 => relations.GetAllianceCountries(),
            _ => relations.countryReletions.OrderBy(record => record.countryConfig.ShownName, CountryNaming.Order),
        };
    }

    private void ChooseCountry(CountryReletion record)
    {
        if (_onSelected is { } onSelected)
        {
            // Whoever asked may go on to ask for the next.
            Close();
            onSelected(record.countryConfig);
            return;
        }
        Services.UIFactory.windowsGameHolder?.GetWindow<DiplomacyWindow>()?.SelectedOtherCountry(Services.Countries.GetCountry(record.countryConfig.CountryIndex));
        Close();
    }
}

/// <summary>A country and how the player stands with it.</summary>
public sealed partial class CountryRelationSlotUI : Row, ICountryRow
{
    private CountryReletion _record = null!;

    public string CountryName { get; private set; } = "";

    public Sprite? Flag { get; private set; }

    [ObservableProperty]
    public partial float Relation { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void InitInGame(CountryReletion record, Game.Startup.IStaticDataService staticData, Action choose)
    {
        _record = record;
        CountryName = record.countryConfig.ShownName;
        Flag = staticData.GetImage(SpriteCategory.Flag, record.countryConfig.FlagKey);
        SelectButton = new AnimatedButton(this, choose);
        Refresh();
    }

    public void Refresh() => Relation = _record.relationIndex;
}
