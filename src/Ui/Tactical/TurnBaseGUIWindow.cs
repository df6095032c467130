using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tactical;

/// <summary>The controls around the battlefield: whose turn it is, what the pointer shows, and the way to the next turn.</summary>
public sealed partial class TurnBaseGUIWindow : WindowBase
{
    public const string FirstBattleKey = "FTTurnBase";

    private static readonly LocalizedText _playerString = new("battle.player");
    private static readonly LocalizedText _winsString = new("battle.wins");
    private static readonly LocalizedText _countryWinsString = new("battle.countryWins");
    private static readonly LocalizedText _giveUpString = new("battle.giveUp");
    private static readonly LocalizedText _giveUpQuestion = new("battle.giveUpQuestion");

    private CellGrid? _grid;
    private IReadOnlyList<BattleParty> _parties = [];

    public TurnBaseGUIWindow() : base(WindowId.TurnBaseGUI)
    {
        NextTurnButton = new AnimatedButton(this, () => _grid?.NextTurn());
        DrawButton = new AnimatedButton(this, AskToGiveUp);
        UpDamageButton = new AnimatedButton(this, UpUnitDamage);
    }

    public AnimatedButton NextTurnButton { get; }

    public AnimatedButton DrawButton { get; }

    public AnimatedButton UpDamageButton { get; }

    /// <summary>In red as long as the player has only a part of it.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? UpDamagePrice { get; private set; }

    [ObservableProperty]
    public partial string InfoText { get; private set; } = "";

    /// <summary>The flag of the side on turn, at the end of the winner; nothing in a battle without countries.</summary>
    [ObservableProperty]
    public partial Sprite? Flag { get; private set; }

    /// <summary>The player may act and end his turn.</summary>
    [ObservableProperty]
    public partial bool IsPlayersTurn { get; private set; }

    /// <summary>The player can only watch.</summary>
    [ObservableProperty]
    public partial bool IsEnemysTurn { get; private set; }

    /// <summary>Nobody can do anything more, so the next turn is all that is left.</summary>
    [ObservableProperty]
    public partial bool IsTurnDone { get; private set; }

    [ObservableProperty]
    public partial BattleCard? Card { get; private set; }

    /// <param name="parties">The player's country and its enemy; nobody in a battle without countries.</param>
    public void Show(CellGrid grid, params IReadOnlyList<BattleParty> parties)
    {
        (_grid, _parties) = (grid, parties);
        grid.CellHighlighted.Add(_ => ShowCard(grid));
        grid.CellDehighlighted.Add(_ => ShowCard(grid));
        grid.UnitHighlighted.Add(_ => ShowCard(grid));
        grid.UnitDehighlighted.Add(_ => ShowCard(grid));
        // Its strength has changed, or nothing is left of it.
        grid.UnitAttacked.Add(_ => ShowCard(grid));
        grid.UnitDestroyed.Add(_ => ShowCard(grid));
        grid.GameEnded.Add(_ => DismissHint());
        Open();
        // Whoever learns it in the lessons needs no hint later.
        if (Services.Tutorial.IsTutorial)
            Preferences.SetInt(FirstBattleKey, 1);
        else
            Advisor.HintOnce(FirstBattleKey, Services.StaticData.TutorialConfigData.HintTxtUI_21, this);
    }

    protected override void OnFrame()
    {
        if (_grid is not { IsAlive: true, CurrentPlayer: { } player } grid)
            return;
        var shown = grid.Result?.Winner ?? player.PlayerNumber;
        var party = _parties.ElementAtOrDefault(shown);
        InfoText = grid.Result is null
            ? party?.Name ?? string.Format(_playerString[Languages.OfPlayer], shown + 1)
            : party is null ? string.Format(_winsString[Languages.OfPlayer], shown + 1) : string.Format(_countryWinsString[Languages.OfPlayer], party.Name);
        Flag = party?.Flag;
        IsPlayersTurn = player is HumanPlayer && !grid.GameFinished;
        IsEnemysTurn = player is not HumanPlayer && !grid.GameFinished;
        IsTurnDone = IsPlayersTurn && !grid.IsActing && !grid.CanAnybodyAct;
        DrawButton.IsVisible = !Services.Tutorial.IsTutorial;
        OfferDoubleDamage(grid.SelectedUnit?.CanUpDamage(Services.GameData) ?? default);
    }

    /// <summary>Whoever has any gold learns of it, and what it costs.</summary>
    private void OfferDoubleDamage(Permission permission)
    {
        var isShort = permission.Missing == ResourceType.Gold;
        UpDamageButton.IsVisible = !Services.Tutorial.IsTutorial && (permission.IsGiven || isShort && Services.GameData.Gold >= 1);
        UpDamagePrice = ResourceSlotUI.Of(CurrencyType.Gold, Unit.GoldForDoubleAttack) with { IsShort = isShort };
    }

    /// <summary>How to fight need not be explained after the battle.</summary>
    private void DismissHint()
    {
        foreach (var hint in UIPopupController.SideBoxes.Where(box => box.Topic == this).ToList())
            hint.Hide();
    }

    private void ShowCard(CellGrid grid) => Card = grid switch
    {
        // In the lessons the adviser stands there.
        _ when Services.Tutorial.IsTutorial => null,
        { UnitUnderPointer: { IsDead: false } unit } => Describe(unit),
        { CellUnderPointer: { } cell } => BattleCard.Of(cell),
        _ => null,
    };

    private BattleCard Describe(Unit unit)
    {
        var model = Services.StaticData.GetUnitConfigByType(unit.armyUnit);
        return BattleCard.Of(unit, model is null ? null : Services.StaticData.GetImage(SpriteCategory.Unit, model.imageKey));
    }

    private void AskToGiveUp()
    {
        if (!IsPlayersTurn)
            return;
        UIPopupController.AskFirst(PopUpMessage.Ask(_giveUpString[Languages.OfPlayer], _giveUpQuestion[Languages.OfPlayer], () => _grid?.PlayerDraw()) with
        {
            IsHarmful = true,
            IsStillMeant = () => _grid is { IsAlive: true, GameFinished: false },
        });
    }

    /// <summary>For gold, the selected unit hits twice as hard, once.</summary>
    private void UpUnitDamage()
    {
        var permission = _grid?.SelectedUnit?.UpUnitDamage(Services.GameData) ?? default;
        if (permission.Missing is not null)
            UIPopupController.ShowToast(permission.ReasonIn(Languages.OfPlayer), 3);
        if (!permission.IsGiven)
            return;
        ClientMusicPlayer.PlayUpgradeSound();
        FirebaseInit.LogEvent(AnalyticsEvents.BuyDamageUpEvent);
    }
}
