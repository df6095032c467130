using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>Where the province raises its units.</summary>
public sealed partial class ProvinceWindow
{
    private static readonly LocalizedText _armyTitle = new("province.army");
    private static readonly LocalizedText _delRecruitmentTitle = new("province.cancelRecruitmentQuestion");

    private static readonly LocalizedText _missingFactory = new("province.missingFactory");

    private BuildingsInProvince? _shownFactories;
    private bool _wasReadyToRecruit;

    public RowList<ArmySlotUI> ArmySlots { get; }

    /// <summary>What has to be built before anything can be raised here; empty where something can.</summary>
    [ObservableProperty]
    public partial string MissingFactory { get; private set; } = "";

    /// <summary>A unit could be raised here now, if there is money for it.</summary>
    internal bool IsReadyToRecruit => MissingFactory.Length == 0 && Player.countryEconomy.Recruit.Value >= 1 && Player.army.GetAllArmyUnitsCount() < MostUnits;

    /// <summary>The units that can be raised here, beside the window.</summary>
    public ArmyMenu ArmyMenu { get; private set; } = null!;

    private int MostUnits => Services.ResourceCalculator.GetMostArmyUnits(Player.CountryIndex);

    /// <summary>More slots are not for sale where those at hand can take the largest army that the country may have.</summary>
    private IEnumerable<ProvinceArmySlot> UsefulArmySlots
    {
        get
        {
            var slots = _province!.provinceArmySlots;
            var isEnough = slots.Count(slot => slot.BuildingSlotState != BuildingSlotState.Selling) >= MostUnits;
            return slots.Where(slot => !isEnough || slot.BuildingSlotState != BuildingSlotState.Selling);
        }
    }

    /// <summary>Opens the menu of the branch that was shown last.</summary>
    public void OpenArmyMenuFromSlot()
    {
        CloseBuildingMenu();
        if (IsOwnProvince)
            ArmyMenu.Show(_province!);
    }

    public void OpenProvinceArmyWindow()
    {
        IsArmyTabActive = true;
        if (_province!.provinceArmySlots.Count == 0)
            _province.InitProvinceArmySlots(ProvinceType.Econimical);
        _shownFactories = _province.Buildings;
        MissingFactory = DescribeMissingFactory();
        _wasReadyToRecruit = IsReadyToRecruit;
        ArmySlots.Fill(UsefulArmySlots, (row, slot) => row.Init(slot, openSlotCost: ArmySlots.Count, this));
        ShowFigures();
    }

    /// <summary>Buys the slot if it is still for sale, for the price in gold that the player has read.</summary>
    internal void TryBuyArmySlot(ArmySlotUI row)
    {
        if (!TryPay(row.Slot, row.OpenSlotCost, ResourceType.Gold))
            return;
        row.Slot.BuySlot();
        FirebaseInit.LogEvent(AnalyticsEvents.BuyArmySlotEvent);
        OpenProvinceArmyWindow();
    }

    /// <summary>Asks whether the unit that is being raised, or waits for it, shall be given up.</summary>
    internal void ShowDelRecruitmentPopUp(ProvinceArmySlot slot)
    {
        var unit = slot.armyStaticData;
        var language = Services.GameData.gameLanguage;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_armyTitle[language], _delRecruitmentTitle[language], DelRecruitment) with { IsHarmful = true });

        void DelRecruitment()
        {
            // The unit may have marched out since the question, and the slot be raising another.
            if (!slot.IsOrdered || slot.armyStaticData != unit || slot.Province.isBot)
                return;
            slot.DelBuilding();
            if (IsActiveAndEnabled && slot.Province == _province)
                OpenArmyMenuFromSlot();
        }
    }

    private string DescribeMissingFactory()
    {
        var branches = _province!.Shape.CanHavePort ? new[] { ArmyTypeId.Land, ArmyTypeId.Plane, ArmyTypeId.Ship } : [ArmyTypeId.Land, ArmyTypeId.Plane];
        var factories = branches.SelectMany(Player.UnitOrders.GetFactories).Distinct().ToList();
        return factories.Exists(_province.Has)
            ? ""
            : string.Format(_missingFactory[Languages.OfPlayer], string.Join(" / ", factories.Select(factory => Services.Buildings.GetBuildingConfig(factory)!.buildingNameArray[Languages.OfPlayer])));
    }

    private bool AreArmySlotsUpToDate() => _shownFactories == _province!.Buildings && _wasReadyToRecruit == IsReadyToRecruit && UsefulArmySlots
        .Select(slot => (slot, slot.BuildingSlotState, slot.armyStaticData))
        .SequenceEqual(ArmySlots.Select(row => (row.Slot, row.State, row.Unit)));
}
