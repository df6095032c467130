using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Tactical;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Battles on the board, with real units that stand where the picture needs them.</summary>
internal static class BattleExhibits
{
    private const int Spain = 219;

    private static readonly Sprite _france = new(SpriteCategory.Flag, "fr");
    private static readonly Sprite _spain = new(SpriteCategory.Flag, "es");

    /// <summary>Two armies have met on the map.</summary>
    public static void ShowChoice()
    {
        StartGame();
        Services.Diplomacy.DeclareWar(Spain, Norway);
        UIPopupController.CloseAllPopUp();
        var own = Drop(SampleGame.Player, ArmyUnit.Leopard2A7, ArmyUnit.Leopard2A7, ArmyUnit.Stryker, ArmyUnit.PZH2000, ArmyUnit.Infantry2025);
        var enemy = Drop(Services.Countries.GetCountryAI(Spain)!, ArmyUnit.M1Abrams, ArmyUnit.M1Abrams, ArmyUnit.M1Abrams, ArmyUnit.M1Abrams, ArmyUnit.M2Bradly, ArmyUnit.Infantry1990);
        Drop(SampleGame.Player, ArmyUnit.F16);
        own.AssignGeneral(General.Recruit(Services.StaticData, own.Country.countryConfig));
        own.Attack.EnableAttack(enemy);
        GameLoop.StepUntil(() =>
        {
            // The chances are reckoned beside the game, whose own time may run much faster than theirs.
            Thread.Sleep(5);
            return Scenes.Find<BattlePopUp>() is { Lead: not null };
        });
    }

    /// <summary>Puts an army with three units of each model on the map.</summary>
    private static ArmyBase Drop(ICountry country, params ArmyUnit[] models)
    {
        var units = models.Select(model => Services.StaticData.GetUnitConfigByType(model)!).ToList();
        var army = Services.GameFactory.DropArmy(country, units[0], SampleGame.Player.provinces[0].Centre, isNew: false);
        army.MergeArmies(units.SelectMany(model => Enumerable.Repeat(model.armyBaseUnit, 3)).Skip(1));
        return army;
    }

    /// <summary>In the midst of it: a unit is selected, others fire, something burns.</summary>
    public static void ShowFight()
    {
        var grid = Begin(BattleLand.Green, units: 11);
        var own = Place(grid, 0,
            ("Leopard2A7", 7, 3, 0.95f), ("Leopard2A7", 6, 2, 0.8f), ("M2Bradly", 4, 4, 0.7f), ("Infantry2025", 4, 5, 0.95f), ("Infantry2025", 6, 6, 0.5f),
            ("PZH2000", 2, 3, 0.9f), ("PZH2000", 2, 6, 0.6f), ("M270", 1, 4, 1), ("Stryker", 4, 2, 0.7f), ("PanzirS1", 2, 1, 0.85f),
            ("HMMWV", 5, 7, 0.28f), ("F16", 0, 4, 1));
        var enemy = Place(grid, 1,
            ("T72", 10, 1, 0.7f), ("Infantry1990", 10, 4, 0.85f), ("BMP2", 8, 6, 0.75f), ("T72", 11, 3, 0.9f), ("ZSU23Shilka", 13, 2, 0.8f),
            ("SPA2C19", 14, 4, 1), ("BM30Smerch", 13, 7, 0.62f), ("BTR80", 12, 6, 0.6f), ("Infantry1990", 9, 7, 0.9f), ("Leopard1", 13, 0, 0.95f),
            ("M1Abrams", 7, 0, 1), ("Su27", 15, 4, 1));
        grid.StartGame();
        Pass(2);
        grid.Select(own[0]);
        SampleFight.Begin([own[1], own[3], own[5], own[7], own[11]], [enemy[0], enemy[1], enemy[3], enemy[6], enemy[7]], enemy[10]);
    }

