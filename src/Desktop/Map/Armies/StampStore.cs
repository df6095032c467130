namespace Kestrava.Desktop.Map;

/// <summary>All that decides what a small picture looks like. Equal looks share their picture.</summary>
internal interface ILook
{
    Stamp Paint();
}

/// <summary>Keeps the stamps of all looks that are in use.</summary>
internal sealed class StampStore
{
    private const int FramesUntilSweep = 600;

    private readonly Dictionary<ILook, Entry> _stamps = [];
    private int _frame;

    public Stamp Get(ILook look)
    {
        if (!_stamps.TryGetValue(look, out var entry))
            _stamps[look] = entry = new Entry(look.Paint());
        entry.LastUse = _frame;
        return entry.Stamp;
    }

    /// <summary>Called once a frame. Now and then it lets go of what was not seen since the last time.</summary>
    public void Advance()
    {
        if (++_frame % FramesUntilSweep != 0)
            return;
        foreach (var (look, entry) in _stamps)
        {
            if (entry.LastUse > _frame - FramesUntilSweep)
                continue;
            // Frames that still show it hold its pixels themselves.
            entry.Stamp.Picture.Dispose();
            _stamps.Remove(look);
        }
    }

    public void Clear()
    {
        foreach (var entry in _stamps.Values)
            entry.Stamp.Picture.Dispose();
        _stamps.Clear();
    }

    private sealed class Entry(Stamp stamp)
    {
        public Stamp Stamp => stamp;

        public int LastUse { get; set; }
    }
}
