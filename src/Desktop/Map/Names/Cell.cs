namespace Kestrava.Desktop.Map;

/// <summary>A place on the <see cref="LandGrid"/>.</summary>
internal readonly record struct Cell(short X, short Y);

/// <summary>What a name would stand on.</summary>
internal enum Footing
{
    Own,
    Sea,
    Taken,
}
