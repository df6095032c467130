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
    private readonly BoardView _view;
    private readonly CellGrid _grid;

    public BoardViewTests()
    {
        Open("battleWinter");
        _view = Window.Layer.Children.OfType<BoardView>().Single();
        _grid = Scenes.Find<CellGrid>()!;
    }

    [AvaloniaFact]
    public void AClickGoesToTheCellUnderThePointerAtAnyZoom()
    {
        var unit = _grid.Units.First(unit => unit.PlayerNumber == 0);

        Click(unit.Cell);
        Assert.Equal(unit, _grid.SelectedUnit);

        Window.MouseWheel(PointOf(unit.Cell), new Vector(0, 3));
        Run(1);
        RunUntil(() => _view.IsSettled);
        var goal = unit.MoveAbility.availableDestinations.MinBy(cell => cell.GetDistance(unit.Cell))!;
        Click(goal);
        Assert.Equal(goal, unit.Cell);
    }

    [AvaloniaFact]
    public void DraggingMovesTheViewAndSelectsNobody()
    {
        var unit = _grid.Units.First(unit => unit.PlayerNumber == 0);
        var middle = new Point(640, 360);
        Window.MouseWheel(middle, new Vector(0, 3));
        Run(1);
        var before = PointOf(unit.Cell);

        Window.MouseDown(before, MouseButton.Left);
        Window.MouseMove(before + new Vector(30, 0));
        Window.MouseMove(before + new Vector(60, 0));
        Window.MouseUp(before + new Vector(60, 0), MouseButton.Left);
        Run(0.1);

        Assert.Null(_grid.SelectedUnit);
        Assert.InRange(PointOf(unit.Cell).X - before.X, 25, 65);
    }

    [AvaloniaFact]
    public void AClosedBattleIsLetGo()
    {
        Assert.Equal(1, _grid.ShotFired.Count);

        _grid.Owner.Destroy();
        Run(0.1);

        Assert.Equal(0, _grid.ShotFired.Count);
        Assert.Empty(Window.Layer.Children.OfType<BoardView>());
    }

    private void Click(Cell cell)
    {
        var point = PointOf(cell);
        Window.MouseMove(point);
        Window.MouseDown(point, MouseButton.Left);
        Window.MouseUp(point, MouseButton.Left);
        Run(0.1);
    }

    private Point PointOf(Cell cell) => _view.Locate(cell.Centre)!.Value;
}
