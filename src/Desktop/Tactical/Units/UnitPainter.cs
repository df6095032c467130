/*
 * Puts one unit at a time on the canvas, using stamps from the stage. Paint finds the unit's place
 * on the terrain, adds recoil and trembling, and then either hands a plane to PaintPlane or puts
 * the group's stamp there itself. LooksOf lists looks for a unit ahead of time through the same
 * helpers that Paint uses, so both must build equal looks for a stamp to be found again.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints units on the ground and in the air, with what they are doing.</summary>
internal sealed class UnitPainter(Brush brush, Stage stage, double time)
{
    public const float FlightHeight = 46;
    public const float HoverHeight = 16;

    private const float PlaneFlatness = 0.74f;
    private const float PlaneSizeAtRest = 0.72f;

    private const float SecondsOfRecoil = 0.35f;
    private const float RecoilReach = 5;
    private const float SecondsOfShake = 0.4f;

    private static readonly SKColor _contrail = new(255, 255, 255, 170);
    /// <summary>
    /// Modulate multiplies the channels, so red falls to 0.71 of its value and blue to 0.76, while
    /// alpha stays.
    /// </summary>
    private static readonly SKColorFilter _dimmed = SKColorFilter.CreateBlendMode(new SKColor(0xFFB4BEC2), SKBlendMode.Modulate);

    /// <summary>Everything that a unit can look like in this battle.</summary>
    public static IEnumerable<ILook> LooksOf(UnitSight unit, Stage stage)
    {
        if (unit.Shape == UnitShape.Plane)
            return [PlaneLookOf(unit, stage, isShadow: true), PlaneLookOf(unit, stage, isShadow: false)];
        var burnt = unit with { Burnt = 0 };
        // Strengths 1, 0.5 and 0 give 3, 2 and 1 figures, one for each step of UnitSight.Figures.
        // The wreck is added with its burnt coat. A new step there needs a strength here.
        return new[] { 1, 0.5f, 0 }.Select(strength => GroupLookOf(unit with { Strength = strength }, stage)).Append(GroupLookOf(burnt, stage));
    }

    public void Paint(UnitSight unit)
    {
        var place = stage.Terrain.Stand(unit.Place) + ShakeOf(unit);
        if (unit.Shape == UnitShape.Plane)
        {
            PaintPlane(unit, place);
            return;
        }
        if (unit.Shape == UnitShape.Helicopter)
            place.Y -= HoverHeight;
        // Dimming and fading share this paint. The fade factor stays at 1 or above until Burnt
        // reaches 5/6 and then drops: 0.9 gives 0.6.
        using var paint = new SKPaint();
        if (unit.Mark == UnitMark.Done)
            paint.ColorFilter = _dimmed;
        // A wreck sinks into its ashes at the end.
        if (unit.Burnt is { } burnt)
            paint.Color = SKColors.White.Fade((1 - burnt) * 6);
        // Dust is painted before the unit, so the vehicles cover it.
        if (unit.IsMoving && !unit.IsInAir && unit.Shape == UnitShape.Vehicles)
            SmokePainter.PaintDust(brush, stage, place, DirectionOf(unit), time);
        brush.Put(stage.Stamps.Get(GroupLookOf(unit, stage)), place, paint);
    }

    private static int DirectionOf(UnitSight unit) => unit.FacesLeft ? -1 : 1;

    private static Coat CoatOf(UnitSight unit) => unit.IsWreck ? Coat.Burnt : unit.IsEnemy ? Coat.Enemy : Coat.Own;

    private static GroupLook GroupLookOf(UnitSight unit, Stage stage) =>
        new(unit.Picture, CoatOf(unit), stage.Landscape, unit.Figures, unit.FacesLeft, unit.Shape == UnitShape.Soldiers, stage.Scale);

    private static PlaneLook PlaneLookOf(UnitSight unit, Stage stage, bool isShadow) =>
        new(unit.Picture, CoatOf(unit), stage.Landscape, isShadow, stage.Scale);

    /// <summary>Guns jump back when they fire; who is hit trembles.</summary>
    private static SKPoint ShakeOf(UnitSight unit)
    {
        var shake = SKPoint.Empty;
        // Recoil runs against the facing. The first 0.05 seconds reach the full 5 units, the rest
        // lead back to 0: after 0.035 seconds the gun is 3.3 units back, after 0.2 seconds about
        // 2.5.
        if (unit is { SinceShot: { } shot and < SecondsOfRecoil, Shape: UnitShape.Vehicles })
        {
            var share = shot / SecondsOfRecoil;
            // Back at once, forward slowly.
            shake.X -= DirectionOf(unit) * RecoilReach * (share < 0.15f ? share / 0.15f : (1 - share) / 0.85f);
        }
        if (unit.SinceHit is { } hit and < SecondsOfShake)
        {
            // The trembling dies away evenly: 2.6 units at the hit, 1.3 after 0.2 seconds, none at
            // 0.4. Different speeds for X and Y keep it from running along one line.
            var strength = 2.6f * (1 - hit / SecondsOfShake);
            shake += new SKPoint(MathF.Sin(hit * 90) * strength, MathF.Cos(hit * 71) * strength * 0.6f);
        }
        return shake;
    }

    /// <summary>A plane waits low over its cell, and flies high and large to its target.</summary>
    private void PaintPlane(UnitSight plane, SKPoint ground)
    {
        var isAway = plane.Heading is not null;
        // A waiting plane that faces left is turned by 180 degrees, not mirrored.
        var heading = plane.Heading ?? (plane.FacesLeft ? 180 : 0);
        var (height, size) = isAway ? (FlightHeight, 1) : (HoverHeight, PlaneSizeAtRest);
        // Who is shot down falls.
        if (plane.Burnt is { } burnt)
            height *= Math.Max(0, 1 - burnt * 8);
        // Burnt brings the height to 0 at 0.125: from 46, a Burnt of 0.0625 leaves 23. The
        // shadow's shift depends on the same height, so plane and shadow meet on the ground.
        var place = ground - new SKPoint(0, height);
        // Shadow first, then contrails, then the plane, so that each covers the one before. The
        // shadow lies 34.5 units to the right in flight and 12 at rest.
        Put(PlaneLookOf(plane, stage, isShadow: true), ground + new SKPoint(height * 0.75f, 0), 0.9f * size);
        if (isAway && !plane.IsWreck)
            PaintContrails(place, heading);
        Put(PlaneLookOf(plane, stage, isShadow: false), place, size);

        void Put(PlaneLook look, SKPoint middle, float stretch)
        {
            var (stamp, pixel) = (stage.Stamps.Get(look), brush.ToPixel(middle));
            brush.Canvas.Save();
            brush.Canvas.Translate(pixel.X, pixel.Y);
            // The transform given last acts first on the picture: it is turned, then flattened
            // from top to bottom. The other way round, the flattening would turn with the plane.
            brush.Canvas.Scale(stretch, stretch * PlaneFlatness);
            brush.Canvas.RotateDegrees(heading);
            brush.Canvas.DrawImage(stamp.Picture, stamp.Corner.X, stamp.Corner.Y, Paints.Smooth);
            brush.Canvas.Restore();
        }
    }

    private void PaintContrails(SKPoint plane, float heading)
    {
        // Y grows downwards, so the angle runs clockwise. Ahead is flattened like the plane, or
        // the trails would leave its axis on slanting headings.
        var (sin, cos) = MathF.SinCos(heading * MathF.PI / 180);
        var ahead = new SKPoint(cos, sin * PlaneFlatness);
        foreach (var side in new[] { -1, 1 })
        {
            // Each wing point lies 6 units behind the middle and 24 aside: heading 0 gives (-6,
            // 17.76) and (-6, -17.76). Six pieces of 36 make a trail of 216 units.
            var wing = plane + new SKPoint(-ahead.X * 6 - sin * side * 24, -ahead.Y * 6 + cos * side * 24 * PlaneFlatness);
            // Ever thinner pieces cost less than a line that fades.
            for (var i = 0; i < 6; i++)
                brush.Line(wing - Times(ahead, i * 36), wing - Times(ahead, (i + 1) * 36), _contrail.Fade(1 - i / 6f), 1.5f);
        }
        var engine = plane - Times(ahead, 44);
        brush.Puff(EffectPictures.Glow, engine, 15, 0.9f, shines: true);
        brush.Puff(EffectPictures.Spark, engine, 5, shines: true);
    }

    private static SKPoint Times(SKPoint way, float length) => new(way.X * length, way.Y * length);
}
