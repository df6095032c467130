using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Map;
using Kestrava.Ui.Tactical;

namespace Kestrava.Ui.Lessons;

/// <summary>The rising beside the capital, and the first battle.</summary>
internal sealed partial class NorwayLessons
{
    private const int SlotsToBegin = 2;
    private const float RebelStrength = 30;

    private static readonly LocalizedText _defeat = new("tutorial.defeat");
    private static readonly LocalizedText _selectUnit = new("tutorial.selectUnit");

    private CountryAI? _rebels;
    private int _boardTurns;
    private bool _hasMoved;
    private bool _hasWon;

    private MapGameController Player => services.GameFactory.MapGameController!;

    private WorldMap Map => Player.map;

    private Province Capital => Map.Provinces[LessonPlaces.Capital];

    private WindowsHolder? Windows => services.UIFactory.windowsGameHolder;

    private ArmyBase? Tanks => Player.army.LandArmy.FirstOrDefault();

    private ArmyBase? Rebels => _rebels?.army.LandArmy.FirstOrDefault();

    private static BattlePopUp? BattleQuestion => UIPopupController.Find<BattlePopUp>(PopUpSlot.Battle);

    private static bool IsBattleAsked => BattleQuestion is { IsActiveAndEnabled: true };

    private static CellGrid? Board => Scenes.Find<CellGrid>();

    private static bool IsOnBoard => Board is not null;

    private TurnBaseGUIWindow? BoardWindow => Windows?.GetWindow<TurnBaseGUIWindow>();

    private FinishCombatWindow? OutcomeWindow => Windows?.GetWindow<FinishCombatWindow>();

    /// <summary>Those of the player's units that can still do something.</summary>
    private static IReadOnlyList<Unit>? OwnUnits => Board is { GameFinished: false, CurrentPlayer: HumanPlayer } board ? board.GetCurrentPlayerUnits().FindAll(unit => unit.CanAct) : null;

    /// <summary>An enemy whom one of the player's units can hit now.</summary>
    private static Unit? Target => OwnUnits?.Select(FindTarget).FirstOrDefault(enemy => enemy is not null);

    private bool IsBattleOver => !IsOnBoard || Board is { GameFinished: true };

    private bool HasMoved => _hasMoved || HasTurnEnded;

    private bool HasTurnEnded => IsBattleOver || Board!.TurnCount > _boardTurns;

    /// <summary>The army is on its way to the rebels, or has found them already.</summary>
    private bool IsBattleNear => IsBattleAsked || IsOnBoard || Rebels is null
        || Tanks is { armyState: ArmyState.Move or ArmyState.Fight } army && army.targetProvinceIndex == LessonPlaces.Rising;

    private void LetRebelsRise()
    {
        ClearCapital(SlotsToBegin);
        SendTanks();
        _rebels = services.Diplomacy.CreateNewCountryWithoutProvinces(Map.Countries[Player.CountryIndex], Map.Provinces[LessonPlaces.Rising]);
        if (Rebels is { } rebels)
            rebels.armyBaseUnits[0].unitNumber = RebelStrength;
    }

    /// <summary>Makes room for what is to be built. The player need not wonder where the product of his country has gone.</summary>
    private void ClearCapital(int slots)
    {
        Capital.FreeBuildingSlots(slots);
        services.ResourceCalculator.NoteGdp();
    }

    private void SendTanks() =>
        services.GameFactory.DropArmy(Player, services.StaticData.GetUnitConfigByType(ArmyUnit.Leopard1)!, Capital.Centre, isNew: false).SetBehaviourIdle();

    /// <summary>Others take their place if they have fought without him, and lost.</summary>
    private void ProvideTanks()
    {
        if (Tanks is null && !IsBattleAsked)
            SendTanks();
    }

    private Cue? LeadToRebels() => Tanks switch
    {
        _ when BattleQuestion is { IsActiveAndEnabled: true } question => new(question.AcceptButton, _says.FirstTimeTxt_7),
        // If he has sent them elsewhere, he is led to where they stop, not to where they were.
        { armyState: ArmyState.Move } tanks when tanks.targetProvinceIndex == LessonPlaces.Rising || !IsSelected(tanks) => WaitForMarch(),
        { TakesOrders: true } tanks => IsSelected(tanks) ? new(Rebels, _says.FirstTimeTxt_6) : new(tanks, _says.FirstTimeTxt_4),
        _ => null,
    };

    private Cue WaitForMarch() => ClockButton is { } clock ? new(clock, _clockStands) : new(null, _says.FirstTimeTxt_5);

    private static bool IsSelected(ArmyBase? army) => army is not null && Scenes.Find<PointerObserver>()?.SelectedArmy == army;

    private static Unit? FindTarget(Unit own) => Board!.Units.FirstOrDefault(enemy => own.IsUnitAttackable(enemy, own.Cell));

    private void FollowBoard()
    {
        var board = Board;
        _boardTurns = board?.TurnCount ?? 0;
        _hasMoved = false;
        board?.UnitMoved.Add(move => _hasMoved |= move.Unit.PlayerNumber == 0);
        board?.GameEnded.Add(result => _hasWon = result.Winner == 0);
    }

    /// <summary>To a shot if there is one, else to the units that could come nearer, else to the end of the turn.</summary>
    private Cue? LeadBattle()
    {
        if (Board is not { GameFinished: false, IsActing: false } board)
            return null;
        if (board.CurrentPlayer is not HumanPlayer)
            return new(null, _says.FirstTimeTxt_11);
        if (!board.CanAnybodyAct)
            return new(BoardWindow?.NextTurnButton, _says.FirstTimeTxt_10);
        var gunners = OwnUnits!.Where(unit => FindTarget(unit) is not null).ToList();
        return board.SelectedUnit switch
        {
            { CanAct: true } unit when FindTarget(unit) is { } enemy => new(enemy, _says.FirstTimeTxt_11_1),
            { CanAct: true } when gunners.Count == 0 => new(null, _says.FirstTimeTxt_9),
            _ => new(gunners.Count > 0 ? gunners : OwnUnits, _selectUnit),
        };
    }

    /// <summary>Whoever has lost the battle goes on learning all the same: the staff deals with the rest.</summary>
    private void EndRising()
    {
        if (_rebels is not { isDie: false } rebels)
            return;
        rebels.army.DemobilizeAll();
        services.Countries.DeleteCountryAI(rebels.CountryIndex);
    }
}
