namespace Kestrava.Game.Core;

/// <summary>A colour with channels from 0 to 1, as the look of the map is set and stored.</summary>
public record struct Rgba(float r, float g, float b, float a)
{
    public float r = r, g = g, b = b, a = a;

    public static Rgba From(Rgba32 colour) => new(colour.r / 255f, colour.g / 255f, colour.b / 255f, colour.a / 255f);
}

/// <summary>A colour with channels from 0 to 255, as countries carry it.</summary>
public record struct Rgba32(byte r, byte g, byte b, byte a = 255)
{
    public byte r = r, g = g, b = b, a = a;
}
