using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tactical;

/// <summary>Battles of their own, from the menu: the player unlocks units with badges and sets out with a ticket.</summary>
public sealed partial class DirectBattleWindow : WindowBase
{
    private static readonly LocalizedText _notEnoughtBadgesString = new("directBattle.noBadges");
    private static readonly LocalizedText _breakForBattleString = new("directBattle.breakForTicket");
    private static readonly LocalizedText _alreadyOpenedUnitString = new("directBattle.opened");
    private static readonly LocalizedText _starSlotHitnString = new("directBattle.starsHint");
    private static readonly LocalizedText _badgeSlotHitnString = new("directBattle.badgesHint");
    private static readonly LocalizedText _directBattleSlotHitnString = new("directBattle.ticketsHint");
    private static readonly LocalizedText _directBattlePlayedSlotHitnString = new("directBattle.playedHint");

    private CountdownTimerDB _countdownTimerDB = null!;

    public DirectBattleWindow() : base(WindowId.DirectBattle)
    {
        PlayButton = new AnimatedButton(this, PlayBattle);
        Land = new RowList<CombatModelUI>(this);
        Air = new RowList<CombatModelUI>(this);
        StarsHint = HintButton.Create(this, _starSlotHitnString);
        BadgesHint = HintButton.Create(this, _badgeSlotHitnString);
        TicketsHint = HintButton.Create(this, _directBattleSlotHitnString);
        PlayedHint = HintButton.Create(this, _directBattlePlayedSlotHitnString);
        RewardButton = new AnimatedButton(this, ShowReward);
        CardsButton = new AnimatedButton(this, OpenCardWindow);
    }

    public BuildingInfoWindow UnitInfo { get; private set; } = null!;

    public AnimatedButton PlayButton { get; }

    public AnimatedButton StarsHint { get; }

    public AnimatedButton BadgesHint { get; }

    public AnimatedButton TicketsHint { get; }

    public AnimatedButton PlayedHint { get; }

    /// <summary>Gives a ticket for a short break.</summary>
    public AnimatedButton RewardButton { get; }

    /// <summary>Shows the honours that battles bring.</summary>
    public AnimatedButton CardsButton { get; }

    public RowList<CombatModelUI> Land { get; }

    public RowList<CombatModelUI> Air { get; }

    [ObservableProperty]
    public partial int Stars { get; private set; }

    [ObservableProperty]
    public partial int Badges { get; private set; }

    [ObservableProperty]
    public partial int Tickets { get; private set; }

    [ObservableProperty]
    public partial int BattlesPlayed { get; private set; }

    /// <summary>Until there are new tickets; empty while there are enough.</summary>
    [ObservableProperty]
    public partial string CountDown { get; private set; } = "";

    public override void Open()
    {
        base.Open();
        _countdownTimerDB = new CountdownTimerDB(Services.GameData);
        var models = Services.StaticData.AllStaticArmyDictionary.Values
            .Where(model => model.armyBaseUnit is { isRebel: false, FightsOnBoard: true } unit && unit.ArmyUnitType != ArmyUnitType.TransportPlane)
            .OrderBy(model => model.armyBaseUnit.priceMoney)
            .ToList();
        Land.Fill(models.Where(model => model.armyBaseUnit.ArmyTypeId == ArmyTypeId.Land), (slot, model) => slot.Init(model, "icon_badge", TryBuyBadgeArmy, UnitInfo));
        Air.Fill(models.Where(model => model.armyBaseUnit.ArmyTypeId == ArmyTypeId.Plane), (slot, model) => slot.Init(model, "icon_badge", TryBuyBadgeArmy, UnitInfo));
        Refresh();
    }

    public override void Close()
    {
        UnitInfo.CloseWindow();
        base.Close();
        Services.UIFactory.windowsMenuHolder?.GetWindow(WindowId.GameRegime)?.Open();
    }

    protected override void OnAwake()
    {
        UnitInfo = SceneObject.With<BuildingInfoWindow>(Owner);
        UnitInfo.CloseWindow();
    }

    protected override void OnFrame()
    {
        var wait = _countdownTimerDB.Look();
        CountDown = wait is { } left ? Figures.Time(left) : "";
        Tickets = (int)Services.GameData.battle.Value;
        // Rows come over several frames.
        Mark();
    }

    private void Refresh()
    {
        var profile = Services.GameData;
        (Stars, Badges, Tickets, BattlesPlayed) =
            ((int)profile.battleStars.Value, (int)profile.badge.Value, (int)profile.battle.Value, (int)profile.battlePlayed.Value);
        Mark();
    }

    private void Mark()
    {
        foreach (var slot in Land.Concat(Air))
        {
            slot.IsOpened = Services.GameData.IsDirectBattleArmyOpen(slot.Unit.armyUnit);
            slot.IsAffordable = slot.IsOpened || slot.Price <= Badges;
        }
    }

    private void TryBuyBadgeArmy(CombatModelUI slot)
    {
        if (slot.IsOpened)
        {
            UIPopupController.ShowToast(_alreadyOpenedUnitString[Languages.OfPlayer], 3);
            return;
        }
        if (Badges < slot.Price)
        {
            UIPopupController.ShowToast(_notEnoughtBadgesString[Languages.OfPlayer], 3);
            return;
        }
        Services.GameData.ChangeBadge(slot.Price, false);
        Services.GameData.AddDirectBattleArmyType(slot.Unit.armyUnit);
        ClientMusicPlayer.PlayBuySlotSound();
        Refresh();
    }

    private void OpenCardWindow() => Services.UIFactory.windowsMenuHolder?.GetWindow(WindowId.Card)?.Open();

    private void ShowReward()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClickShowRewardDirectBattle);
        CASAds.ShowRewarded(CurrencyType.Battle);
    }

    private void PlayBattle()
    {
        if (Tickets < 1)
        {
            UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_breakForBattleString[Languages.OfPlayer], ShowReward));
            return;
        }
        // A second press finds the menu already gone.
        PlayButton.IsVisible = false;
        FirebaseInit.LogEvent(AnalyticsEvents.StartDirectBattleEvent);
        Services.GameFactory.MenuSceneController!.DirectBattleRegimeStart();
    }
}
