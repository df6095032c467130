/*
 * Paints the stamp for a FigureLook around the point where the army stands. Paint fetches the
 * picture in the tones of its side and then goes by ground: what flies gets a flat shadow and, on
 * the move, a trail, ships get a wake, and the rest a shade at the feet. Pictures and foot
 * measurements stay in static caches that nothing here empties. Prepare can fill the picture cache
 * ahead of time on a background task, and Paint then uses the same Lazy.
 */
using System.Collections.Concurrent;
using Kestrava.Desktop.Tactical;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the figures of armies. They stand on the point at which they are put.</summary>
internal static class FigurePainter
{
    private static readonly SKColor _shadow = new(0x08, 0x10, 0x16, 90);
    private static readonly SKColor _foam = new(0xE2, 0xF2, 0xF8);
    /// <summary>
    /// Modulate multiplies by this: red keeps 70 percent and blue 78, so figures behind turn darker
    /// and cooler.
    /// </summary>
    private static readonly SKColor _behind = new(178, 188, 198);

    /// <summary>
    /// Keyed without the coat, so both sides stand by whichever picture was measured first.
    /// </summary>
    private static readonly ConcurrentDictionary<Sprite, float> _feet = new();
    /// <summary>
    /// GetOrAdd may run its factory twice when threads race, but only one Lazy is stored, so each
    /// picture is painted once. A null result is kept too and not tried again.
    /// </summary>
    private static readonly ConcurrentDictionary<(Sprite Unit, Coat Coat), Lazy<SKImage?>> _pictures = new();

    // One after the other, beside the game.
    private static readonly TaskFactory _preparing = new(new ConcurrentExclusiveSchedulerPair().ExclusiveScheduler);

    /// <summary>Begins to paint a unit that may soon be seen from near: each takes as long as a frame.</summary>
    public static void Prepare(Sprite unit, bool isEnemy)
    {
        var picture = Find(unit, isEnemy);
        // A second call before the first is done queues another task, which then finds the value
        // ready. PictureOf waits if the painting is under way.
        if (!picture.IsValueCreated)
            _preparing.StartNew(() => picture.Value);
    }

    /// <summary>A unit in the tones of its side.</summary>
    public static SKImage? PictureOf(Sprite unit, bool isEnemy) => Find(unit, isEnemy).Value;

    public static Stamp Paint(FigureLook look)
    {
        float height = look.Height;
        // Ships leave a wake behind them, and aircraft a trail.
        var reach = (look.IsMoving && look.Ground != TerrainCapability.OnlyGround ? 2.4f : 1.3f) * height;
        // At a height of 50, a moving ship has 120 pixels to each side, enough for its wake of
        // 105. The extra half height above leaves room for aircraft, which are drawn higher.
        return Stamp.Paint(new SKRect(-reach, -reach - height / 2, reach, reach), canvas =>
        {
            if (PictureOf(look.Figure, look.IsEnemy) is not { } picture)
                return;
            if (look.Ground == TerrainCapability.Any)
            {
                PaintFlying(canvas, look, picture);
                return;
            }
            if (look.Ground == TerrainCapability.OnlyWater)
                PaintWake(canvas, look);
            else
                PaintShade(canvas, height);
            var feet = _feet.GetOrAdd(look.Figure, _ => EmptyShareBelow(picture));
            // With a height of 50 and a tenth empty below, the middle lies at -23 and the lower
            // edge at 2, so the visible feet touch -3, the level of shade and foam.
            Draw(canvas, look, picture, new SKPoint(0, height * (feet - 0.5f) - 3));
        });
    }

    private static Lazy<SKImage?> Find(Sprite unit, bool isEnemy) => _pictures.GetOrAdd(
        (unit, isEnemy ? Coat.Enemy : Coat.OnMap),
        look => new Lazy<SKImage?>(() => CoatPainter.Paint(look.Unit, look.Coat, Landscape.Green)?.Picture));

    private static void PaintShade(SKCanvas canvas, float height)
    {
        using var shade = Paints.Fill(_shadow);
        canvas.DrawOval(0, -3, height * 0.62f, height * 0.1f, shade);
    }

