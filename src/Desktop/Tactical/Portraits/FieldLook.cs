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

    private static readonly Lock _lock = new();

    // Takes most of the time, and the next battle is often in the same country.
    private static (Landscape Landscape, SKSizeI Size, Terrain Terrain, SKImage Land)? _last;

    private float Scale => Size.Width / Width;

    // The river lies low: at the upper edge, it is land farther away that is seen.
    private SKRect Ground => new(Left, Top - 10, Left + Width, Top + Size.Height / Scale);

    public void Paint(SKCanvas canvas)
    {
        lock (_lock)
        {
            if (_last is not var (landscape, size, terrain, land) || (landscape, size) != (Landscape, Size))
            {
                (terrain, land) = PaintLand();
                _last?.Land.Dispose();
                _last = (Landscape, Size, terrain, land);
            }
            var stage = new Stage(terrain, Landscape, Ground, Scale) { Land = land };
            using var painter = new BoardPainter();
            using var frame = painter.Record(stage, new BoardSnapshot { Units = Units, Time = 0 }, Ground with { Top = Top }, Size);
            canvas.DrawPicture(frame);
            stage.Stamps.Clear();
        }
    }

    private (Terrain Terrain, SKImage Land) PaintLand()
    {
        var terrain = new Terrain(_plan, Landscape.HasDunes, SKRect.Inflate(Ground, 40, 40));
        return (terrain, new LandPainter(terrain, Landscape, Ground, Scale) { ShowsCells = false }.Paint());
    }
}
