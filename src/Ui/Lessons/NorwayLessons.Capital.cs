using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Lessons;

/// <summary>The factory in the capital, and what it makes.</summary>
internal sealed partial class NorwayLessons
{
    private const int SpecialBudget = 200;
    private const int NotesToShow = 10;
    private const float RecruitsToOrder = 3;

    private static readonly LocalizedText _clockStands = new("tutorial.clock");

    private int _armySizeBefore;

    private ProvinceWindow? ProvinceWindow => Windows?.GetWindow<ProvinceWindow>();

    private bool IsCapitalOpen => ProvinceWindow is { active: true } && Map.OpenProvince == LessonPlaces.Capital;

    private bool IsMenuOpen => IsCapitalOpen && ProvinceWindow!.IsMenuOpen;

    private bool IsMilitaryMenuOpen => IsMenuOpen && ProvinceWindow!.Categories.Any(category => category is { IsChosen: true, Focus: BuildingFocus.Military });

    private bool IsArmyTabOpen => IsCapitalOpen && ProvinceWindow!.IsArmyTabActive;

    private bool IsFactoryOrdered => Capital.IsHasTypeBuilding(BuildingType.MilitaryFactory);

    private bool IsFactoryReady => Capital.provinceBuildingSlots.Any(slot => slot is { BuildingSlotState: BuildingSlotState.Builded, CurrentBuiltConfig.buildingType: BuildingType.MilitaryFactory });

    private bool AreCarriersOrdered => Player.provinces.Any(province => province.provinceArmySlots.Any(slot => slot.IsOrdered)) || Player.army.GetAllArmyUnitsCount() > _armySizeBefore;

    /// <summary>The factory in the open menu.</summary>
    private BuildingMenuSlotUI? FactoryOffer => IsMilitaryMenuOpen && !ProvinceWindow!.IsUpgradeMenu
        ? ProvinceWindow.BuildingMenu.FirstOrDefault(entry => entry.Building.buildingType == BuildingType.MilitaryFactory)
        : null;

    /// <summary>The carriers in the open menu.</summary>
    private ArmyMenuSlotUI? CarriersOffer => IsArmyTabOpen && ProvinceWindow!.ArmyMenu is { IsOpen: true } menu
        ? menu.Units.FirstOrDefault(entry => entry.Unit.armyUnit == ArmyUnit.M113)
        : null;

    private void ProvideForFactory()
    {
        // He may have built on every slot before he was asked to.
        if (!IsFactoryOrdered && Capital.GetFreeProvinceBuildingSlot() is null)
            ClearCapital(1);
        if (FactoryOffer is { } factory)
            GrantWhatIsShort(ProvinceWindow!.CanBuild(factory));
    }

    /// <summary>From wherever the player is to the button that builds the factory.</summary>
    private Cue LeadToFactory()
    {
        if (!IsCapitalOpen)
            return new(Capital.Centre, _says.FirstTimeTxt_13);
        var window = ProvinceWindow!;
        if (window.IsArmyTabActive)
            return new(window.BuildTabButton, _thisWay);
        if (!window.IsMenuOpen || window.IsUpgradeMenu)
            return new(window.BuildingSlots.FirstOrDefault(slot => slot.State == BuildingSlotState.Free)?.Button, _says.FirstTimeTxt_14);
        return IsMilitaryMenuOpen
            ? new(FactoryOffer?.BuildButton, _says.FirstTimeTxt_16)
            : new(window.Categories.First(category => category.Focus == BuildingFocus.Military).Button, _says.FirstTimeTxt_15);
    }

    private Cue LeadToReadyFactory() => IsFactoryOrdered ? new(ClockButton, _says.FirstTimeTxt_18) : LeadToFactory();

    private void ProvideForCarriers()
    {
        ProvideForFactory();
        if (!AreCarriersOrdered)
            CountArmy();
        if (CarriersOffer is { } carriers)
            GrantWhatIsShort(Player.UnitOrders.CanCreateUnit(carriers.Province, carriers.Unit));
    }

    /// <summary>The same to the button that orders the carriers.</summary>
    private Cue LeadToCarriers()
    {
        // He may have torn it down again.
        if (!IsFactoryReady)
            return LeadToReadyFactory();
        if (!IsCapitalOpen)
            return new(Capital.Centre, _says.FirstTimeTxt_13);
        var window = ProvinceWindow!;
        if (!window.IsArmyTabActive)
            return new(window.ArmyTabButton, _says.FirstTimeTxt_19);
        var menu = window.ArmyMenu;
        if (!menu.IsOpen)
            return new(window.ArmySlots.FirstOrDefault(slot => slot.State == BuildingSlotState.Free)?.Button, _says.FirstTimeTxt_20);
        return CarriersOffer is { } carriers ? new(carriers.BuildButton, _says.FirstTimeTxt_20) : new(menu.Branches[0].Button, _thisWay);
    }

    /// <summary>Whatever is there now was not ordered in the lesson, and what is lost meanwhile does not count against it.</summary>
    private void CountArmy() => _armySizeBefore = Player.army.GetAllArmyUnitsCount();

    /// <summary>Nobody fails his lesson because he has spent his money.</summary>
    private void GrantWhatIsShort(Permission permission)
    {
        if (permission.Missing == ResourceType.Money)
        {
            Player.countryEconomy.ChangeMoney(SpecialBudget, true);
            CoinCollector.SpawnMoney(NotesToShow);
            UIPopupController.ShowToast(services.StaticData.TutorialConfigData.FirstTimeTxt_17[Languages.OfPlayer], 4);
        }
        if (Player.countryEconomy.Recruit.Value < 1)
            Player.countryEconomy.ChangeRecruit(RecruitsToOrder, true);
    }

    private void StopClock() => Windows?.GetWindow<TimeWindow>()?.Hold();

    /// <summary>Whatever takes days needs a calendar that runs: lets it go on; nothing if it does.</summary>
    private AnimatedButton? ClockButton => Windows?.GetWindow<TimeWindow>() is { IsPauseShown: true } clock ? clock.playNormalTimeScaleBtn : null;
}
