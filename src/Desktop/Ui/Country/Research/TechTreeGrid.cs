using Avalonia;
using Kestrava.Ui.Country;

namespace Kestrava.Desktop.Ui.Country;

/// <summary>Where each technology of a branch stands in the room that there is.</summary>
public sealed class TechTreeGrid
{
    private static readonly Size _largestCell = new(170, 152);
    private static readonly Size _gap = new(22, 10);

    private readonly Size _cell;
    private readonly double _top;

    public TechTreeGrid(IReadOnlyCollection<Tech> technologies, Size room)
    {
        var columns = 1 + technologies.Select(tech => tech.Column).DefaultIfEmpty().Max();
        var lines = 1 + technologies.Select(tech => tech.Line).DefaultIfEmpty().Max();
        _cell = new Size(
            Math.Min(_largestCell.Width, Math.Floor((room.Width + _gap.Width) / columns)),
            Math.Min(_largestCell.Height, Math.Floor((room.Height + _gap.Height) / lines)));
        _top = Math.Floor((room.Height + _gap.Height - lines * _cell.Height) / 2);
    }

    /// <summary>How far before a technology the lines to it turn.</summary>
    public static double Turn => _gap.Width / 2;

    public Rect Find(Tech tech) => new(
        tech.Column * _cell.Width, _top + tech.Line * _cell.Height, _cell.Width - _gap.Width, _cell.Height - _gap.Height);
}
