using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The name of a country in one line or in two, ready to be bent along its land. Sizes are multiples of the height of
/// its capitals.
/// </summary>
internal sealed class NameText : IDisposable
{
    private const float LineDistance = 1.5f;

    // On a bend the letters of two short lines would lean into each other.
    private const float WidestBlock = 8;

    private readonly string _name;
    private readonly Lettering[] _lines;

    private NameText(string name, params string[] lines)
    {
        _name = name;
        _lines = [.. lines.Select(line => new Lettering(Languages.CultureOfPlayer.TextInfo.ToUpper(line)))];
        Width = _lines.Max(line => line.Width);
        Gaps = _lines.Max(line => line.Gaps);
    }

    public float Width { get; }

    public float Height => 1 + (_lines.Length - 1) * LineDistance;

    /// <summary>Two short lines that stand straight, wherever the land bends.</summary>
    public bool IsBlock => _lines.Length > 1 && Width < WidestBlock;

    /// <summary>The places between letters where room can be added.</summary>
    public int Gaps { get; }

    public static NameText OneLine(string name) => new(name, name);

    /// <summary>Long names break into two lines where that lets them stand larger.</summary>
    public static IReadOnlyList<NameText> VersionsOf(string name)
    {
        var breaks = Enumerable.Range(0, name.Length).Where(i => name[i] == ' ').ToList();
        if (breaks.Count == 0)
            return [OneLine(name)];
        var middle = breaks.MinBy(i => Math.Abs(i - name.Length / 2f));
        return [OneLine(name), new NameText(name, name[..middle], name[(middle + 1)..])];
    }

    /// <summary>Puts the letters along a line.</summary>
    /// <param name="country">Whose name it is.</param>
    /// <param name="size">The height of capitals.</param>
    /// <param name="length">The length that the widest line may fill.</param>
    /// <param name="widestSpacing">The most room to add between two letters.</param>
    /// <param name="locate">Gives place and direction, in radians, at a distance from the text's middle.</param>
    public NamePlace Place(int country, float size, float length, float widestSpacing, Func<float, (SKPoint Place, float Angle)> locate)
    {
        var spacing = Gaps == 0 ? 0 : Math.Clamp((length - Width * size) / Gaps, 0, widestSpacing);
        var (letters, boxes) = (new SKPath(), new List<SKRect>());
        for (var i = 0; i < _lines.Length; i++)
        {
            var below = (i - (_lines.Length - 1) / 2f) * LineDistance * size;
            _lines[i].Write(letters, boxes, size, spacing, distance =>
            {
                var (place, angle) = locate(distance);
                var (sin, cos) = MathF.SinCos(angle);
                return (new SKPoint(place.X - sin * below, place.Y + cos * below), angle);
            });
        }
        return new NamePlace(country, _name, letters, boxes, size);
    }

    public void Dispose()
    {
        foreach (var line in _lines)
            line.Dispose();
    }
}
