/*
 * Turns looks into finished stamps: one public Paint serves an army or a sum, the other the joint
 * plate of a battle. Both pass their size and a drawing callback to the private Paint, which lays
 * out the plate and lets Stamp.Paint run the callback. There a PlateBrush works from back to
 * front, beginning with the panel. StampStore reuses a stamp for equal looks, so what is drawn may
 * depend only on what the look holds; anything else would stay as it was when first painted.
 */
using Kestrava.Desktop.Ui.Framework;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints plates. They hang down from the point at which they are put, the middle of their upper edge.</summary>
internal static class PlatePainter
{
    // Room for the halo of a selected army, the tips of an enemy's plate and a general's star.
    private const float Margin = 9;

    private static readonly SKColor _allyEdge = new(0x7F, 0xB2, 0xD6);
    private static readonly SKColor _foreignBar = new(0xA3, 0xB3, 0xC2);
    private static readonly SKColor _selectedPanel = new(0x2B, 0x24, 0x18);
    private static readonly SKColor _fair = new(0xE8, 0xD3, 0x6B);
    private static readonly SKColor _star = new(0xF3, 0xC0, 0x78);
    private static readonly SKColor _battleEdge = new(0xFF, 0x8E, 0x72);

    public static Stamp Paint(PlateLook look) => Paint(look.Width, look.Height, look.Unit, (canvas, plate) =>
    {
        var unit = look.Unit;
        var brush = new PlateBrush(canvas, unit);
        var panel = look.IsSelected ? _selectedPanel : look.Standing == Standing.Enemy ? Colours.EnemyPanel : Colours.Panel;
        using var fill = Paints.Fill(panel.WithAlpha(244));
        if (look.IsSum)
        {
            // A second plate peeps out above and to the right. It is painted first so that the
            // real one covers the rest of it, and without a halo, which belongs to the front plate
            // alone.
            using var below = brush.Shape(SKRect.Create(plate.Left + 3.4f * unit, plate.Top - 3.4f * unit, plate.Width, plate.Height), look.Standing, look.Standing);
            brush.Panels(below, fill, EdgeOf(look), isSelected: false);
        }
        using var shape = brush.Shape(plate, look.Standing, look.Standing);
        brush.Panels(shape, fill, EdgeOf(look), look.IsSelected);
        brush.Flag(look.Flag, plate.Left + 3 * unit, plate.Top + 3 * unit);
        brush.Count(look, plate.Left + 30.5f * unit, plate.Top + 15.2f * unit);
        // The cast keeps this from being a division of whole numbers: 30 of 40 must give 0.75, not
        // 0.
        brush.Bar(plate, (float)look.Bar / PlateLook.FullBar, BarColour(look));
        // The emblem has the 27 units that PlateLook.Width adds for it, right behind the digits.
        // These offsets and that width must change together, or the emblem runs into the count or
        // the sign.
        if (look.Emblem is { } emblem)
            brush.Icon(emblem, new SKPoint(plate.Left + (34 + look.EmblemWidth / 2) * unit + look.CountWidth, plate.Top + 10.5f * unit), 17 * unit);
        if (look.Sign != ArmySign.None)
            PaintSign(canvas, brush, look, new SKPoint(plate.Right - 11.5f * unit, plate.Top + 10.5f * unit));
        if (look.HasGeneral)
        {
            // The disc sits on the upper left corner and reaches 7 units above the plate and 5 to
            // its left, which the margin has to hold.
            var place = new SKPoint(plate.Left + 2 * unit, plate.Top);
            using var ground = Paints.Fill(Colours.Night);
            canvas.DrawCircle(place, 7 * unit, ground);
            brush.Icon(Ui("icon_star"), place, 10 * unit, _star);
        }
    });

    public static Stamp Paint(BattleLook look) => Paint(look.Width, look.Height, look.Unit, (canvas, plate) =>
    {
        var unit = look.Unit;
        var brush = new PlateBrush(canvas, unit);
        var (left, right) = (PanelOf(look.Left), PanelOf(look.Right));
        using var shape = brush.Shape(plate, look.Left.Standing, look.Right.Standing);
        // Each side keeps its plain colour up to 47 and from 53 percent of the width; only the
        // narrow strip between them blends.
        using var blend = SKShader.CreateLinearGradient(plate.Location, new SKPoint(plate.Right, plate.Top), [left, left, right, right], [0, 0.47f, 0.53f, 1], SKShaderTileMode.Clamp);
        using var fill = new SKPaint { IsAntialias = true, Shader = blend };
        brush.Panels(shape, fill, look.IsHovered ? Colours.Text : _battleEdge, look.Left.IsSelected || look.Right.IsSelected);

        var (top, baseline) = (plate.Top + 3 * unit, plate.Top + 15.2f * unit);
        brush.Flag(look.Left.Flag, plate.Left + 3 * unit, top);
        brush.Count(look.Left, plate.Left + 30.5f * unit, baseline);
        brush.Flag(look.Right.Flag, plate.Right - 25.5f * unit, top);
        // Mirrors the left side: the digits are drawn from their left end, so their width is taken
        // off to make them end five units before the flag.
        brush.Count(look.Right, plate.Right - 30.5f * unit - look.Right.CountWidth, baseline);
        // The bar tells who is winning.
        var (ours, theirs) = SideColours(look.Left.Standing, look.Right.Standing);
        brush.Bar(plate, (float)look.Lead / PlateLook.FullBar, ours, theirs);
        PaintSwords(canvas, new SKPoint(plate.MidX + look.SwordsX, plate.Top + 8.5f * unit), 11 * unit);
    });

