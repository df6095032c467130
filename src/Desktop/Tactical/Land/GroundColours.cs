using System.Numerics;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>A point of the ground, as much of it as decides its colour.</summary>
/// <param name="X">Its place on the flat board.</param>
/// <param name="Y">Its place on the flat board.</param>
/// <param name="Kinds">How much there is of a hill, of water, of a wood.</param>
/// <param name="Slope">How steeply it rises to the right and to the front.</param>
/// <param name="Shadow">How deep it lies in the shadow of higher ground, from 0 to 1.</param>
/// <param name="Cover">The field or road on it.</param>
internal readonly record struct GroundPoint(float X, float Y, Vector3 Kinds, Vector2 Slope, float Shadow, SKColor Cover);

/// <summary>Mixes the colours of the ground: soil, rock, fields, water, light, the shadows of clouds, and haze far away.</summary>
internal sealed class GroundColours(Landscape landscape)
{
    // Where the water's edge lies between the dry bank and the middle of the river.
    private const float Waterline = 0.47f;

    private readonly Vector3 _low = landscape.LowGround.ToVector();
    private readonly Vector3 _high = landscape.HighGround.ToVector();
    private readonly Vector3 _dry = landscape.DryGround.ToVector();
    private readonly Vector3 _rock = landscape.Rock.ToVector();
    private readonly Vector3 _woodFloor = landscape.WoodFloor.ToVector();
    private readonly Vector3 _bank = landscape.Bank.ToVector();
    private readonly Vector3 _deep = landscape.DeepWater.ToVector();
    private readonly Vector3 _shallow = landscape.ShallowWater.ToVector();
    private readonly Vector3 _sun = landscape.Sun.ToVector();
    private readonly Vector3 _shade = landscape.Shade.ToVector();
    private readonly Vector3 _haze = landscape.Haze.ToVector();

    public Vector3 At(in GroundPoint point)
    {
        var (x, y, river) = (point.X, point.Y, point.Kinds.Y);
        var tone = NoiseTile.Rough.At(x * 0.85f, y * 1.2f);
        var colour = Light(Soil(point, tone), point);
        if (river > 0.2f)
        {
            colour = Pigment.Mix(colour, _bank, Math.Min(1, (river - 0.2f) * 4) * 0.85f);
            var depth = river + tone * 0.17f - Waterline;
            if (depth > 0)
                colour = Pigment.Mix(colour, landscape.IsFrozen ? Ice(x, y, depth, tone) : Water(x, y, depth), depth * 20);
        }
        var cloud = Math.Clamp(NoiseTile.Soft.At(x * 0.42f + 310, y * 0.7f + 40) * 1.6f - 0.12f, 0, 0.5f);
        colour = Pigment.Mix(colour, _shade, cloud * (0.4f - 0.25f * point.Kinds.X));
        var distance = Math.Clamp((176 - y) / 96, 0, 1);
        return Pigment.Mix(colour, _haze, distance * distance * 0.92f);
    }

    private Vector3 Soil(in GroundPoint point, float tone)
    {
        var (x, y, hill, wood) = (point.X, point.Y, point.Kinds.X, point.Kinds.Z);
        var colour = Pigment.Mix(_low, _high, 0.48f + 0.55f * (NoiseTile.Soft.At(x * 0.8f + 200, y * 1.1f) + tone));
        colour = Pigment.Mix(colour, _dry, Math.Min(0.7f, tone * 1.5f - 0.3f + hill * 0.35f));
        colour = Pigment.Mix(colour, _woodFloor, Math.Min(0.9f, wood * (1.1f + tone * 0.5f)));
        colour = Pigment.Mix(colour, _rock, Math.Clamp((point.Slope.Length() - 0.5f + tone * 0.5f) * 1.8f, 0, 0.5f) * hill);
        // Fields and roads end at woods and hills.
        var room = (1 - Math.Clamp(wood * 1.6f - 0.2f, 0, 1) * 0.8f) * (1 - Math.Clamp(hill * 2 - 0.3f, 0, 0.85f));
        colour = Pigment.Mix(colour, point.Cover.ToVector(), point.Cover.Alpha / 255f * room);
        return colour * (1 + NoiseTile.Rough.At(x * 3.1f, y * 4.3f) * 0.075f * landscape.Grain + hill * 0.1f);
    }

    /// <summary>Light comes from the left and a little from behind.</summary>
    private Vector3 Light(Vector3 colour, in GroundPoint point)
    {
        var light = Math.Clamp(point.Slope.X * 1.55f + point.Slope.Y * 0.62f, -1, 1);
        light = Math.Min(light, point.Shadow > 0 ? -point.Shadow : 1);
        return light > 0
            ? Pigment.Mix(colour, (_sun + colour * 1.35f) / 2, light * 0.8f)
            : Pigment.Mix(colour, _shade * 0.45f + colour * 0.231f, -light * 0.85f);
    }

    private Vector3 Water(float x, float y, float depth)
    {
        var deep = Math.Min(1, depth / 0.42f);
        var colour = Pigment.Mix(Pigment.Mix(_shallow, _bank, 0.25f), _deep, deep * 0.95f);
        var gleam = Math.Clamp(NoiseTile.Rough.At(x * 1.3f + y * 0.3f, y * 5.2f) * 1.3f - 0.16f, 0, 1);
        colour = Pigment.Mix(colour, Pigment.Mix(_shallow, _sun, 0.35f), gleam * 0.75f * deep);
        return depth < 0.06f ? Pigment.Mix(colour, _sun, 0.35f) : colour;
    }

    private Vector3 Ice(float x, float y, float depth, float tone)
    {
        var deep = Math.Min(1, depth / 0.42f);
        var colour = Pigment.Mix(Pigment.Mix(_shallow, _deep, deep * 0.7f), _bank, Math.Min(0.85f, tone * 2.2f + 0.1f));
        if (MathF.Abs(NoiseTile.Rough.At(x * 1.1f + 30, y * 1.6f)) < 0.02f)
            colour = Pigment.Mix(colour, _deep, 0.6f);
        return depth < 0.06f ? Pigment.Mix(colour, _sun, 0.5f) : colour;
    }
}
