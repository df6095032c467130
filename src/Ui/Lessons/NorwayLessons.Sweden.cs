using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Lessons;

/// <summary>The first war and the first peace.</summary>
internal sealed partial class NorwayLessons
{
    private const int SwedishMoney = 100;
    private const float PowerForWar = 20;
    private const int CarrierCount = 3;

    private static readonly LocalizedText _leaveToStaff = new("tutorial.leaveToStaff");
    private static readonly LocalizedText _occupying = new("tutorial.occupying");

    private ArmyBase? _carriers;

    /// <summary>Other troops take their place if they are lost.</summary>
    private ArmyBase? Carriers => _carriers is { IsAlive: true } ? _carriers : Tanks;

    private DiplomacyWindow? Talks => Windows?.GetWindow<DiplomacyWindow>();

    private bool IsAtTheTable => Talks is { active: true };

    private bool IsFacingSweden => IsAtTheTable && Talks!.SelectedCountry?.CountryIndex == LessonPlaces.Enemy;

    private bool IsAtWar => Player.diplomaticReletions.IsWarWith(LessonPlaces.Enemy);

    private IEnumerable<int> Taken => Map.Countries[LessonPlaces.Enemy].provinces
        .Where(province => province.IsOccupiedBy(Player.CountryIndex))
        .Select(province => province.Index);

    /// <summary>And nobody fights for it any more.</summary>
    private bool IsLandTaken => Taken.Any() && Carriers is not { armyState: ArmyState.Fight };

    private bool IsOverBorder => Carriers is { } army
        && (army.Province?.countryIndex == LessonPlaces.Enemy || army.armyState == ArmyState.Move && Map.GetProvince(army.targetProvinceIndex)?.countryIndex == LessonPlaces.Enemy);

    /// <summary>It leaves a beginner no choice. Whatever else he may decide in such a box is not for the lesson to accept.</summary>
    private static SmallPopUp? PeaceQuestion => UIPopupController.Find<SmallPopUp>(PopUpSlot.Small) is { IsActiveAndEnabled: true, IsInformative: true } box ? box : null;

    private void LandFighters()
    {
        CloseWindows();
        var place = Map.Provinces[LessonPlaces.AirBase];
        if (!place.IsHasTypeBuilding(BuildingType.Airport))
            services.Buildings.BuildBuildingPlayer(place.Index, BuildingType.Airport, level: 0, buildingPrice: 0, isMission: true, isUpgrade: false, targetSlot: null);
        services.GameFactory.DropArmy(
            Player, services.StaticData.GetUnitConfigByType(ArmyUnit.F16)!, services.Buildings.GetBuildingPositionCoef(BuildingType.Airport, place.Centre), isNew: false);
    }

    private void ShowDiplomacy() => services.UIFactory.HudUI?.Show(WindowId.Diplomacy);

    private Cue LeadToSweden()
    {
        if (Windows?.GetWindow<CountryListWindow>() is { active: true } list)
            return new(list.Slots.FirstOrDefault()?.SelectButton, _says.FirstTimeTxt_23);
        if (!IsAtTheTable)
            return new(services.UIFactory.HudUI?.Find(WindowId.Diplomacy), _says.FirstTimeTxt_22);
        var tiles = Talks!.Partners;
        var sweden = Talks.SelectedCountry is null ? tiles.Enemies.Concat(tiles.Friends).Concat(tiles.Neighbours).Concat(tiles.Others).FirstOrDefault() : null;
        return new(sweden?.SelectButton ?? Talks.ChooseCountryButton, _says.FirstTimeTxt_23);
    }

    private void ProvidePowerForWar()
    {
        if (Player.countryEconomy.Power.Value < PowerForWar)
            Player.countryEconomy.Power.Value = PowerForWar;
    }

    /// <summary>An entry of the open box of choices; nothing if that asks about something else.</summary>
    private static AnimatedButton? FindChoice(DiplomacyActionType act) => UIPopupController.Find<AskChoiceImagePopUp>(PopUpSlot.AskChoice) is { IsActiveAndEnabled: true } box
        ? box.Choices.FirstOrDefault(choice => choice.Act == act)?.SelectButton
        : null;

    private Cue LeadToWar()
    {
        if (FindChoice(DiplomacyActionType.War) is { } choice)
            return new(choice, _says.FirstTimeTxt_24);
        if (!IsFacingSweden)
            return LeadToSweden();
        return Talks!.IsBargaining ? new(Talks.BackButton, _thisWay) : new(Talks.Acts.FirstOrDefault(act => act.IsDanger)?.Button, _says.FirstTimeTxt_24);
    }

    private void SendCarriers()
    {
        _carriers = services.GameFactory.DropArmy(Player, services.StaticData.GetUnitConfigByType(ArmyUnit.M113)!, Map.Provinces[LessonPlaces.Border].Centre, isNew: false);
        // Sweden may have raised tanks meanwhile, and its only unit likes to stand where the lesson leads.
        _carriers.MergeArmies(Enumerable.Repeat(_carriers.armyBaseUnits[0], CarrierCount - 1));
        _carriers.SetBehaviourIdle();
        Map.FlyTo(_carriers.Position, 1.5f, 0.025f);
    }

    /// <summary>To the province, and if somebody defends it, to the button that leaves the battle to the staff. Whoever leads it himself all the same is not left alone.</summary>
    private Cue? LeadOverBorder() => Carriers switch
    {
        _ when BattleQuestion is { IsActiveAndEnabled: true } question => new(question.DeclineButton, _leaveToStaff),
        _ when IsOnBoard => LeadBattle(),
        { armyState: ArmyState.Move } when IsOverBorder => WaitForMarch(),
        { armyState: not ArmyState.Escape } when IsOverBorder => ClockButton is { } clock ? new(clock, _clockStands) : new(null, _occupying),
        { TakesOrders: true } army when IsSelected(army) => new(Map.Provinces[LessonPlaces.Target].Centre, _says.FirstTimeTxt_26),
        { TakesOrders: true } army => new(army, army == _carriers ? _says.FirstTimeTxt_25_1 : _says.FirstTimeTxt_4),
        _ => null,
    };

    private void HoldFire()
    {
        CloseWindows();
        StopClock();
    }

    private void OfferPeace()
    {
        if (UIPopupController.IsAsking || !IsAtWar)
            return;
        var province = Map.Provinces[Taken.FirstOrDefault(LessonPlaces.Target)];
        services.Diplomacy.OfferPeaceOfLesson(LessonPlaces.Enemy, new PeaceProposition([], 0, [province], SwedishMoney));
    }

    private void CloseWindows()
    {
        UIPopupController.CloseAllPopUp();
        Scenes.Find<IPointerObserver>()?.CloseAllActionWindows();
    }
}
