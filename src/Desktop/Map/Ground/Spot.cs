namespace Kestrava.Desktop.Map;

/// <summary>One point of the earth's surface.</summary>
internal struct Spot
{
    /// <summary>The colour of what grows or lies there, each channel already multiplied with <see cref="Cover"/>.</summary>
    public byte Blue, Green, Red;

    /// <summary>How much of a country's colour that hides from near, of 255.</summary>
    public byte Cover;

    /// <summary>How it faces the light, in 64ths: below 0 it lies in the shadow.</summary>
    public short Light;

    /// <summary>How mountainous it is, of 255.</summary>
    public byte Ruggedness;

    /// <summary>How much of it is tilled, of 127; below 0, how much of it is dunes.</summary>
    public sbyte Fields;

    /// <summary>How densely trees stand, of 255.</summary>
    public byte Woods;

    /// <summary>How much eternal ice lies there, of 255.</summary>
    public byte Ice;
}
