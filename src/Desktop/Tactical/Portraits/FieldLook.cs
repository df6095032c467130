using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A piece of battlefield on both sides of a river, with those who are about to fight on it.</summary>
/// <param name="Landscape">The country around them.</param>
/// <param name="Units">Who stands there.</param>
/// <param name="Size">The picture in pixels.</param>
internal sealed record FieldLook(Landscape Landscape, IReadOnlyList<UnitSight> Units, SKSizeI Size) : IPaintedLook
{
    // What is seen of the land, in its own units.
    private const float Left = 290;
    private const float Top = 150;
    private const float Width = 700;

    private static readonly BoardPlan _plan = BoardPlan.Draw(
        "...ff..h.r.f....",
        "....ff..r..hf...",
        "....fhh.r.f.....",
        ".....h....ff....",
        "......frrf......",
        "....ff.r..h.....",
        ".....f.r.hhf....",
        "...fh..r..ff....",
        "....f.r.h..ff...");

    public void Paint(SKCanvas canvas)
    {
        var scale = Size.Width / Width;
        var area = SKRect.Create(Left, Top, Width, Size.Height / scale);
        // The river lies low: at the upper edge, it is land farther away that is seen.
        var ground = area with { Top = Top - 10 };
        var terrain = new Terrain(_plan, Landscape.HasDunes, SKRect.Inflate(ground, 40, 40));
        using var land = new LandPainter(terrain, Landscape, ground, scale) { ShowsCells = false }.Paint();
        using var stage = new Stage(terrain, Landscape, ground, scale) { Land = land };
        using var painter = new BoardPainter();
        using var frame = painter.Record(stage, new BoardSnapshot { Units = Units, Time = 0 }, area, Size);
        canvas.DrawPicture(frame);
    }
}
