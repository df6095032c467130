using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Neighbouring fields that run the same way.</summary>
/// <param name="Corner">Where the first one begins.</param>
/// <param name="Turn">In degrees.</param>
/// <param name="Columns">Fields beside each other.</param>
/// <param name="Rows">Fields one before the other.</param>
/// <param name="Seed">Decides how large they are and what grows there.</param>
internal readonly record struct FieldBlock(SKPoint Corner, float Turn, int Columns, int Rows, int Seed)
{
    /// <summary>The width of a field, on average.</summary>
    public const float FieldWidth = 66;

    // Laid out for the largest board; on others they lie nearer together.
    private static readonly SKSize _layout = new(1280, 720);

    private static readonly FieldBlock[] _blocks =
    [
        new(new(150, 352), 8, 4, 3, 5),
        new(new(96, 160), -10, 4, 2, 9),
        new(new(862, 232), -8, 5, 2, 14),
        new(new(860, 560), 9, 5, 2, 21),
        new(new(214, 560), -7, 4, 2, 27),
        new(new(560, 128), 6, 3, 2, 33),
        new(new(1010, 420), -12, 4, 3, 37),
        new(new(-60, 420), 14, 3, 5, 41),
        new(new(1130, 560), 6, 3, 4, 45),
        new(new(1120, 150), 10, 3, 4, 49),
        new(new(520, 300), 4, 2, 1, 55),
    ];

    public static IEnumerable<FieldBlock> Around(BoardPlan plan) => _blocks.Select(block => block with
    {
        Corner = new SKPoint(block.Corner.X * plan.Field.Width / _layout.Width, block.Corner.Y * plan.Field.Height / _layout.Height),
    });
}
