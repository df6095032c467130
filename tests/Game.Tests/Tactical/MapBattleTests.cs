/*
 * Plays whole passages between the map or the menu and the board. A test puts armies on the map or
 * buys units, opens a battle and, where the outcome matters, settles it with DefendHandler or a
 * draw instead of fighting it out. Then it presses the buttons of the windows and checks what came
 * back to the armies, the messages and the player's profile. Run lets scenes and windows catch up
 * between these steps. Other tests stop at the question before a battle and check its price, its
 * warning or whether it comes back.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Menu;
using Kestrava.Ui.Tactical;

namespace Kestrava.Game.Tests.Tactical;

/// <summary>From the map or the menu to the battlefield and back.</summary>
public sealed class MapBattleTests : MenuTest
{
    [Fact]
    public void The_map_waits_for_the_battle_and_finds_exactly_its_losses()
    {
        var player = StartGame();
        // Clears the armies of the start, so that the empty list and the reported losses at the
        // end speak only of those put here.
        player.army.DemobilizeAll();
        var (own, enemy) = (PutArmy(player, 3), PutArmy(ComputerCountry(Sweden), 4));
        // These planes are not handed to the battle, yet the second message at the end reports
        // them lost with the army.
        PutArmy(player, 2, ArmyUnit.F84).MergeArmies([Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.F16)!.armyBaseUnit]);
        own.SetBehaviourFight();
        enemy.SetBehaviourFight();

        player.Services.BattleBoard.InitTurnBaseGame(player, own, enemy);
        var battle = player.Services.TurnBase;
        Assert.Equal((TurnBaseState.TurnBaseGameLoop, own, 3, enemy, 4), (battle.TurnBaseState, battle.PlayerArmyBase, battle.PlayerStartUnitCount, battle.EnemyArmyBase, battle.PlayerEnemyUnitCount));
        // The day is read only after the board has opened; from then on five more seconds must not
        // move it.
        Run(1);
        var (day, grid) = (player.Services.Time.AllDayCounter, Scenes.Find<CellGrid>()!);
        Run(5);
        Assert.Equal(day, player.Services.Time.AllDayCounter);
        Assert.False(player.map.IsActiveAndEnabled);

        var hurt = grid.Units.First(unit => unit.PlayerNumber == 1);
        hurt.DefendHandler(grid.Units.First(unit => unit.PlayerNumber == 0), 20);
        // Summed up after the hit of 20 and before the end, so the same sum on the map proves that
        // the wound was neither forgotten nor counted twice.
        var left = enemy.armyBaseUnits.Sum(unit => unit.unitNumber);
        // Giving up counts as a defeat: IsWin is false and the whole army is lost, although none
        // of its units was hit.
        grid.PlayerDraw();
        Run(8);
        Assert.Equal((TurnBaseState.Finish, false), (battle.TurnBaseState, battle.IsWin));
        Press(Window<FinishCombatWindow>().ContinueButton);
        Run(1);

        var (how, where) = ($"Our troops gave up the battle against {Texts.Name("Sweden")}", $"Province: {Texts.Name("Oslo")}");
        Assert.Equal(TurnBaseState.Load, battle.TurnBaseState);
        Assert.True(player.map.IsActiveAndEnabled);
        // Inactive objects are searched too, so a board that was merely hidden would be found.
        Assert.Null(Scenes.Find<CellGrid>(includeInactive: true));
        Assert.Empty(player.army.LandArmy);
        Assert.Equal(left, enemy.armyBaseUnits.Sum(unit => unit.unitNumber));
        Assert.Equal(enemy.GetArmyUnitHpMedium(), enemy.Piece!.Value.Strength);
        Assert.Equal(ArmyState.Idle, enemy.armyState);
        // Land forces and planes are reported in separate messages, the land forces first.
        Assert.Equal(
            [$"{how} · Lost: {Texts.Name("T-34-85 × 3")} · {where}", $"{how} · Lost: {Texts.Name("F-84 Thunderjet × 2, F-16")} · {where}"],
            player.Services.Messeges.MessegeDataList.TakeLast(2).Select(messege => messege.WholeText));
    }

    [Fact]
    public void What_concerns_the_map_waits_while_a_battle_is_led_on_the_board()
    {
        var player = StartGame();
        Run(3);
        player.army.DemobilizeAll();
        var enemy = PutArmy(ComputerCountry(Sweden), 4);
        player.army.nuclearArsenal.ChangeIntercontinentalWarheads(1, true);
        // Launched before the battle and aimed at the very army that is to fight. It may arrive
        // only once the map goes on, which the last line checks.
        Assert.True(player.Strikes.LaunchNuclearMissile(player, new(NuclearMissileType.IntercontinentalMissile, player.provinces[0].Centre, enemy.Position)));
        UIPopupController.ShowLowSidePopUp(PopUpMessage.Ask("Peace", "Go there now?", () => Window<DiplomacyWindow>().Open()));
        // Asked for just before the battle; IsSaved below must still be false while the board is
        // open.
        player.AutoSave();
        // Held on to, because the test follows this one question as it is put aside and brought
        // back.
        var hint = PopUp<LowSidePopUp>();
        // The first battle has a hint of its own.
        Preferences.SetInt(TurnBaseGUIWindow.FirstBattleKey, 1);

        player.Services.BattleBoard.InitTurnBaseGame(player, PutArmy(player, 3), enemy);
        Run(0.1f);
        Assert.True(hint.IsAside);
        // The same question again and a piece of news, both from the map while the board is open.
        // Neither may show before the battle is over.
        UIPopupController.ShowLowSidePopUp(PopUpMessage.Ask("Peace", "Go there now?", () => Window<DiplomacyWindow>().Open()));
        UIPopupController.ShowSmallPopUp(PopUpMessage.Info("News of the map"));
        // Longer than the 11 seconds that are enough for the missile after the battle. Four enemy
        // units still there means that its flight stood still.
        Run(20);
        Assert.True(hint.IsAside);
        Assert.False(MessageBox.IsActiveAndEnabled);
        Assert.Equal(4, enemy.armyBaseUnits.Count);
        Assert.False(player.IsSaved);

        Press(Window<TurnBaseGUIWindow>().DrawButton);
        // The box is used twice: here it asks whether to give up the battle, and after the return
        // it shows the news that had to wait.
        Press(MessageBox.AcceptButton);
        Run(8);
        Press(Window<FinishCombatWindow>().ContinueButton);
        Run(1);
        Assert.Equal("News of the map", MessageBox.Body);
        Assert.False(hint.IsAside);
        Press(MessageBox.AcceptButton);
        Run(10);
        Assert.False(enemy.IsAlive);
    }

    [Fact]
    public void If_the_computer_is_shut_down_in_a_battle_on_the_board_the_battle_is_still_to_come()
    {
        var player = StartGame();
        GameLoop.StepUntil(() => player.IsWorldComplete);
        player.army.DemobilizeAll();
        var sweden = ComputerCountry(Sweden);
        sweden.army.DemobilizeAll();
        player.Services.Diplomacy.DeclareWar(player.CountryIndex, Sweden);
        // Clears whatever the start and the declaration of war have opened, so that the question
        // about the battle is the one that gets answered.
        UIPopupController.CloseAllPopUp();
        // The enemy is placed in the middle of the player's own province, and the attack leads to
        // the question first, not straight to the board.
        PutArmy(player, 3).Attack.EnableAttack(PutArmy(sweden, 4, place: player.provinces[0].Centre));
        Press(PopUp<BattlePopUp>().AcceptButton);
        var grid = Scenes.Find<CellGrid>()!;
        // Does harm on the board before the program ends. None of it may be found in the saved
        // game.
        grid.Units.First(unit => unit.PlayerNumber == 0).DefendHandler(grid.Units.First(unit => unit.PlayerNumber == 1), 1000);

        // Saves as when the computer shuts down, with no chance to ask the player. Exactly one
        // saved game must come of it.
        QuitQuestion.SaveUnasked();

        var saved = Assert.Single(Get<ISaveLoadService>().LoadGame());
        Restart();
        Get<IGameFactory>().MenuSceneController!.StartSavedGame(Get<ISaveLoadService>().ReadFile(saved.path, out _)!);
        // The question comes up by itself after loading, so the attack was saved as still
        // undecided.
        Assert.True(GameLoop.StepUntil(() => PopUp<BattlePopUp>().IsActiveAndEnabled, 20));
        // Fetched again, because the old controller belongs to the game before the restart.
        player = Get<IGameFactory>().MapGameController!;
        var full = Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.T34)!.armyBaseUnit.unitNumberMax;
        // Full numbers show that the file holds the army as it was before the battle, not the one
        // hit by 1000.
        Assert.Equal([full, full, full], Assert.Single(player.army.LandArmy).armyBaseUnits.Select(unit => unit.unitNumber));
        Assert.Equal(4, Assert.Single(ComputerCountry(Sweden).army.LandArmy).armyBaseUnits.Count);
    }

    [Fact]
    public void Whoever_wins_a_battle_himself_may_review_the_game()
    {
        var player = StartGame();
        Preferences.SetString("PlayMarketUrl", "https://example.org/game");
        player.Services.GameData.xP.Value = 201;
        player.Services.BattleBoard.InitTurnBaseGame(player, PutArmy(player), PutArmy(ComputerCountry(Sweden)));
        var grid = Scenes.Find<CellGrid>()!;
        // The enemy has a single unit on the board, so this one hit wins the battle.
        grid.Units.Single(unit => unit.PlayerNumber == 1).DefendHandler(grid.Units[0], 1000);
        Run(8);
        Press(Window<FinishCombatWindow>().ContinueButton);
        Assert.True(player.Services.TurnBase.IsWin);
        Run(1);
        // Whatever the return to the map has opened is closed, so that the question about a review
        // gets its turn.
        UIPopupController.CloseAllPopUp();
        Run(2);

        Assert.Equal(new LocalizedText("review.question")[0], MessageBox.Body);
        LeaveGame(player);
        // Leaving the game must let go of the army, or the next game would find one from the last.
        Assert.Null(player.Services.TurnBase.PlayerArmyBase);
    }

    [Fact]
    public void A_beaten_army_is_gone_with_those_who_found_no_place_on_the_board()
    {
        var player = StartGame();
        player.army.DemobilizeAll();
        // Eleven of one model and one of another make twelve, more than the board takes in.
        var enemy = PutArmy(ComputerCountry(Sweden), 11);
        enemy.MergeArmies([Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.BRDM2)!.armyBaseUnit]);
        player.Services.BattleBoard.InitTurnBaseGame(player, PutArmy(player), enemy);
        var grid = Scenes.Find<CellGrid>()!;
        var own = grid.Units.Single(unit => unit.PlayerNumber == 0);
        // Copied into a list first, since each hit kills a unit and may change the collection that
        // is being walked.
        foreach (var unit in grid.Units.Where(unit => unit.PlayerNumber == 1).ToList())
            unit.DefendHandler(own, 1000);
        Run(8);
        // Everybody on the board has fallen, and just one is left: the one who found no place. The
        // army must be gone from the map all the same.
        Assert.Single(enemy.armyBaseUnits, unit => !unit.IsDestroyed);
        Press(Window<FinishCombatWindow>().ContinueButton);
        Run(1);

        Assert.False(enemy.IsAlive);
    }

    [Fact]
    public void Whoever_lacks_the_gold_to_fight_harder_chooses_again()
    {
        // Nine against ten is close enough for the harder battle to be offered; the next test
        // shows sides too unequal for that.
        var (player, own, enemy) = MeetEnemy(ownUnits: 9, enemyUnits: 10);
        enemy.AssignGeneral(new General { name = "Berg", experience = 5 });
        // One short of the price, which is 5: at the end 5 pieces of gold are enough and none is
        // left.
        SetGold(4);
        own.Attack.EnableAttack(enemy);
        var question = PopUp<BattlePopUp>();
        // The general is shown by name although his experience brings no bonus; the bonus is then
        // an empty text.
        Assert.Equal((true, "Berg", ""), (question.UpDamagePrice!.IsShort, question.EnemySide!.General, question.EnemySide.GeneralBonus));

        AwaitForecast(question);
        Press(question.UpDamageButton);
        Assert.True(question.IsActiveAndEnabled);
        // A refused press must neither close the question nor begin a battle, so that the player
        // can still choose otherwise.
        Assert.Null(own.Battle);

        SetGold(5);
        AwaitForecast(question);
        Press(question.UpDamageButton);
        Assert.False(question.IsActiveAndEnabled);
        Assert.NotNull(own.Battle);
        Assert.Equal(0, player.Services.GameData.Gold);
    }

    /// <summary>
    /// One against ten and ten against one: the outcome is plain either way, and paying for more
    /// damage would be money lost.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(10, 1)]
    public void Nobody_is_offered_a_harder_battle_that_changes_nothing(int ownUnits, int enemyUnits)
    {
        var (_, own, enemy) = MeetEnemy(ownUnits, enemyUnits);
        own.Attack.EnableAttack(enemy);
        var question = PopUp<BattlePopUp>();
        // The button may be judged only when the forecast is there, as the offer depends on it.
        AwaitForecast(question);
        Assert.False(question.UpDamageButton!.IsVisible);
    }

    /// <summary>
    /// Thirteen tanks of one model all find a place because they share cells. With 10 tanks and 3
    /// guns of two other models, 2 are left out and 11 of 13 fight.
    /// </summary>
    [Theory]
    [InlineData(11, 0, 0)]
    [InlineData(10, 3, 2)]
    [InlineData(13, 0, 0)]
    public void The_question_tells_how_many_units_the_board_leaves_out(int tanks, int guns, int leftOut)
    {
        var (_, own, enemy) = MeetEnemy(tanks, 1);
        // The first gun is an M247, any further one a Hrim2.
        for (var gun = 0; gun < guns; gun++)
            own.MergeArmies([Get<IStaticDataService>().GetUnitConfigByType(gun == 0 ? ArmyUnit.M247 : ArmyUnit.Hrim2)!.armyBaseUnit]);
        own.Attack.EnableAttack(enemy);
        // Works in both directions: with somebody left out the number must appear in brackets,
        // with nobody left out there must be no "(0)".
        Assert.Equal(leftOut > 0, PopUp<BattlePopUp>().Warning.Contains($"({leftOut})"));
        Press(PopUp<BattlePopUp>().AcceptButton);
        // Counts the army units within each board unit, as several stand on one cell. Planes have
        // places of their own and do not count here.
        var onBoard = Scenes.Find<CellGrid>()!.Units.Where(unit => unit.PlayerNumber == 0 && unit.armyType == ArmyTypeId.Land).Sum(unit => unit.armyBaseUnits.Count);
        Assert.Equal(own.armyBaseUnits.Count - leftOut, onBoard);
    }

    [Fact]
    public void Without_a_battlefield_the_player_chooses_again()
    {
        var player = StartGame();
        // Taken away from the rules of the running game, so that accepting the battle finds no
        // board.
        player.Services.StaticData.BattleConfig.boards.Clear();
        player.Services.Diplomacy.DeclareWar(Sweden, player.countryConfig.CountryIndex);
        var (own, enemy) = (PutArmy(player), PutArmy(ComputerCountry(Sweden)));

        UIPopupController.CloseAllPopUp();
        own.Attack.EnableAttack(enemy);
        Press(PopUp<BattlePopUp>().AcceptButton);

        Assert.True(player.map.IsActiveAndEnabled);
        // The map stays and a question is open again, so the player is not stuck with an attack
        // that cannot take place.
        Assert.True(UIPopupController.IsAsking);
        ExpectErrors(nameof(BattleConfig.GetBoard));
    }

    [Fact]
    public void Closing_the_program_asks_once_where_something_would_be_lost()
    {
        StartToMenu();
        // False means that nothing was asked: in the menu there is nothing to lose.
        Assert.False(QuitQuestion.TryAsk());
        StartGame();
        Assert.True(QuitQuestion.TryAsk());
        // The question is already open, and a second attempt to close must not bring another.
        Assert.False(QuitQuestion.TryAsk());
    }

    [Fact]
    public void A_battle_from_the_menu_takes_a_ticket_and_pays_for_a_victory()
    {
        StartToMenu();
        var profile = Get<IGameData>();
        // Chosen so that the victory itself lifts the player to the second rank, whose reward is
        // part of the gold checked below.
        profile.xP.Value = 49;
        var gold = profile.Gold;
        Press(Window<Kestrava.Ui.Menu.GameRegimeWindow>().BattleButton);
        Run(1);
        Press(Window<DirectBattleWindow>().PlayButton);
        Run(2);
        // Whoever leaves now, or ends the program, has not fought.
        Assert.Equal((3, 0), (profile.battle.Value, profile.battlePlayed.Value));

        var selection = Scenes.Find<TurnBaseSelectionWindow>()!;
        Press(selection.Land[0].BuyButton);
        Press(selection.Land[0].BuyButton);
        Press(selection.StartButton);
        // Only the start of the battle takes the ticket, 3 down to 2, and counts it as played.
        Assert.Equal((2, 1), (profile.battle.Value, profile.battlePlayed.Value));
        var grid = Scenes.Find<CellGrid>()!;
        // The purse holds 20 stars, and both purchases have to be taken from it.
        Assert.Equal(20 - 2 * selection.Land[0].Price, selection.currentStars);
        Assert.Equal(2, grid.Units.Count(unit => unit.PlayerNumber == 0));
        foreach (var unit in grid.Units.Where(unit => unit.PlayerNumber == 1).ToList())
            unit.DefendHandler(grid.Units[0], 1000);
        Run(1);

        Assert.Equal((2, 22, 1), (profile.badge.Value, profile.battleStars.Value, profile.playerStatsService.WinTacticBattles));
        // The second rank
        Assert.Equal(gold + 12, profile.Gold);
        var finish = Scenes.Find<FinishCombatWindow>()!;
        Assert.Equal(3, finish.Result!.Stars);
        Press(finish.ContinueButton);
        Run(3);
        Assert.True(Window<DirectBattleWindow>().active);
    }

    [Fact]
    public void Tickets_come_back_after_a_day_and_not_before()
    {
        StartToMenu();
        var profile = Get<IGameData>();
        var countdown = new CountdownTimerDB(profile);
        profile.ChangeBattle(3, false);
        countdown.StartCountdownTimer();
        // A little real time passes between the start and the look, hence a range just under 24
        // hours.
        Assert.InRange(countdown.Look()!.Value.TotalHours, 23.9, 24);

        // A clock that was set back by a week
        Preferences.SetRecord("TimerStringDB", new CountDownSave { saveCountDownTime = 86400, savedTime = Clock.Now.AddDays(7).ToString("o") });
        // The saved time lies 7 days ahead. Counted plainly, 8 days would remain; the wait must
        // never exceed the full 24 hours.
        Assert.InRange(countdown.Look()!.Value.TotalHours, 23.9, 24);

        // Exactly the 86400 seconds of the countdown have passed, so the limit itself already
        // counts as over. Look then returns null and has the tickets back at 3.
        Preferences.SetRecord("TimerStringDB", new CountDownSave { saveCountDownTime = 86400, savedTime = Clock.Now.AddDays(-1).ToString("o") });
        Assert.Null(countdown.Look());
        Assert.Equal(3, profile.battle.Value);

        profile.ChangeBattle(2, false);
        // The old countdown has run out and no new one was started, so Look fills up the tickets
        // at once instead of leaving the player waiting.
        Assert.Null(countdown.Look());
        Assert.Equal(3, profile.battle.Value);
    }

    /// <summary>
    /// War has to be declared before the armies meet. The windows it opens are closed here, so that
    /// the next pop-up a test sees is the question about the battle.
    /// </summary>
    private static (MapGameController Player, ArmyBase Own, ArmyBase Enemy) MeetEnemy(int ownUnits, int enemyUnits)
    {
        var player = StartGame();
        player.Services.Diplomacy.DeclareWar(Sweden, player.CountryIndex);
        UIPopupController.CloseAllPopUp();
        return (player, PutArmy(player, ownUnits), PutArmy(ComputerCountry(Sweden), enemyUnits));
    }

    /// <summary>It is worked out beside the game, in real time.</summary>
    private static void AwaitForecast(BattlePopUp question) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            // The loop has to go on during the wait, so that the question can take up the forecast
            // once it is ready.
            GameLoop.Step();
            return question.Lead is not null;
        },
        TimeSpan.FromMinutes(1)));
}