    /// <summary>The pointer will be over an enemy in range.</summary>
    public static void ShowDesert()
    {
        var grid = Begin(BattleLand.Desert, units: 11);
        var own = Place(grid, 0,
            ("M1Abrams", 7, 3, 1), ("M1Abrams", 5, 2, 0.78f), ("Stryker", 6, 5, 0.8f), ("Infantry2025", 5, 6, 0.9f), ("PZH2000", 2, 2, 0.7f),
            ("M270", 1, 5, 0.9f), ("Toyota", 4, 3, 0.62f), ("PanzirS1", 2, 4, 0.85f), ("Toyota", 3, 7, 0.8f));
        var enemy = Place(grid, 1,
            ("T72", 9, 4, 0.8f), ("T72", 10, 2, 0.5f), ("BMP2", 11, 4, 0.9f), ("Infantry1990", 9, 6, 0.9f), ("BM30Smerch", 14, 3, 0.8f),
            ("SPA2C19", 14, 5, 0.9f), ("ZSU23Shilka", 12, 1, 0.9f), ("BTR80", 12, 6, 0.7f), ("Toyota", 11, 7, 0.9f), ("BTR80", 8, 1, 1));
        grid.StartGame();
        Pass(2);
        grid.Select(own[0]);
        SampleFight.Begin([own[5], own[1], own[4]], [enemy[2], enemy[1], enemy[5]], enemy[9]);
    }

    /// <summary>A small board in winter, before the first move.</summary>
    public static void ShowWinter() => ShowStart(BattleLand.Snow);

    public static void ShowJungle() => ShowStart(BattleLand.Jungle);

    private static void ShowStart(BattleLand land)
    {
        var grid = Begin(land, units: 5);
        Place(grid, 0,
            ("T34", 2, 2, 1), ("T34", 2, 3, 1), ("Infantry1945", 1, 2, 1), ("SU85", 1, 4, 1), ("Infantry1945", 0, 5, 1));
        Place(grid, 1,
            ("M113", 10, 3, 1), ("M3Stuart", 11, 2, 1), ("Infantry1960", 10, 5, 1), ("M40", 12, 5, 1), ("M706", 11, 4, 1));
        grid.StartGame();
        Pass(1);
    }

    public static void ShowVictory()
    {
        ShowWinter();
        Make<FinishCombatWindow>().Show(isWin: true, new DirectBattleResult(IsWin: true, Stars: 2, Badges: 1, Experience: 184), () => { });
        Pass(2);
    }

    private static T Make<T>() where T : WindowBase, new() =>
        SceneObject.With<T>(setUp: window => window.Construct(Services));

    private static CellGrid Begin(BattleLand land, int units)
    {
        PopUpExhibits.Prepare();
        // The adviser has explained it already.
        Preferences.SetInt(TurnBaseGUIWindow.FirstBattleKey, 1);
        var rules = Services.StaticData.BattleConfig;
        var grid = CellGrid.Create(rules, rules.GetBoard(units, place: 0));
        grid.Scenery = land;
        grid.AddPlayer<HumanPlayer>();
        grid.AddPlayer<HumanPlayer>();
        Services.GameData.ChangeGold(100, true);
        Make<TurnBaseGUIWindow>().Show(grid, new(CountryNaming.Translate("France"), _france), new(CountryNaming.Translate("Spain"), _spain));
        return grid;
    }

    /// <summary>Puts units on the board that have already lost a part of their strength.</summary>
    private static List<Unit> Place(CellGrid grid, int player, params (string Model, int Column, int Row, float Strength)[] units)
    {
        var models = Services.StaticData.AllStaticArmyDictionary.Values;
        return [.. units.Select(place =>
        {
            var unit = SceneObject.With<Unit>(grid.Owner);
            unit.Initialize(grid, grid.GetCell(place.Column, place.Row)!, player, [models.First(model => model.imageKey == place.Model).armyBaseUnit.Clone()]);
            unit.unitUI.flagImg = player == 0 ? _france : _spain;
            grid.AddUnit(unit);
            var loss = (1 - place.Strength) * unit.HitPoints / (1 - unit.DefenceFactor);
            if (loss > 0)
                unit.DefendHandler(unit, (int)loss, isDraw: true);
            return unit;
        })];
    }
}
