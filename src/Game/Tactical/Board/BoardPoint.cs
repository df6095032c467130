namespace Kestrava.Game.Tactical;

/// <summary>A point of the board, in columns from the left and rows from the top; staggered cells lie half a row lower.</summary>
public readonly record struct BoardPoint(float X, float Y)
{
    /// <summary>The point at a share of the way to another; never beyond it.</summary>
    public BoardPoint Towards(BoardPoint goal, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new BoardPoint(X + (goal.X - X) * share, Y + (goal.Y - Y) * share);
    }
}
