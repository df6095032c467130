using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using static Kestrava.Game.Diplomacy.UltimatumDemandType;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Where the player writes an ultimatum: what he demands, and what he may expect of it.</summary>
public sealed partial class PlayerUltimatumWindow : WindowBase
{
    private static readonly LocalizedText _sentString = new("ultimatum.sent");
    private static readonly LocalizedText _failedString = new("ultimatum.notSent");
    private static readonly LocalizedText _needMoneyString = new("ultimatum.chooseMoney");
    private static readonly LocalizedText _needProvinceString = new("ultimatum.chooseProvince");
    private static readonly LocalizedText _needThirdCountryString = new("diplomacy.chooseCountry");
    private static readonly LocalizedText _needGovernmentString = new("ultimatum.chooseGovernment");

    /// <summary>The demands in the order of the list, how heavy each is for the other country, and what it may look like.</summary>
    private static readonly (UltimatumDemandType Type, DiplomacyActionType Action, float Cost01, string Scene)[] _demands =
    [
        (PayMoney, DiplomacyActionType.UltimatumMoney, 0.35f, "event_extra_money"),
        (CedeProvince, DiplomacyActionType.UltimatumProvince, 0.85f, "event_border_incident"),
        (DemobilizeHalfOfArmy, DiplomacyActionType.UltimatumDemobilizeHalfArmy, 0.75f, "event_army_hero"),
        (BecomeSatellite, DiplomacyActionType.UltimatumSatellization, 0.9f, "event_good_neighbours"),
        (BreakPactWith, DiplomacyActionType.UltimatumBreakPact, 0.45f, "event_treaty"),
        (BreakAllianceWith, DiplomacyActionType.UltimatumBreakAlliance, 0.65f, "event_incident"),
        (ChangeLeader, DiplomacyActionType.UltimatumChangeLeader, 0.7f, "event_scandal"),
        (ChangeGovType, DiplomacyActionType.UltimatumChangeGov, 0.8f, "event_respect"),
    ];

    private ICountry? _target;
    private ICountry? _thirdCountry;

    public PlayerUltimatumWindow() : base(WindowId.PlayerUltimatum)
    {
        Target = new CountrySideUI(this);
        Demands = new RowList<UltimatumDemandTypeSlotUI>(this);
        Money = new MoneySlider(_ => Refresh());
        Provinces = new ProvinceChoice(this, Refresh);
        Countries = new RowList<UltimatumCountrySlotUI>(this);
        Governments = new GovernmentPicker(this);
        SendButton = new AnimatedButton(this, SendUltimatum);
    }

    public CountrySideUI Target { get; }

    [ObservableProperty]
    public partial float Relation { get; private set; }

    public RowList<UltimatumDemandTypeSlotUI> Demands { get; }

    /// <summary>What it is about; it decides which of the choices below is shown.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(AsksForMoney), nameof(AsksForProvinces), nameof(AsksForCountry), nameof(AsksForGovernment))]
    public partial UltimatumDemandType SelectedDemand { get; private set; }

    public bool AsksForMoney => SelectedDemand == PayMoney;

    public bool AsksForProvinces => SelectedDemand == CedeProvince;

    public bool AsksForCountry => SelectedDemand is BreakAllianceWith or BreakPactWith;

    public bool AsksForGovernment => SelectedDemand == ChangeGovType;

    [ObservableProperty]
    public partial Sprite? Scene { get; private set; }

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    public MoneySlider Money { get; }

    public ProvinceChoice Provinces { get; }

    /// <summary>Allies or partners that the target is to leave.</summary>
    public RowList<UltimatumCountrySlotUI> Countries { get; }

    [ObservableProperty]
    public partial bool HasNoCountry { get; private set; }

    public GovernmentPicker Governments { get; }

    [ObservableProperty]
    public partial string Deadline { get; private set; } = "";

    /// <summary>In percent.</summary>
    [ObservableProperty]
    public partial int AcceptChance { get; private set; }

    public AnimatedButton SendButton { get; }

    [ObservableProperty]
    public partial IReadOnlyList<ResourceSlotUI> Price { get; private set; } = [];

    private MapGameController Player => Services.GameFactory.MapGameController!;

    public void Open(ICountry target)
    {
        Open();
        _target = target;
        Target.Show(target, Services);
        Relation = Player.diplomaticReletions.GetCountryRelationIndex(target.CountryIndex);
        Money.Offer(target.countryEconomy.Money.Value);
        Provinces.Offer(ProvinceChoice.NearestFirst(target.provinces, Player));
        Governments.Offer(Services.StaticData, chosen: null, Player.government.governmentType, target.government.governmentType);
        // The world does not wait while the player writes.
        Services.Time.NewMonthEvent.Remove(Refresh);
        Services.Time.NewMonthEvent.Add(Refresh);
        // Who follows us already, or leads us, is not asked to follow.
        var isBound = Player.diplomaticReletions.IsSatelliteRelationWith(target.CountryIndex);
        Demands.Fill(_demands.Where(demand => demand.Type != BecomeSatellite || !isBound), (slot, demand) => slot.Init(
            demand.Type,
            Services.StaticData.GetDiplomacyActionConfig(demand.Action)!,
            ResourceSlotUI.PriceOf(GetPermission(demand.Type)),
            () => SelectDemand(demand.Type)));
        SelectDemand(PayMoney);
    }

    public override void Close()
    {
        Services.Time.NewMonthEvent.Remove(Refresh);
        _target = null;
        base.Close();
    }

