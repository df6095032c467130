using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

internal enum StandKind
{
    Single,

    /// <summary>Two that fight each other, the western one first.</summary>
    Battle,

    /// <summary>Armies at the same place: the plates hang below each other, so that each can be read and hit.</summary>
    Pile,

    /// <summary>Armies of one flag too close to be told apart from afar: one plate with their sum.</summary>
    Sum,
}

/// <summary>What stands together at one place of the screen.</summary>
internal sealed class Stand(StandKind kind, PieceSize size, params List<Token> tokens)
{
    private const float Gap = 2;
    private const float PartingPixels = 85;

    // For each pixel of its height
    private const float FigureBreadth = 1.5f;

    // Units in building without a plate of their own, by the token whose plate counts them.
    private Dictionary<Token, int>? _counted;

    public StandKind Kind { get; private set; } = kind;

    public IReadOnlyList<Token> Tokens => tokens;

    public Token First => tokens[0];

    public int Rank { get; private set; } = tokens.Max(token => token.Rank);

    public float Width { get; private set; }

    public SKPoint Place => Kind == StandKind.Battle ? Middle(First.Place, tokens[1].Place) : First.Place;

    /// <summary>Where it is drawn: the middle of the upper edge of its first plate.</summary>
    public SKPoint At => Place + First.Shift;

    /// <summary>The middle of the lower edge of its last plate.</summary>
    public SKPoint Foot => new(At.X, Box.Bottom);

    /// <summary>All that it covers, with a little air.</summary>
    public SKRect Box
    {
        get
        {
            var (at, above) = (At, size.Figure * 0.9f);
            var below = Kind == StandKind.Pile ? tokens.Count * RowHeight : size.PlateHeight;
            return SKRect.Create(at.X - Width / 2 - Gap, at.Y - above - Gap, Width + 2 * Gap, above + below + 2 * Gap);
        }
    }

    /// <summary>What names leave free. From near, figures are wider than their plates.</summary>
    public SKRect Surroundings
    {
        get
        {
            var box = Box;
            return SKRect.Inflate(box, Math.Max(0, FigureBreadth * size.Figure - box.Width) / 2, 0);
        }
    }

    private float RowHeight => size.PlateHeight + Gap * size.Unit;

    public void Add(Token token, StandKind kind)
    {
        Kind = kind;
        token.Host = First;
        tokens.Add(token);
        Rank = Math.Max(Rank, token.Rank);
    }

    /// <summary>
    /// Counts a unit that is still being built on the plate of another one like it: twenty plates of one each would hide
    /// the front for weeks. False if there is none.
    /// </summary>
    public bool CountWithLike(Token token)
    {
        if (token.Piece.Sign != ArmySign.IsBuilt || tokens.Find(other => AreAlike(other.Piece, token.Piece)) is not { } like)
            return false;
        token.Host = First;
        _counted ??= [];
        _counted[like] = _counted.GetValueOrDefault(like) + token.Piece.Count;
        return true;
    }

    /// <summary>Settles what its plates look like, once all have come.</summary>
    public void Measure() => Width = Kind switch
    {
        StandKind.Battle => BattleLook().Width,
        StandKind.Sum => SumLook().Width,
        _ => tokens.Max(token => LookOf(token).Width),
    };

    /// <summary>How many units its plate stands for.</summary>
    public int CountOf(Token token) => token.Piece.Count + (_counted?.GetValueOrDefault(token) ?? 0);

    /// <summary>What the plate of a single army or of one in a pile looks like.</summary>
    public PlateLook LookOf(Token token) => PlateLook.Of(token.Piece, size) with
    {
        Count = CountOf(token),
        Emblem = token == First ? null : token.Piece.Figure,
    };

    public BattleLook BattleLook() => Map.BattleLook.Of(First, tokens[1], size);

    public PlateLook SumLook()
    {
        var (count, strength) = (0, 0f);
        foreach (var token in tokens)
        {
            count += token.Piece.Count;
            strength += token.Piece.Count * token.Piece.Strength;
        }
        return PlateLook.Of(First.Piece with { Count = count, Strength = strength / Math.Max(1, count) }, size) with { IsSum = true };
    }

    /// <summary>Where the figure of an army stands: those in battle on both ends of their plate.</summary>
    public SKPoint FigureOf(Token token) =>
        Kind == StandKind.Battle ? At + new SKPoint(size.Figure * (token == First ? -0.86f : 0.86f), 0) : At;

    /// <summary>Where the plate of an army in a pile hangs.</summary>
    public SKPoint RowOf(int index) => At + new SKPoint(0, index * RowHeight);

    /// <summary>The army whose plate or figure covers a point, or nothing. In a sum, its first.</summary>
    public Token? Hit(SKPoint pixel)
    {
        if (!Box.Contains(pixel))
            return null;
        return Kind switch
        {
            StandKind.Battle => pixel.X < At.X ? First : tokens[1],
            StandKind.Pile => tokens[Math.Clamp((int)((pixel.Y - At.Y) / RowHeight), 0, tokens.Count - 1)],
            _ => First,
        };
    }

    /// <summary>How near the view must come for the armies of a sum to stand apart.</summary>
    public float PartingZoom(float zoom)
    {
        var closest = tokens.Skip(1).Min(token => SKPoint.Distance(token.Place, First.Place));
        // In the middle view, each army has its own plate in any case.
        return Math.Max(PieceSize.FarZoom * 0.95f, zoom * closest / (PartingPixels * size.Unit));
    }

    /// <summary>Who has been hit keeps a plate with a bar of its own.</summary>
    private static bool AreAlike(in ArmyPiece a, in ArmyPiece b) =>
        (a.Sign, a.Flag, a.Figure, a.Strength) == (b.Sign, b.Flag, b.Figure, b.Strength);

    private static SKPoint Middle(SKPoint a, SKPoint b) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2);
}
