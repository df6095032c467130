using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>What the map remembers of an army from one frame to the next.</summary>
/// <param name="army">What it stands for.</param>
/// <param name="presence">How far it has faded in at first.</param>
internal sealed class Token(MovingObject army, float presence)
{
    // With each frame.
    private const float FadeStep = 0.125f;

    private ArmyPiece _piece;

    public MovingObject Army => army;

    // Too large to be copied with each question.
    public ref readonly ArmyPiece Piece => ref _piece;

    /// <summary>Where on the screen the army really is.</summary>
    public SKPoint Place { get; private set; }

    /// <summary>How far its plate has been pushed away from there.</summary>
    public SKPoint Shift { get; set; }

    public bool FacesLeft { get; private set; }

    public bool IsEnemy => Piece.Standing == Standing.Enemy;

    /// <summary>The army with which it has shared its place so far.</summary>
    public Token? Host { get; set; }

    /// <summary>How far it has faded in, from 0 to 1.</summary>
    public float Presence { get; private set; } = presence;

    public long LastFrame { get; private set; }

    /// <summary>What counts more lies above: others, allies, enemies, the player's own, the selected one.</summary>
    public int Rank => Piece.IsSelected ? 4 : Piece.Standing switch
    {
        Standing.Own => 3,
        Standing.Enemy => 2,
        Standing.Ally => 1,
        _ => 0,
    };

    /// <summary>Brings it a step nearer to being there, or gone.</summary>
    public void Fade(bool isShown) => Presence = Math.Clamp(Presence + (isShown ? FadeStep : -FadeStep), 0, 1);

    public void Follow(ArmyPiece piece, SKPoint place, long frame)
    {
        var isNew = (piece.Figure, piece.Standing) != (_piece.Figure, _piece.Standing);
        (_piece, Place, LastFrame) = (piece, place, frame);
        if (isNew)
            FigurePainter.Prepare(piece.Figure, IsEnemy);
        // Straight north or south, it keeps facing the way it did.
        var east = MathF.Sin(army.Heading * (MathF.PI / 180));
        if (MathF.Abs(east) > 0.05f)
            FacesLeft = east < 0;
    }
}
