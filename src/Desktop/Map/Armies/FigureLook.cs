using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Map;

/// <summary>All that decides what a figure looks like.</summary>
/// <param name="Figure">The picture of the unit.</param>
/// <param name="Height">The height of that picture in pixels.</param>
/// <param name="Ground">What the army moves over: ships leave a wake, and aircraft throw their shadow from above.</param>
internal readonly record struct FigureLook(Sprite Figure, int Height, TerrainCapability Ground) : ILook
{
    // Finer turns cannot be seen on pictures this small.
    private const int DegreesPerTurn = 5;

    public bool FacesLeft { get; init; }

    /// <summary>Wears the tones of the enemy.</summary>
    public bool IsEnemy { get; init; }

    public bool IsMoving { get; init; }

    /// <summary>The direction of an aircraft that is seen from above, in steps clockwise from north; nothing for all that stands upright.</summary>
    public int? Turn { get; init; }

    /// <summary>Stands behind another figure, in its shadow.</summary>
    public bool IsBehind { get; init; }

    public float DegreesFromEast => (Turn ?? 0) * DegreesPerTurn - 90;

    public Stamp Paint() => FigurePainter.Paint(this);

    public static FigureLook Of(Token token, float height)
    {
        var (army, turns) = (token.Army, token.Piece.IsSeenFromAbove);
        return new FigureLook(token.Piece.Figure, (int)MathF.Round(height), army.TerrainCapability)
        {
            FacesLeft = token.FacesLeft && !turns,
            IsEnemy = token.IsEnemy,
            IsMoving = army.IsMoving,
            // On the ground, all look the same way.
            Turn = turns ? army.IsMoving ? (int)MathF.Round(army.Heading / DegreesPerTurn) : 0 : null,
        };
    }
}