    protected override void Cleanup() => Services?.Time.NewMonthEvent.Remove(Refresh);

    private void SelectDemand(UltimatumDemandType demand)
    {
        SelectedDemand = demand;
        _thirdCountry = null;
        if (AsksForCountry)
            ListCountries();
        Refresh();
    }

    private void ListCountries()
    {
        var relations = _target!.diplomaticReletions;
        var records = SelectedDemand == BreakAllianceWith ? relations.GetAllianceCountries() : relations.GetPactCountries();
        var countries = records.Select(record => Services.Countries.GetCountry(record.countryConfig.CountryIndex))
            .OfType<ICountry>()
            .Where(country => country is { IsPlayer: false, isDie: false })
            .ToList();
        HasNoCountry = countries.Count == 0;
        Countries.Fill(countries, (slot, country) => slot.Init(country, Services.StaticData.GetImage(SpriteCategory.Flag, country.countryConfig.FlagKey), Choose));

        void Choose(UltimatumCountrySlotUI slot)
        {
            Countries.Selected = slot;
            _thirdCountry = slot.Country;
            Refresh();
        }
    }

    private void Refresh()
    {
        if (_target is null)
            return;
        var demand = Array.Find(_demands, demand => demand.Type == SelectedDemand);
        var config = Services.StaticData.GetDiplomacyActionConfig(demand.Action)!;
        var language = Services.GameData.gameLanguage;
        Scene = new Sprite(SpriteCategory.UI, demand.Scene);
        Title = config.name[language];
        Description = config.Description[language];
        Demands.Selected = Demands.FirstOrDefault(slot => slot.DemandType == SelectedDemand);
        Deadline = Services.Diplomacy.FormatDeadline(UltimatumData.LeastMonths);
        AcceptChance = (int)MathF.Round(100 * Services.Diplomacy.GetUltimatumAcceptChance(Write()));
        Price = ResourceSlotUI.PriceOf(GetPermission(SelectedDemand));
    }

    private Permission GetPermission(UltimatumDemandType demand) =>
        Services.Diplomacy.GetUltimatumPermission(demand, Player.CountryIndex, _target!.CountryIndex);

    private void SendUltimatum()
    {
        var ultimatum = Write();
        var permission = GetPermission(SelectedDemand);
        if (!ultimatum.IsComplete)
            Tell(WhatIsMissing());
        else if (!permission.IsGiven)
            Tell(permission.Reason);
        else if (!Services.Diplomacy.TrySendUltimatum(ultimatum))
            Tell(_failedString);
        else
            Finish();
    }

    private void Finish()
    {
        Tell(_sentString);
        Services.UIFactory.windowsGameHolder?.GetWindow<DiplomacyWindow>()?.Refresh();
        Close();
    }

    private void Tell(LocalizedText text) => UIPopupController.ShowSmallPopUp(PopUpMessage.Info(text[Services.GameData.gameLanguage]));

    private LocalizedText WhatIsMissing() => SelectedDemand switch
    {
        PayMoney => _needMoneyString,
        CedeProvince => _needProvinceString,
        ChangeGovType => _needGovernmentString,
        _ => _needThirdCountryString,
    };

    private UltimatumData Write()
    {
        var month = Services.Time.GetMonthCountFromStartGame();
        var ultimatum = new UltimatumData
        {
            issuerCountryIndex = Player.CountryIndex,
            targetCountryIndex = _target!.CountryIndex,
            demandType = SelectedDemand,
            createdMonth = month,
            deadlineMonth = month + UltimatumData.LeastMonths,
            pressure01 = 0.75f,
            demandCost01 = Array.Find(_demands, demand => demand.Type == SelectedDemand).Cost01,
            warChanceOnReject01 = 0.7f,
            warChanceOnExpire01 = 0.55f,
            demandedProvinceIndexes = [.. Provinces.Chosen.Select(province => province.Index)],
            demandedMoney = Money.Amount,
            thirdCountryIndex = _thirdCountry?.CountryIndex ?? -1,
            demandedGovernmentType = Governments.Chosen is { } type ? (int)type : -1,
        };
        ultimatum.acceptanceChance01 = Services.Diplomacy.EstimateUltimatumAcceptChance(ultimatum);
        return ultimatum;
    }
}

/// <summary>A kind of demand, and what it costs to make it.</summary>
public sealed class UltimatumDemandTypeSlotUI : Row
{
    public UltimatumDemandType DemandType { get; private set; }

    public string Title { get; private set; } = "";

    public Sprite? Picture { get; private set; }

    public IReadOnlyList<ResourceSlotUI> Price { get; private set; } = [];

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(UltimatumDemandType demandType, DiplomacyActionConfig config, IReadOnlyList<ResourceSlotUI> price, Action select)
    {
        DemandType = demandType;
        Title = config.name[Languages.OfPlayer];
        Picture = config.sprite;
        Price = price;
        SelectButton = new AnimatedButton(this, select);
    }
}

/// <summary>A country that the target is to leave.</summary>
public sealed class UltimatumCountrySlotUI : Row
{
    public ICountry Country { get; private set; } = null!;

    public string CountryName => Country.countryConfig.ShownName;

    public Sprite? Flag { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(ICountry country, Sprite? flag, Action<UltimatumCountrySlotUI> select)
    {
        Country = country;
        Flag = flag;
        SelectButton = new AnimatedButton(this, () => select(this));
    }
}
