/*
 * Paints a unit's panel around the origin, from values that Of takes out of a UnitSight. Paint
 * first measures the texts and adds up the width in unscaled units, then draws the plate, flag,
 * count, icons, bombs and strength bar from that one layout. Anything new in the row must be added
 * both to the measured width and to the drawing position, or the contents no longer sit in the
 * middle.
 */
using System.Globalization;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Theme;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The small panel over a unit: flag, number, strength, what ground and enemies do to it, and a plane's bombs.</summary>
internal sealed record UnitPanelLook(Sprite? Flag, int Count, int Bar, UnitEffects Effects, int? Bombs, bool IsEnemy, bool IsSelected, float Scale) : ILook
{
    /// <summary>
    /// Steps of the strength bar. Strength is kept as a whole step, so small changes within one
    /// step still give equal records.
    /// </summary>
    public const int FullBar = 30;
    private const float Height = 17;
    private const float FlagWidth = 16;
    private const float Smallest = 34;
    private const float IconWidth = 11.5f;
    private const float LetterSize = 11.5f;
    private const float BombWidth = 11;

    private static readonly SKColor _selectedPanel = new(0xFF2B2418);
    private static readonly SKColor _fair = new(0xFFE8D36B);

    /// <summary>
    /// Icons appear from left to right in this order. Covered and Exposed share a picture and
    /// differ only in colour.
    /// </summary>
    private static readonly (UnitEffects Effect, string Icon, SKColor Colour)[] _icons =
    [
        (UnitEffects.HitsTwice, "icon_star", Colours.Bright),
        (UnitEffects.Covered, "icon_defence", Colours.Good),
        (UnitEffects.Exposed, "icon_defence", Colours.Bad),
        (UnitEffects.SeesFar, "icon_range", Colours.Good),
        (UnitEffects.Surrounded, "icon_warning", Colours.Bad),
    ];

    /// <summary>
    /// Rounding up keeps a weak unit's bar visible: strength 0.01 gives step 1, and only 0 or less
    /// gives an empty bar.
    /// </summary>
    public static UnitPanelLook Of(UnitSight unit, float scale) => new(
        unit.Flag, unit.Count, (int)MathF.Ceiling(Math.Clamp(unit.Strength, 0, 1) * FullBar),
        unit.Effects, unit.Bombs, unit.IsEnemy, unit.Mark == UnitMark.Selected, scale);

    public Stamp Paint()
    {
        using var font = new SKFont(GameFonts.TypefaceFor("0"), LetterSize * Scale) { Subpixel = true };
        var (count, bombs) = (Write(Count), Bombs is { } left ? Write(left) : "");
        var icons = _icons.Where(icon => Effects.HasFlag(icon.Effect)).ToArray();
        // The font already has the scale in its size, so measured widths are divided by it to fit
        // the unscaled constants.
        var countWidth = font.MeasureText(count) / Scale;
        var flagWidth = Flag is null ? 0 : FlagWidth;
        var textWidth = countWidth + icons.Length * IconWidth + (Bombs is null ? 0 : BombWidth + font.MeasureText(bombs) / Scale + 4);
        // A count 10 wide with a flag and one icon needs 16 + 21.5 + 12 = 49.5. Shorter contents
        // still get 34.
        var width = Math.Max(Smallest, flagWidth + textWidth + 12);
        var panel = SKRect.Create(-width / 2 * Scale, -Height / 2 * Scale, width * Scale, Height * Scale);
        return Stamp.Paint(SKRect.Inflate(panel, 8 * Scale, 4 * Scale), canvas =>
        {
            // Plates on the map are half as large again.
            var brush = new PlateBrush(canvas, Height / 25 * Scale);
            var standing = IsEnemy ? Standing.Enemy : Standing.Own;
            using (var shape = brush.Shape(panel, standing, standing))
            using (var ground = Paints.Fill((IsSelected ? _selectedPanel : IsEnemy ? Colours.EnemyPanel : Colours.Panel).WithAlpha(240)))
                brush.Panels(shape, ground, IsSelected ? Colours.Bright : IsEnemy ? Colours.Bad : Colours.Accent, IsSelected);
            if (Flag is not null)
                brush.Flag(Flag, panel.Left + 3.5f * Scale, panel.Top + 2.6f * Scale);
            using var ink = Paints.Fill(Colours.Text);
            // Centres the row in the space right of the flag: with width 49.5, flag 16 and text
            // 21.5 it starts 22 from the left, leaving 6 on either side.
            var (x, baseline) = (panel.Left + (width + flagWidth - textWidth) / 2 * Scale, panel.Top + 11.8f * Scale);
            canvas.DrawText(count, x, baseline, SKTextAlign.Left, font, ink);
            // From here x is the middle of the next icon, no longer a left edge, hence the half
            // icon width. After the loop it is where the bomb goes.
            x += (countWidth + 3 + IconWidth / 2) * Scale;
            foreach (var icon in icons)
            {
                brush.Icon(new Sprite(SpriteCategory.UI, icon.Icon), new SKPoint(x, panel.Top + 7.7f * Scale), 10.5f * Scale, icon.Colour);
                x += IconWidth * Scale;
            }
            if (Bombs is not null)
                PaintBombs(canvas, bombs, new SKPoint(x, baseline), font);
            // Of 30 steps, 20 and more are good, 10 to 19 fair, and 9 or fewer bad.
            brush.Bar(panel, (float)Bar / FullBar, Bar > 0.66f * FullBar ? Colours.Good : Bar > 0.33f * FullBar ? _fair : Colours.Bad);
        });
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void PaintBombs(SKCanvas canvas, string bombs, SKPoint place, SKFont font)
    {
        // Save and Restore confine the shift, scale and turn to the bomb; the number after it is
        // drawn upright in the panel's own pixels.
        canvas.Save();
        canvas.Translate(place.X, place.Y - 4 * Scale);
        canvas.Scale(0.85f * Scale);
        canvas.RotateDegrees(90);
        ShotPainter.PaintBomb(canvas, Colours.Text);
        canvas.Restore();
        using var ink = Paints.Fill(Colours.Bright);
        canvas.DrawText(bombs, place.X + BombWidth / 2 * Scale, place.Y, SKTextAlign.Left, font, ink);
    }
}
