namespace Kestrava.Desktop.Map;

/// <summary>Keeps a stamp for each look for as long as it is in use.</summary>
internal sealed class StampStore<TLook>(Func<TLook, Stamp> paint) where TLook : notnull
{
    private const int CallsUntilSweep = 600;

    private readonly Dictionary<TLook, Entry> _stamps = [];
    private int _frame;

    public Stamp Get(TLook look)
    {
        if (!_stamps.TryGetValue(look, out var entry))
            _stamps[look] = entry = new Entry(paint(look));
        entry.LastUse = _frame;
        return entry.Stamp;
    }

    /// <summary>Called once a frame. Now and then it lets go of what was not seen since the last time.</summary>
    public void Advance()
    {
        if (++_frame % CallsUntilSweep != 0)
            return;
        foreach (var (look, entry) in _stamps)
        {
            if (entry.LastUse > _frame - CallsUntilSweep)
                continue;
            // Frames that still show it hold its pixels themselves.
            entry.Stamp.Picture.Dispose();
            _stamps.Remove(look);
        }
    }

    private sealed class Entry(Stamp stamp)
    {
        public Stamp Stamp => stamp;

        public int LastUse { get; set; }
    }
}
