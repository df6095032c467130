namespace Kestrava.Engine.Geography;

/// <summary>
/// The water on which ships find their way: for each cell of the <see cref="MapGrid"/> the neighbours that can be
/// reached without touching land, and the straits and canals that are narrower than a cell.
/// </summary>
public sealed class SeaGrid
{
    /// <param name="links">For each cell one bit per direction that is open, in the order of <see cref="MapGrid.Directions"/>.</param>
    /// <param name="channels">Straits and canals, each as the line that ships follow.</param>
    public SeaGrid(byte[] links, IReadOnlyList<MapPoint[]> channels)
    {
        if (links.Length != MapGrid.CellCount)
            throw new ArgumentException($"A sea grid has {MapGrid.CellCount} cells, not {links.Length}.", nameof(links));
        Links = links;
        Channels = channels;
    }

    public byte[] Links { get; }

    public IReadOnlyList<MapPoint[]> Channels { get; }
}
