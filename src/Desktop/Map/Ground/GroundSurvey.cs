using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Makes the spots of the ground from the heights of the earth and its land cover.</summary>
internal static class GroundSurvey
{
    private const float Cover = 0.33f;

    public static Spot[] Make(HeightMap heights, LandCover cover)
    {
        var light = new float[heights.Rows * Ground.Columns];
        Parallel.For(0, heights.Rows, y =>
        {
            var narrowing = Math.Max(0.45f, MathF.Cos(Ground.LatitudeOf(y) * MathF.PI / 180));
            for (var x = 0; x < Ground.Columns; x++)
                light[y * Ground.Columns + x] = heights.Light(x, y, narrowing);
        });

        var spots = new Spot[light.Length];
        Parallel.For(0, heights.Rows, y =>
        {
            for (var x = 0; x < Ground.Columns; x++)
            {
                ref var spot = ref spots[y * Ground.Columns + x];
                // What differs from its surroundings comes out more clearly.
                var around = Light(x - 1, y) + Light(x + 1, y) + Light(x, y - 1) + Light(x, y + 1);
                spot.Light = (short)Math.Clamp((Light(x, y) * 1.5f - around / 8) * 64, short.MinValue, short.MaxValue);
                var (range, colour) = (heights.Range(x, y), cover[x, y]);
                spot.Ruggedness = ToByte((range - 7) / 40);
                SetCover(ref spot, colour, heights.Height(x, y));
                spot.Fields = (sbyte)(127 * Math.Clamp((20 - range) / 10, 0, 1) * (FieldsIn(colour) - SandIn(colour)));
                spot.Woods = ToByte(WoodsIn(colour));
            }
        });
        return spots;

        float Light(int x, int y) => light[Math.Clamp(y, 0, heights.Rows - 1) * Ground.Columns + (x & (Ground.Columns - 1))];
    }

    private static void SetCover(ref Spot spot, SKColor colour, float height)
    {
        // Ice is white and high up; what is only white may be a desert. Sand, rock and ice show more than woods and fields.
        var white = Math.Min(colour.Blue, colour.Red);
        var ice = Math.Clamp((white - 170) / 50f, 0, 1) * Math.Clamp(height / 50, 0, 1) * 1.6f;
        var rock = 0.35f * Math.Clamp(height / 70 - 0.5f, 0, 1);
        var cover = Cover * (1 + 0.8f * Math.Max(ice, Math.Max(rock, 1.1f * SandIn(colour))));
        var paleness = Math.Clamp((height - 45) / 60, 0, 1) * 0.7f;

        spot.Blue = Lay(colour.Blue, 226);
        spot.Green = Lay(colour.Green, 228);
        spot.Red = Lay(colour.Red, 228);
        spot.Cover = ToByte(cover);
        spot.Ice = ToByte(Math.Clamp((white - 150) / 60f, 0, 1) * Math.Clamp(height / 60 - 0.2f, 0, 1));

        byte Lay(byte channel, byte pale) => (byte)((channel + (pale - channel) * paleness) * cover);
    }

    /// <summary>Woods are the darkest land there is; deserts and ice have none. Under the snow of the taiga, they look grey.</summary>
    private static float WoodsIn(SKColor colour) => IsSnowy(colour)
        ? Math.Clamp((190 - Brightness(colour)) / 70, 0, 0.85f)
        : Math.Clamp((150 - Brightness(colour)) / 100, 0, 1);

    private static float SandIn(SKColor colour) =>
        Math.Clamp((Brightness(colour) - 130) / 40, 0, 1) * Math.Clamp((colour.Red - colour.Blue - 30) / 30f, 0, 1);

    /// <summary>Fields lie neither in deep woods nor on snow, sand or red earth.</summary>
    private static float FieldsIn(SKColor colour)
    {
        if (IsSnowy(colour))
            return 0;
        var brightness = Brightness(colour);
        var isRed = Math.Clamp((55 - (colour.Red - colour.Green)) / 15f, 0, 1);
        return Math.Clamp((brightness - 55) / 20, 0, 1) * Math.Clamp((170 - brightness) / 30, 0, 1) * isRed;
    }

    private static bool IsSnowy(SKColor colour) => colour.Blue > colour.Red * 0.85f;

    private static float Brightness(SKColor colour) => 0.3f * colour.Red + 0.59f * colour.Green + 0.11f * colour.Blue;

    private static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
}
