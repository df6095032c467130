/*
 * Draws single plants in the colours of the landscape. Tree picks one of three painters by the
 * landscape's trees and the kind number, while Bush goes straight to PaintCrown, which broadleaf
 * trees use too. Both hand their drawing to Paint, so the painters work in board units with the
 * foot of the plant at (0, 0) and negative y upwards. Light falls from the upper left, so light
 * colours go to the left and dark ones to the right.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints trees and bushes. They stand on the point at which they are put.</summary>
internal sealed class Plants(Landscape landscape, float scale)
{
    private const int CrownParts = 9;

    private static readonly SKColor _bark = new(0xFF4E3C2A);
    private static readonly SKColor _palmBark = new(0xFF7A5A3C);

    public Stamp Tree(int kind) => Paint(new SKRect(-15, -34, 15, 4), canvas =>
    {
        // The bounds do not grow with the plant, so it must still fit at the largest scale of
        // about 1.2. A conifer's tip at -26.5 then reaches -31.8, inside the upper bound of -34.
        canvas.Scale(0.85f + 0.35f * Noise.Chance(kind, 1, 71));
        // A jungle gets palms for kinds 0, 3, 6 and 9 and broadleaf trees otherwise. A broadleaf
        // wood gets conifers for kinds 4 and 9.
        if (landscape.Trees == TreeKind.Palm || (landscape.Trees == TreeKind.Jungle && kind % 3 == 0))
            PaintPalm(canvas, kind);
        else if (landscape.Trees == TreeKind.Conifer || (landscape.Trees == TreeKind.Broadleaf && kind % 5 == 4))
            PaintConifer(canvas);
        else
            PaintBroadleaf(canvas, kind);
    });

    public Stamp Bush(int kind) => Paint(new SKRect(-8, -10, 8, 2), canvas =>
    {
        var leaf = landscape.IsFrozen ? landscape.Leaf.Mix(landscape.LightLeaf, 0.5f) : landscape.Leaf;
        var dark = landscape.IsFrozen ? landscape.Leaf : landscape.DarkLeaf;
        // The 20 turns the tufts another way, so bush 0 is not just a small copy of the crown of
        // tree 0.
        PaintCrown(canvas, new SKPoint(0, -3), new SKSize(4.2f, 2.6f), kind + 20, leaf, dark, landscape.LightLeaf);
    });

    private Stamp Paint(SKRect bounds, Action<SKCanvas> paint) => ScaledStamp.Paint(bounds, scale, paint);

    private void PaintBroadleaf(SKCanvas canvas, int kind)
    {
        using (var bark = Paints.Fill(_bark))
            canvas.DrawRect(-1, -5, 2.2f, 6, bark);
        // Some trees have begun to turn yellow.
        var age = Noise.Chance(kind, 3, 71) * 0.35f;
        PaintCrown(canvas, new SKPoint(0, -11), new SKSize(7.5f, 7), kind,
            landscape.Leaf.Mix(landscape.DryGround, age), landscape.DarkLeaf.Mix(landscape.DryGround, age * 0.4f), landscape.LightLeaf.Mix(landscape.DryGround, age));
    }

    /// <summary>A crown is many tufts: dark ones below, then the leaves, and light ones where the sun falls.</summary>
    private static void PaintCrown(SKCanvas canvas, SKPoint middle, SKSize size, int kind, SKColor leaf, SKColor dark, SKColor light)
    {
        // Order matters: later layers cover earlier ones, and as they are smaller and shifted to
        // the upper left, the dark one stays visible at the lower right.
        Layer(dark, away: 0.7f, radius: 0.52f);
        Layer(leaf, away: -0.7f, radius: 0.38f);
        Layer(light.WithAlpha(190), away: -1.65f, radius: 0.204f, onlyInSun: true);

        void Layer(SKColor colour, float away, float radius, bool onlyInSun = false)
        {
            using var paint = Paints.Fill(colour);
            for (var i = 0; i < CrownParts; i++)
            {
                // Steps of 2.4 radians, close to the golden angle, keep the tufts from lining up
                // in rays. The square root spreads them evenly over the area: tuft 0 is in the
                // middle, tuft 4 at half the crown's size.
                var (angle, distance) = (i * 2.4f + kind, MathF.Sqrt((float)i / CrownParts) * 0.75f);
                var x = MathF.Cos(angle) * distance * size.Width;
                var y = MathF.Sin(angle) * distance * size.Height;
                if (!onlyInSun || x + y * 0.7f < 1.5f)
                    canvas.DrawCircle(middle.X + x + away, middle.Y + y + away, radius * size.Height * (0.8f + 0.5f * Noise.Chance(i, kind, 5)), paint);
            }
        }
    }

    private void PaintConifer(SKCanvas canvas)
    {
        using (var bark = Paints.Fill(_bark))
            canvas.DrawRect(-1, -4, 2, 5, bark);
        for (var tier = 0; tier < 4; tier++)
        {
            // The feet lie at -3, -8, -13 and -18, but a tier is 8.5 high, so the next one hides
            // the tip below it.
            var (foot, width) = (-3 - tier * 5f, 7.5f - tier * 1.6f);
            Branches(landscape.DarkLeaf, -1, 1, 8.5f);
            Branches(landscape.Leaf, -1, 0.15f, 8.5f);
            if (landscape.IsFrozen)
            {
                Branches(landscape.LightLeaf.WithAlpha(235), -0.95f, -0.1f, 8.3f);
                Branches(landscape.LightLeaf.Mix(landscape.Shade, 0.35f).WithAlpha(120), 0.1f, 0.8f, 7.6f);
            }
            else
            {
                Branches(landscape.LightLeaf.WithAlpha(110), -1, -0.35f, 7.6f);
            }

            void Branches(SKColor colour, float left, float right, float height)
            {
                using var path = new SKPath();
                path.MoveTo(left * width, foot);
                path.LineTo(0, foot - height);
                path.LineTo(right * width, foot);
                path.QuadTo((left + right) / 2 * width, foot + 1.6f, left * width, foot);
                using var paint = Paints.Fill(colour);
                canvas.DrawPath(path, paint);
            }
        }
    }

    private void PaintPalm(SKCanvas canvas, int kind)
    {
        const int Leaves = 9;
        var top = new SKPoint((Noise.Chance(kind, 2, 71) - 0.5f) * 8, -17);
        using var pen = Paints.Line(_palmBark, 2);
        pen.StrokeCap = SKStrokeCap.Round;
        using (var trunk = new SKPath())
        {
            trunk.MoveTo(0, 0);
            trunk.QuadTo(top.X * 0.1f, -10, top.X, top.Y);
            canvas.DrawPath(trunk, pen);
        }
        pen.StrokeWidth = 2.5f;
        for (var i = 0; i < Leaves; i++)
        {
            // The angle runs from 0 to minus pi: leaf 0 points right, leaf 4 straight up and leaf
            // 8 left. The colours below therefore turn lighter towards the left.
            var (sin, cos) = MathF.SinCos(-MathF.PI * i / (Leaves - 1));
            using var leaf = new SKPath();
            leaf.MoveTo(top);
            leaf.QuadTo(top.X + cos * 6, top.Y - 3 + sin * 5, top.X + cos * 10, top.Y + 3 + sin * 2.5f);
            pen.Color = i > 5 ? landscape.LightLeaf : i > 2 ? landscape.Leaf : landscape.DarkLeaf;
            canvas.DrawPath(leaf, pen);
        }
    }
}
