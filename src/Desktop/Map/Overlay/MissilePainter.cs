using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws missiles in flight: high above a dotted track on the ground, with their trail behind and their way ahead.</summary>
internal static class MissilePainter
{
    private const int StepsAhead = 24;
    private const float PictureHeight = 34;
    private const float AimRadius = 36;

    private static readonly SKColor _yellow = new(0xFF, 0xEB, 0x6B);

    public static void Paint(SKCanvas canvas, MapMoment moment, IconStore icons, StampStore stamps)
    {
        foreach (var missile in moment.Map.Missiles)
        {
            stamps.Get(new AimLook(AimRadius * moment.PixelScale)).Put(canvas, moment.Locate(missile.To));
            if (!Route.PassesMapEdge(missile.From, missile.To))
            {
                PaintFlight(missile, missile.From, missile.To);
                continue;
            }
            // It leaves the map at one end and comes back at the other.
            var world = MathF.CopySign(1, missile.From.X);
            PaintFlight(missile, missile.From, missile.To with { X = missile.To.X + world });
            PaintFlight(missile, missile.From with { X = missile.From.X - world }, missile.To);
        }

        void PaintFlight(MissileFlight missile, MapPoint start, MapPoint end)
        {
            var (from, to) = (moment.Locate(start), moment.Locate(end));
            // The longer the flight, the higher, but never out of the picture.
            var rise = Math.Min(SKPoint.Distance(from, to) * 0.24f, moment.View.Height * 0.25f) + 20 * moment.PixelScale;
            PaintWay(canvas, from, to, share => At(from, to, share, rise), missile.Share, moment.PixelScale);
            if (missile is { Share: < 1, Picture: { } sprite } && icons.Get(sprite, PictureHeight * moment.PixelScale) is { } picture)
                PaintHead(canvas, picture, At(from, to, missile.Share, rise), At(from, to, missile.Share + 0.01f, rise), moment.PixelScale);
        }
    }

    private static SKPoint At(SKPoint from, SKPoint to, float share, float rise) =>
        new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share - rise * 4 * share * (1 - share));

    private static void PaintWay(SKCanvas canvas, SKPoint from, SKPoint to, Func<float, SKPoint> at, float share, float pixel)
    {
        using var ground = Paints.Line(_yellow.WithAlpha(110), 1.6f * pixel);
        using var dots = SKPathEffect.CreateDash([3 * pixel, 7 * pixel], 0);
        ground.PathEffect = dots;
        canvas.DrawLine(from, to, ground);

        using var way = new SKPath();
        way.AddPoly([.. Enumerable.Range(0, StepsAhead + 1).Select(i => at(share + (1 - share) * i / StepsAhead))], close: false);
        using var ahead = Paints.Line(_yellow.WithAlpha(170), 2 * pixel);
        using var dashes = SKPathEffect.CreateDash([7 * pixel, 6 * pixel], 0);
        ahead.PathEffect = dashes;
        canvas.DrawPath(way, ahead);

        // Close enough together to be one trail.
        var puffs = Math.Max(1, (int)(SKPoint.Distance(from, at(share)) / (2 * pixel)));
        for (var i = 0; i < puffs; i++)
        {
            // Fresh at the missile, then broad, then gone.
            var age = 1 - (float)i / puffs;
            Puff.Vapour.Put(canvas, at(share * i / puffs), (3 + 12 * age * (1 - age) + 3 * age) * pixel, 0.6f - age * 0.45f);
        }
    }

    private static void PaintHead(SKCanvas canvas, SKImage picture, SKPoint place, SKPoint next, float pixel)
    {
        var way = next - place;
        Puff.Ember.Put(canvas, place - way, 11 * pixel);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.RotateRadians(MathF.Atan2(way.Y, way.X));
        canvas.DrawImage(picture, -picture.Width / 2f, -picture.Height / 2f, Paints.Smooth);
        canvas.Restore();
    }
}
