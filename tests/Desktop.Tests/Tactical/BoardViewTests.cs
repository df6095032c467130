using Avalonia;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Tests.Tactical;

/// <summary>The battle in the hands of the player, on the board of the gallery.</summary>
public sealed class BoardViewTests : WindowTest
{
    private BoardView View => Window.Layer.Children.OfType<BoardView>().Single();

    private static CellGrid Grid => Scenes.Find<CellGrid>()!;

    [AvaloniaFact]
    public void A_click_goes_to_the_cell_under_the_pointer_at_any_zoom()
    {
        Open("battleWinter");
        var unit = Grid.Units.First(unit => unit.PlayerNumber == 0);

        Click(unit.Cell);
        Assert.Equal(unit, Grid.SelectedUnit);

        Window.MouseWheel(PointOf(unit.Cell), new Vector(0, 3));
        Run(1);
        RunUntil(() => View.IsSettled);
        var goal = unit.MoveAbility.availableDestinations.MinBy(cell => cell.GetDistance(unit.Cell))!;
        Click(goal);
        Assert.Equal(goal, unit.Cell);
    }

    [AvaloniaFact]
    public void A_unit_is_also_met_where_it_reaches_over_the_free_cell_behind_it()
    {
        Open("battleWinter");
        var (unit, behind) = Grid.Units.Where(unit => unit.PlayerNumber == 0)
            .Select(unit => (unit, unit.Cell.Neighbours.MinBy(cell => PointOf(cell).Y)!))
            .First(pair => !pair.Item2.IsTaken);
        var (cell, top) = (unit.Cell, PointOf(unit.Cell) + 0.6 * (PointOf(behind) - PointOf(unit.Cell)));

        Click(top);
        Run(0.1);
        Assert.Equal(unit, Grid.SelectedUnit);

        // The second half of a double click
        Click(top);
        Run(0.5);
        Assert.Equal((unit, cell), (Grid.SelectedUnit, unit.Cell));

        Click(behind);
        Assert.Equal(behind, unit.Cell);
    }

    [AvaloniaFact]
    public void A_panel_means_its_own_unit_and_not_the_one_on_whose_cell_it_is_painted()
    {
        Open("battle");
        var (front, back) = Grid.Units.Where(unit => unit.PlayerNumber == 0)
            .Select(unit => (unit, unit.Cell.Neighbours.MinBy(cell => PointOf(cell).Y)!.CurrentUnit))
            .First(pair => pair.CurrentUnit is not null);

        Click(PointOf(front.Cell) + 0.75 * (PointOf(back!.Cell) - PointOf(front.Cell)));
        Run(0.1);
        Assert.Equal(front, Grid.SelectedUnit);
    }

    [AvaloniaFact]
    public void Dragging_moves_the_view_and_selects_nobody()
    {
        Open("battleWinter");
        var unit = Grid.Units.First(unit => unit.PlayerNumber == 0);
        var middle = new Point(640, 360);
        Window.MouseWheel(middle, new Vector(0, 3));
        Run(1);
        var before = PointOf(unit.Cell);

        Window.MouseDown(before, MouseButton.Left);
        Window.MouseMove(before + new Vector(30, 0), RawInputModifiers.LeftMouseButton);
        Window.MouseMove(before + new Vector(60, 0), RawInputModifiers.LeftMouseButton);
        Window.MouseUp(before + new Vector(60, 0), MouseButton.Left);
        Run(0.1);

        Assert.Null(Grid.SelectedUnit);
        Assert.InRange(PointOf(unit.Cell).X - before.X, 25, 65);
    }

    [AvaloniaFact]
    public void Arrow_keys_move_the_view_though_nobody_has_clicked_into_it()
    {
        Open("battleWinter");
        var unit = Grid.Units.First(unit => unit.PlayerNumber == 0);
        Window.MouseWheel(new Point(640, 360), new Vector(0, 3));
        Run(1);
        var before = PointOf(unit.Cell);

        Window.KeyPressQwerty(PhysicalKey.ArrowLeft, RawInputModifiers.None);
        Run(0.5);
        Window.KeyReleaseQwerty(PhysicalKey.ArrowLeft, RawInputModifiers.None);
        Assert.True(PointOf(unit.Cell).X > before.X + 20);
    }

    [AvaloniaFact]
    public void The_pointer_takes_aim_at_whom_a_click_attacks()
    {
        Open("battleDesert");
        var selected = Grid.SelectedUnit!;
        var inRange = Grid.Units.First(unit => selected.IsUnitAttackable(unit, selected.Cell));
        var tooFar = Grid.Units.Last(unit => unit.PlayerNumber != 0 && !selected.IsUnitAttackable(unit, selected.Cell));

        Window.MouseMove(PointOf(inRange.Cell));
        Run(0.1);
        Assert.Equal(CrossHair.Cursor, View.Cursor);

        Window.MouseMove(PointOf(tooFar.Cell));
        Run(0.1);
        Assert.NotEqual(CrossHair.Cursor, View.Cursor);
    }

    [AvaloniaFact]
    public void A_closed_battle_is_let_go()
    {
        Open("battleWinter");
        var grid = Grid;
        Assert.Equal(1, grid.ShotFired.Count);

        grid.Owner.Destroy();
        Run(0.1);

        Assert.Equal(0, grid.ShotFired.Count);
        Assert.Empty(Window.Layer.Children.OfType<BoardView>());
    }

    private void Click(Cell cell)
    {
        Click(PointOf(cell));
        Run(0.1);
    }

    private Point PointOf(Cell cell) => View.Locate(cell.Centre)!.Value;
}
