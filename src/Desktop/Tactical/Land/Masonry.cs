using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints what is made of stone: rocks, houses, bridges.</summary>
internal sealed class Masonry(Landscape landscape, float scale)
{
    /// <summary>The kind of house that has a tower.</summary>
    public const int Church = 3;

    private const float BridgeReach = 40;

    private static readonly SKColor _wall = new(0xFFEEE4CE);
    private static readonly SKColor _pier = new(0xFF544E48);
    private static readonly SKColor _bridgeSide = new(0xFF6E665C);
    private static readonly SKColor _railing = new(0xFFE9E2D2);

    public Stamp Rock(int kind) => Paint(new SKRect(-7, -9, 7, 2), canvas =>
    {
        var width = 3 + kind * 0.8f;
        var stone = landscape.Rock.Mix(landscape.Sun, 0.25f);
        Shapes.Fill(canvas, stone.Mix(landscape.Shade, 0.55f),
            new(-width, 0), new(-width * 0.7f, -width * 0.9f), new(0, -width * 1.3f), new(width * 0.8f, -width * 0.7f), new(width, 0));
        Shapes.Fill(canvas, stone.Mix(SKColors.White, 0.25f),
            new(-width, 0), new(-width * 0.7f, -width * 0.9f), new(0, -width * 1.3f), new(width * 0.1f, -width * 0.5f), new(-width * 0.2f, 0));
    });

    public Stamp House(int kind) => Paint(new SKRect(-14, -24, 14, 2), canvas =>
    {
        var width = 11 + kind * 1.5f;
        canvas.Translate(-width / 2, 0);
        var (corner, end) = (width * 0.42f, width * 1.12f);
        Shapes.Fill(canvas, _wall, new(0, -7), new(corner, -7), new(corner, 0), new(0, 0));
        Shapes.Fill(canvas, _wall.Mix(landscape.Shade, 0.42f), new(corner, -7), new(end, -7), new(end, 0), new(corner, 0));
        if (landscape.Trees == TreeKind.Palm)
        {
            Shapes.Fill(canvas, landscape.Roof, new(0, -7), new(width * 0.3f, -9.5f), new(end + 1, -9.5f), new(end, -7));
        }
        else
        {
            var (ridge, ridgeEnd) = (width * 0.21f, width * 0.95f);
            Shapes.Fill(canvas, _wall, new(0, -7), new(ridge, -12), new(corner, -7));
            Shapes.Fill(canvas, landscape.Roof, new(ridge, -12.6f), new(ridgeEnd, -12.6f), new(width * 1.16f, -6.4f), new(corner, -6.4f));
            Shapes.Fill(canvas, landscape.Roof.Mix(SKColors.White, 0.3f), new(-0.8f, -6.6f), new(ridge, -12.6f), new(ridge + 1, -12.6f), new(0.5f, -6.2f));
        }
        if (kind == Church)
            PaintTower(canvas, width * 0.3f);
    });

    /// <summary>A bridge from side to side; its middle lies at the point at which it is put.</summary>
    public Stamp Bridge() => Paint(new SKRect(-44, -14, 46, 20), canvas =>
    {
        Shapes.Fill(canvas, landscape.Shade.Mix(SKColors.Black, 0.4f).WithAlpha(110), new(-34, 8), new(38, 8), new(42, 17), new(-28, 17));
        Shapes.Fill(canvas, _bridgeSide, new(-38, 6), new(38, 5), new(38, 11), new(-38, 12));
        foreach (var x in new[] { -20, 0, 20 })
            Shapes.Fill(canvas, _pier, new(x - 2, 9), new(x + 3, 9), new(x + 3, 17), new(x - 2, 17));
        var surface = landscape.Road.Mix(landscape.Roadside, 0.3f).Mix(SKColors.Gray, 0.3f);
        Shapes.Fill(canvas, surface, new(-BridgeReach, -7), new(BridgeReach, -8), new(BridgeReach, 6), new(-BridgeReach, 7));
        PaintRailing(canvas, -9);
        PaintRailing(canvas, 5);
    });

    private static void PaintRailing(SKCanvas canvas, float y)
    {
        using var rail = Paints.Line(_railing, 1.6f);
        canvas.DrawLine(-BridgeReach, y, BridgeReach, y - 1, rail);
        rail.StrokeWidth = 1.2f;
        for (var x = -BridgeReach; x <= BridgeReach; x += 8)
            canvas.DrawLine(x, y, x, y + 3, rail);
    }

    private void PaintTower(SKCanvas canvas, float x)
    {
        Shapes.Fill(canvas, _wall, new(x, -19), new(x + 3.4f, -19), new(x + 3.4f, -7), new(x, -7));
        Shapes.Fill(canvas, landscape.Roof, new(x - 0.8f, -18), new(x + 1.7f, -22), new(x + 4.2f, -18));
    }

    private Stamp Paint(SKRect bounds, Action<SKCanvas> paint) => ScaledStamp.Paint(bounds, scale, paint);
}
