using System.Globalization;
using Kestrava.Desktop.Theme;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>All that decides what a plate looks like. What changes by less than a pixel changes nothing here.</summary>
internal readonly record struct PlateLook(Sprite Flag, int Count, Standing Standing, float Unit) : ILook
{
    public const int FullBar = 40;
    public const int FullRing = 24;

    private const float LetterSize = 13;

    private static readonly Lazy<float> _digitWidth = new(() =>
    {
        using var font = new SKFont(GameFonts.TypefaceFor("0"), LetterSize);
        return font.MeasureText("0");
    });

    /// <summary>What is left of the army's strength, up to <see cref="FullBar"/>.</summary>
    public int Bar { get; init; }

    public ArmySign Sign { get; init; }

    /// <summary>The progress around the sign, up to <see cref="FullRing"/>.</summary>
    public int Ring { get; init; }

    public bool IsSelected { get; init; }

    /// <summary>The pointer rests on it.</summary>
    public bool IsHovered { get; init; }

    public bool HasGeneral { get; init; }

    /// <summary>Stands for more than one army.</summary>
    public bool IsSum { get; init; }

    /// <summary>The unit's picture, for an army that has no figure of its own above the plate.</summary>
    public Sprite? Emblem { get; init; }

    public string CountText => Count.ToString(CultureInfo.InvariantCulture);

    // Asked for with every frame, so without making a text.
    public float CountWidth => _digitWidth.Value * (Count < 10 ? 1 : Count < 100 ? 2 : CountText.Length) * Unit;

    public float Width => (36.5f + EmblemWidth + (Sign == ArmySign.None ? 0 : 17)) * Unit + CountWidth;

    /// <summary>In units of a plate.</summary>
    public float EmblemWidth => Emblem is null ? 0 : 27;

    public float Height => 25 * Unit;

    public SKFont Font => new(GameFonts.TypefaceFor("0"), LetterSize * Unit) { Subpixel = true };

    public Stamp Paint() => PlatePainter.Paint(this);

    public static PlateLook Of(ArmyPiece piece, PieceSize size) => new(piece.Flag, piece.Count, piece.Standing, size.Unit)
    {
        Bar = (int)MathF.Ceiling(Math.Clamp(piece.Strength, 0, 1) * FullBar),
        // Too small to read from afar.
        Sign = size.IsFar ? ArmySign.None : piece.Sign,
        Ring = size.IsFar ? 0 : (int)(Math.Clamp(piece.Progress, 0, 1) * FullRing),
        IsSelected = piece.IsSelected,
        HasGeneral = piece.HasGeneral && !size.IsFar,
    };
}
