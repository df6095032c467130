using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A runway with aircraft parked beside it, as it lies above their plate from close up.</summary>
/// <param name="Figure">The aircraft, seen from above.</param>
/// <param name="IsEnemy">Whether they wear the tones of the enemy.</param>
/// <param name="Parked">How many are to be seen.</param>
/// <param name="Unit">Pixels per unit of a plate.</param>
internal readonly record struct AirfieldLook(Sprite Figure, bool IsEnemy, int Parked, float Unit) : ILook
{
    public const int MostParked = 3;

    private const float Tilt = -8;

    private static readonly SKColor _edge = new(0x1A, 0x24, 0x2C, 150);
    private static readonly SKColor _runway = new(0x3A, 0x44, 0x4C);
    private static readonly SKColor _apron = new(0x4A, 0x54, 0x5C);
    private static readonly SKColor _marks = new(0xF0, 0xF0, 0xE8, 180);

    public Stamp Paint()
    {
        var (picture, parked, unit) = (FigurePainter.PictureOf(Figure, IsEnemy), Parked, Unit);
        return Stamp.Paint(new SKRect(-70 * unit, -66 * unit, 70 * unit, 4 * unit), canvas =>
        {
            canvas.Translate(0, -22 * unit);
            canvas.Scale(unit * 0.85f);
            canvas.RotateDegrees(Tilt);
            PaintGround(canvas);
            for (var i = 0; picture is not null && i < parked; i++)
                PaintAircraft(canvas, picture, new SKPoint(-25 + i * 22, -23));
        });
    }

    private static void PaintGround(SKCanvas canvas)
    {
        Box(-76, -8, 152, 17, _edge);
        Box(-40, -38, 74, 30, _edge);
        Box(-74, -6, 148, 13, _runway);
        Box(-38, -36, 70, 26, _apron);
        // Two ways lead from the aircraft to the runway.
        Box(-30, -12, 7, 8, _runway);
        Box(20, -12, 7, 8, _runway);
        for (var i = -6; i <= 6; i++)
            Box(i * 10 - 2.5f, 0, 5, 1.4f, _marks);
        for (var i = 0; i < 4; i++)
        {
            Box(-72, -4 + i * 2.6f, 7, 1.2f, _marks);
            Box(65, -4 + i * 2.6f, 7, 1.2f, _marks);
        }

        void Box(float left, float top, float width, float height, SKColor colour)
        {
            using var paint = Paints.Fill(colour);
            canvas.DrawRect(left, top, width, height, paint);
        }
    }

    private static void PaintAircraft(SKCanvas canvas, SKImage picture, SKPoint place)
    {
        const float Length = 29;
        var height = Length * picture.Height / picture.Width;
        using var rim = Paints.Rim();
        using var paint = new SKPaint { ImageFilter = rim };
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.RotateDegrees(90);
        canvas.DrawImage(picture, SKRect.Create(-Length / 2, -height / 2, Length, height), Paints.Shrunk, paint);
        canvas.Restore();
    }
}
