using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>A unit that can be carried to another place, outside the rules.</summary>
public class SampleUnit : Unit
{
    /// <summary>What it is called on the board.</summary>
    public virtual string Title => armyUnit.ToString();

    /// <summary>Lifts the unit off the ground; it still counts as being in its cell.</summary>
    public void Carry(BoardPoint place) => Position = place;

    public void PutDown(Cell cell)
    {
        if (cell != Cell)
            TakeCell(cell);
        Position = cell.Centre;
    }
}