    private static Stamp Paint(float width, float height, float unit, Action<SKCanvas, SKRect> paint)
    {
        // Puts the middle of the upper edge at 0, 0, the point by which a stamp is placed. The
        // margin around it costs nothing later, since Stamp.Paint cuts off empty edges.
        var plate = SKRect.Create(-width / 2, 0, width, height);
        return Stamp.Paint(SKRect.Inflate(plate, Margin * unit, Margin * unit), canvas => paint(canvas, plate));
    }

    public static void PaintSwords(SKCanvas canvas, SKPoint middle, float radius)
    {
        using var disc = Paints.Fill(new SKColor(0xC9, 0x4B, 0x38));
        canvas.DrawCircle(middle, radius, disc);
        using var edge = Paints.Line(new SKColor(0xFF, 0xB0, 0x98), radius * 0.11f);
        canvas.DrawCircle(middle, radius, edge);
        // Radius and height are in pixels already, and Icon does not use the brush's unit, so 1
        // will do.
        new PlateBrush(canvas, 1).Icon(Ui("icon_battle"), middle, radius * 1.27f);
    }

    private static void PaintSign(SKCanvas canvas, PlateBrush brush, PlateLook look, SKPoint middle)
    {
        brush.Icon(Ui(IconOf(look.Sign)), middle, 11.5f * look.Unit);
        // Without progress, even the faint track of the ring is left out.
        if (look.Ring == 0)
            return;
        var radius = 8.2f * look.Unit;
        using var line = Paints.Line(Colours.Line.WithAlpha(110), 1.7f * look.Unit);
        canvas.DrawCircle(middle, radius, line);
        line.Color = Colours.Accent;
        var circle = SKRect.Create(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius);
        // Starts at the top and runs clockwise: a Ring of 6 out of 24 gives 90 degrees, ending at
        // the right.
        canvas.DrawArc(circle, -90, 360f * look.Ring / PlateLook.FullRing, useCenter: false, line);
    }

    private static Sprite Ui(string key) => new(SpriteCategory.UI, key);

    private static string IconOf(ArmySign sign) => sign switch
    {
        ArmySign.Marches => "icon_fast",
        ArmySign.Fights => "icon_battle",
        ArmySign.Occupies => "icon_flag",
        ArmySign.Flees => "icon_back",
        ArmySign.IsBuilt => "icon_building",
        ArmySign.Carries => "icon_land",
        _ => "icon_time",
    };

    private static SKColor PanelOf(PlateLook look) => look.Standing == Standing.Enemy ? Colours.EnemyPanel : Colours.Panel;

    /// <summary>
    /// The pointer goes before selection, and selection before standing, so a selected plate still
    /// answers to being hovered.
    /// </summary>
    private static SKColor EdgeOf(PlateLook look) => look.IsHovered ? Colours.Text : look.IsSelected ? Colours.Bright : look.Standing switch
    {
        Standing.Own => Colours.Accent,
        Standing.Ally => _allyEdge,
        Standing.Enemy => Colours.Bad,
        _ => Colours.Line,
    };

    /// <summary>
    /// Only the player's own armies and allies are coloured by strength, and the higher limit must
    /// be asked first. For the others the length of the bar alone tells it.
    /// </summary>
    private static SKColor BarColour(PlateLook look) => look.Standing switch
    {
        Standing.Enemy => Colours.Bad,
        Standing.Other or Standing.Neighbour or Standing.Partner => _foreignBar,
        _ => ((float)look.Bar / PlateLook.FullBar) switch
        {
            > StrengthBar.Good => Colours.Good,
            > StrengthBar.Fair => _fair,
            _ => Colours.Bad,
        },
    };

    /// <summary>Green for the player's side. Where strangers fight, the two sides only differ.</summary>
    private static (SKColor Left, SKColor Right) SideColours(Standing left, Standing right) => (left, right) switch
    {
        (Standing.Own or Standing.Ally, _) or (_, Standing.Enemy) => (Colours.Good, Colours.Bad),
        (_, Standing.Own or Standing.Ally) or (Standing.Enemy, _) => (Colours.Bad, Colours.Good),
        _ => (_foreignBar, Colours.Line),
    };
}
