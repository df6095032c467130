namespace Kestrava.Desktop.Map;

/// <summary>Two plates in one, as long as their armies fight each other.</summary>
/// <param name="Left">The army further west.</param>
/// <param name="Right">The one further east.</param>
/// <param name="Lead">How well the left army does, up to <see cref="PlateLook.FullBar"/>.</param>
internal readonly record struct BattleLook(PlateLook Left, PlateLook Right, int Lead) : ILook
{
    /// <summary>The pointer rests on it.</summary>
    public bool IsHovered { get; init; }

    public float Unit => Left.Unit;

    public float Height => Left.Height;

    public float Width => 97 * Unit + Left.CountWidth + Right.CountWidth;

    /// <summary>Where the crossed swords stand, from the middle of the plate.</summary>
    public float SwordsX => (Left.CountWidth - Right.CountWidth) / 2;

    public Stamp Paint() => PlatePainter.Paint(this);

    public static BattleLook Of(Token left, Token right, PieceSize size)
    {
        return new BattleLook(Bare(left), Bare(right), (int)MathF.Round(left.Piece.Advantage * PlateLook.FullBar));

        // The common bar tells enough, and swords stand between them.
        PlateLook Bare(Token army) => new(army.Piece.Flag, army.Piece.Count, army.Piece.Standing, size.Unit) { IsSelected = army.Piece.IsSelected };
    }
}