    /// <summary>What flies stands above its shadow, so that its height can be seen. On the ground they lie together.</summary>
    private static void PaintFlying(SKCanvas canvas, FigureLook look, SKImage picture)
    {
        float height = look.Height;
        var place = new SKPoint(0, -height * 0.55f);
        var away = look.IsMoving ? new SKPoint(height * 0.28f, height * 0.38f) : new SKPoint(2, 3);
        // SrcIn keeps the outline of the picture and replaces its colours with the shadow.
        using (var flat = SKColorFilter.CreateBlendMode(_shadow, SKBlendMode.SrcIn))
        using (var shadow = new SKPaint { ColorFilter = flat })
            Turned(place + away, look.IsMoving ? 0.8f : 1, shadow);
        // Comes after the shadow and before the aircraft, which covers its start.
        if (look is { IsMoving: true, Turn: not null })
            PaintTrail(canvas, place, look);
        using var edge = Paints.Rim();
        using var paint = new SKPaint { ImageFilter = edge };
        Turned(place, 1, paint);

        void Turned(SKPoint middle, float scale, SKPaint paint)
        {
            canvas.Save();
            // Moving the origin first makes the picture turn or mirror around its own middle.
            canvas.Translate(middle.X, middle.Y);
            // A heading of 90 is turn 18, hence 0 degrees: the pictures face east unturned.
            if (look.Turn is not null)
                canvas.RotateDegrees(look.DegreesFromEast);
            else if (look.FacesLeft)
                canvas.Scale(-1, 1);
            canvas.DrawImage(picture, Centred(SKPoint.Empty, height * scale, picture), Paints.Shrunk, paint);
            canvas.Restore();
        }
    }

    private static void PaintTrail(SKCanvas canvas, SKPoint place, FigureLook look)
    {
        // Negative shares of the direction lead backwards: heading north, the angle is -90 and the
        // trail runs down the screen.
        var (sin, cos) = MathF.SinCos(look.DegreesFromEast * (MathF.PI / 180));
        var (tail, end) = (new SKPoint(cos * look.Height * -0.45f, sin * look.Height * -0.45f), new SKPoint(cos * look.Height * -1.8f, sin * look.Height * -1.8f));
        using var fading = SKShader.CreateLinearGradient(place + tail, place + end, [_foam.WithAlpha(190), _foam.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var line = Paints.Line(_foam, look.Height * 0.06f);
        line.Shader = fading;
        canvas.DrawLine(place + tail, place + end, line);
    }

    private static void Draw(SKCanvas canvas, FigureLook look, SKImage picture, SKPoint middle)
    {
        using var edge = Paints.Rim();
        using var dim = look.IsBehind ? SKColorFilter.CreateBlendMode(_behind, SKBlendMode.Modulate) : null;
        using var paint = new SKPaint { ImageFilter = edge, ColorFilter = dim };
        canvas.Save();
        // Mirrors around x = 0, so the middle must lie there for the figure to stay on its point.
        if (look.FacesLeft)
            canvas.Scale(-1, 1);
        canvas.DrawImage(picture, Centred(middle, look.Height, picture), Paints.Shrunk, paint);
        canvas.Restore();
    }

    /// <summary>Foam at the hull, and a track that fades behind a ship that sails.</summary>
    private static void PaintWake(SKCanvas canvas, FigureLook look)
    {
        float height = look.Height;
        var back = look.FacesLeft ? 1 : -1;
        using var foam = Paints.Line(_foam.WithAlpha(150), height * 0.06f);
        canvas.DrawLine(-height * 0.62f, -3, height * 0.62f, -3, foam);
        if (!look.IsMoving)
            return;
        var (start, end) = (back * height * 0.4f, back * height * 2.1f);
        using var fading = SKShader.CreateLinearGradient(new SKPoint(start, 0), new SKPoint(end, 0), [_foam.WithAlpha(120), _foam.WithAlpha(0)], SKShaderTileMode.Clamp);
        foam.Shader = fading;
        for (var track = -1; track <= 1; track++)
        {
            using var path = new SKPath();
            path.MoveTo(back * height * 0.3f, -3);
            path.QuadTo(back * height * 1.1f, -3 + track * height * 0.064f, end, -3 + track * height * 0.16f);
            foam.StrokeWidth = track == 0 ? height * 0.09f : 1.2f;
            canvas.DrawPath(path, foam);
        }
    }

    private static SKRect Centred(SKPoint middle, float height, SKImage picture)
    {
        var width = height * picture.Width / picture.Height;
        return SKRect.Create(middle.X - width / 2, middle.Y - height / 2, width, height);
    }

    /// <summary>Pictures leave different room below feet, wheels and keels.</summary>
    private static float EmptyShareBelow(SKImage picture)
    {
        const byte Visible = 100;
        using var pixels = SKBitmap.FromImage(picture);
        // Goes from the bottom row up: with 100 rows, a lowest visible row of 89 gives (99 - 89) /
        // 100 = 0.1. If no visible pixel is found, the share is 0.
        for (var y = pixels.Height - 1; y > 0; y--)
        {
            for (var x = 0; x < pixels.Width; x++)
            {
                if (pixels.GetPixel(x, y).Alpha > Visible)
                    return (pixels.Height - 1f - y) / pixels.Height;
            }
        }
        return 0;
    }
}
