using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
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

    private CellGrid? _grid;

    /// <summary>Begins a battle that the player leads. Without a field for it nothing happens, and this returns false.</summary>
    public bool InitTurnBaseGame(ArmyBase own, ArmyBase enemy)
    {
        Guarded.Run(() => _grid = CreateGrid(own, enemy));
        if (_grid is null)
        {
            // Half a field would hide the map.
            Scenes.Find<CellGrid>()?.Owner.Destroy();
            return false;
        }
        ShowMap(false);
        UIPopupController.HoldQuestions(true);
        ClientMusicPlayer.PlayTurnBaseThemeMusic();
        FirebaseInit.BattleStartEvent("CombatBattle");
        FirebaseInit.LogEvent(AnalyticsEvents.CombatStartEvent);

        var enemyUnits = enemy.armyBaseUnits.Count;
        ArmyBase?[] armies = [own, enemy, own.FindAirSupport(), enemy.FindAirSupport()];
        _grid.GameEnded.Add(result => screen.ShowOutcome(result.Winner == 0, null, () =>
        {
            var isGivenUp = _grid.IsGivenUp;
            OffTurnBaseGame();
            SetFightResult(armies, result.Winner == 0, isGivenUp, enemyUnits);
        }));
        screen.Lead(_grid, PartyOf(own), PartyOf(enemy));
        _grid.StartGame();
        return true;
    }

    private CellGrid CreateGrid(ArmyBase own, ArmyBase enemy)
    {
        var rules = player.Services.StaticData.BattleConfig;
        var grid = CellGrid.Create(rules, rules.GetBoard(Math.Max(own.armyBaseUnits.Count, enemy.armyBaseUnits.Count), own.Province?.Index ?? 0));
        grid.Scenery = own.BattleLand;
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

    /// <summary>The losses stand in the armies already: units without strength go.</summary>
    /// <param name="armies">The player's and the enemy's, then the air groups that helped them.</param>
    private void SetFightResult(ArmyBase?[] armies, bool isWin, bool isGivenUp, int enemyUnits)
    {
        if (!player.Services.Tutorial.IsTutorial)
            RewardWinner(armies[isWin ? 0 : 1]!, enemyUnits);
        foreach (var army in armies.OfType<ArmyBase>())
            army.CountLossesOfBoard();
        TellPlayer(armies[0]!, armies[1]!, isWin ? _winBattle : isGivenUp ? _giveUpBattle : _loseBattle);
        if (armies[2] is { armyState: ArmyState.Dead } planes)
            planes.ReportLostOnBoard(armies[1]!.Country, isGivenUp ? _giveUpBattle : null);
        if (isWin && armies[0]!.armyState == ArmyState.Fight)
            armies[0]!.GoOnAfterVictory();
        foreach (var army in armies[..2])
        {
            if (army!.armyState == ArmyState.Fight)
                army.SetBehaviourIdle();
        }
    }

    private void TellPlayer(ArmyBase own, ArmyBase enemy, LocalizedText text) => player.Services.Messeges.CreateMassege(
        MessegeType.Battle, own.CountryIndex, enemy.CountryIndex, own.armyState == ArmyState.Dead ? own.TellLoss(text) : text[Languages.OfPlayer]);

    private void RewardWinner(ArmyBase winner, int enemyUnits)
    {
        winner.Country.countryEconomy.AddDiplomaticInfluence(DiplomaticInfluenceEventType.ExpansionProvince, 1);
        if (!winner.Country.IsPlayer)
            return;
        player.Services.GameData.RegisterWinBattles();
        player.Services.GameData.RegisterWinTacticBattles();
        player.Services.GameData.AddGameSessionXP(XPType.WinBattle);
        UIPopupController.ShowBattleFinishPopUp(_win[Languages.OfPlayer], enemyUnits * ExperiencePerEnemyUnit, winner);
    }
}
