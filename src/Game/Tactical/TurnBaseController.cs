/*
 * Runs one battle as seen from the map. InitTurnBaseGame takes a snapshot, builds the grid, hides
 * the map, fills the battle service and starts the game. The rest hangs on the grid's GameEnded:
 * the outcome is shown, and once the screen calls back, reserves are written off, the board is
 * removed and the result is settled. _grid is set only from the building of the board to its
 * removal, while the battle service carries the counts and the outcome on into the settlement.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>Takes the player from the map to the battlefield and back. Meanwhile the world stands still.</summary>
public sealed class TurnBaseController(MapGameController player, IBattleScreen screen)
{
    private const int ExperiencePerEnemyUnit = 100;

    private static readonly LocalizedText _win = new("battle.win");
    private static readonly LocalizedText _winBattle = new("battle.won");
    private static readonly LocalizedText _loseBattle = new("battle.lost");
    private static readonly LocalizedText _giveUpBattle = new("battle.givenUp");

    private readonly ITurnBaseService _battle = player.Services.TurnBase;

    private CellGrid? _grid;

    /// <summary>Begins a battle that the player leads. Without a field for it nothing happens, and this returns false.</summary>
    public bool InitTurnBaseGame(ArmyBase own, ArmyBase enemy)
    {
        // The board changes the armies from its first shot on.
        Guarded.Run(() => player.BeforeBattle = GameSnapshot.Take(player));
        // _grid is assigned only if CreateGrid returns, so an exception on the way leaves it null,
        // which the check below takes as no field.
        Guarded.Run(() => _grid = CreateGrid(own, enemy));
        if (_grid is null)
        {
            // Half a field would hide the map.
            Scenes.Find<CellGrid>()?.Owner.Destroy();
            player.BeforeBattle = null;
            return false;
        }
        ShowMap(false);
        UIPopupController.HoldQuestions(true);
        ClientMusicPlayer.PlayTurnBaseThemeMusic();
        FirebaseInit.BattleStartEvent("CombatBattle");
        FirebaseInit.LogEvent(AnalyticsEvents.CombatStartEvent);

        _battle.IsCombatState = true;
        (_battle.PlayerArmyBase, _battle.PlayerStartUnitCount) = (own, own.armyBaseUnits.Count);
        (_battle.EnemyArmyBase, _battle.PlayerEnemyUnitCount) = (enemy, enemy.armyBaseUnits.Count);
        // Looked up before the first shot and kept for the handler, so that Settle counts the
        // losses of these same groups.
        var (ownPlanes, enemyPlanes) = (own.FindAirSupport(), enemy.FindAirSupport());
        _grid.GameEnded.Add(result =>
        {
            (_battle.TurnBaseState, _battle.IsWin) = (TurnBaseState.Finish, result.Winner == 0);
            screen.ShowOutcome(_battle.IsWin, null, () =>
            {
                // Read now, as LoseReserves reads the units, because OffTurnBaseGame sets _grid to
                // null.
                var isGivenUp = _grid.IsGivenUp;
                LoseReserves(_battle.IsWin ? enemy : own, result.Winner);
                OffTurnBaseGame();
                Settle(own, enemy, ownPlanes, enemyPlanes, isGivenUp);
            });
        });
        screen.Lead(_grid, PartyOf(own), PartyOf(enemy));
        _battle.TurnBaseState = TurnBaseState.TurnBaseGameLoop;
        // Started last: the handler and the screen must be in place before the game can end.
        _grid.StartGame();
        return true;
    }

    /// <summary>Whoever found no place on the board falls with an army that was wiped out there, or it would stand on the map again.</summary>
    private void LoseReserves(ArmyBase beaten, int winner)
    {
        // One land unit of the losing side still on the grid spares the whole army; planes do not
        // count. If 6 of 8 units found a place and all 6 fell, the loop below sets all 8 to 0.
        if (_grid!.Units.Any(unit => unit.PlayerNumber != winner && unit.armyType == ArmyTypeId.Land))
            return;
        foreach (var unit in beaten.armyBaseUnits)
            unit.unitNumber = 0;
    }

    private CellGrid CreateGrid(ArmyBase own, ArmyBase enemy)
    {
        var rules = player.Services.StaticData.BattleConfig;
        // The larger army decides the board: 3 units against 7 ask for the board for 7. Without a
        // battlefield the index is 0.
        var grid = CellGrid.Create(rules, rules.GetBoard(Math.Max(own.armyBaseUnits.Count, enemy.armyBaseUnits.Count), own.Battlefield?.Index ?? 0));
        grid.Scenery = own.BattleLand;
        // The human comes first, in step with SideOf(own) below, since the handler of GameEnded
        // reads winner 0 as a victory of the player.
        grid.AddPlayer<HumanPlayer>();
        grid.AddPlayer<AIPlayer>();
        grid.customUnitGenerator.SpawnUnits(SideOf(own), SideOf(enemy));
        return grid;
    }

    private static BattleSide SideOf(ArmyBase army) => new(army.armyBaseUnits) { Planes = PlanesOf(army.FindAirSupport()), Flag = FlagOf(army) };

    /// <summary>The group fights as one plane: the first, of the model that it has most of.</summary>
    private static IReadOnlyList<ArmyBaseUnit> PlanesOf(ArmyBase? group) =>
        group is null ? [] : [.. group.armyBaseUnits.OrderByDescending(unit => unit.armyUnit == group.Dominant!.armyUnit)];

    private static BattleParty PartyOf(ArmyBase army) => new(army.Country.countryConfig.ShownName, FlagOf(army));

    private static Sprite? FlagOf(ArmyBase army) => army.Piece?.Flag;

    private void OffTurnBaseGame()
    {
        _grid!.Owner.Destroy();
        _grid = null;
        _battle.TurnBaseState = TurnBaseState.Load;
        player.BeforeBattle = null;
        ShowMap(true);
        UIPopupController.HoldQuestions(false);
        FirebaseInit.LogEvent(AnalyticsEvents.CombatFinishedEvent);
        ClientMusicPlayer.PlayThemeMusic(restart: false, player.IsWar);
    }

    private void ShowMap(bool isShown)
    {
        player.map.Owner.SetActive(isShown);
        player.Services.Screen.ShowMap(isShown);
    }

    private void Settle(ArmyBase own, ArmyBase enemy, ArmyBase? ownPlanes, ArmyBase? enemyPlanes, bool isGivenUp)
    {
        // The tutorial gives no reward, but losses and result are still settled.
        if (!player.Services.Tutorial.IsTutorial)
            RewardWinner(_battle.IsWin ? own : enemy);
        ownPlanes?.CountLossesOfBoard();
        enemyPlanes?.CountLossesOfBoard();
        _battle.SetFightResult();
        // Giving up changes the text only in a defeat; a win is told as a win.
        TellPlayer(own, enemy, _battle.IsWin ? _winBattle : isGivenUp ? _giveUpBattle : _loseBattle);
        if (ownPlanes is { armyState: ArmyState.Dead })
            ownPlanes.ReportLostOnBoard(enemy.Country, isGivenUp ? _giveUpBattle : null);
    }

    private void TellPlayer(ArmyBase own, ArmyBase enemy, LocalizedText text) => player.Services.Messeges.CreateMassege(
        MessegeType.Battle, own.CountryIndex, enemy.CountryIndex, own.armyState == ArmyState.Dead ? own.TellLoss(text) : text[Languages.OfPlayer]);

    /// <summary>
    /// The influence goes to the winning country whoever leads it, while statistics, experience and
    /// the popup are for the player alone.
    /// </summary>
    private void RewardWinner(ArmyBase winner)
    {
        winner.Country.countryEconomy.AddDiplomaticInfluence(DiplomaticInfluenceEventType.ExpansionProvince, 1);
        if (!winner.Country.IsPlayer)
            return;
        player.Services.GameData.RegisterWinBattles();
        player.Services.GameData.RegisterWinTacticBattles();
        player.Services.GameData.AddGameSessionXP(XPType.WinBattle);
        // The count dates from before the battle, so fallen enemies are in it: 4 units at the
        // start give 400.
        UIPopupController.ShowBattleFinishPopUp(_win[Languages.OfPlayer], _battle.PlayerEnemyUnitCount * ExperiencePerEnemyUnit, winner);
        player.AskToReview();
    }
}
