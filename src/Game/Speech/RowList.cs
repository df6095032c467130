using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Speech;

/// <summary>
/// A line of a list. It is filled before it is shown, so what never changes afterwards can be a plain property.
/// Its view takes a line <c>Part&lt;..&gt;</c> in the desktop's table.
/// </summary>
public abstract partial class Row : Component
{
    /// <summary>Views show it by <c>Classes.chosen="{Binding IsSelected}"</c>.</summary>
    [ObservableProperty]
    public partial bool IsSelected { get; set; }
}

/// <summary>
/// The rows of a list in a window or pop-up, of which at most one is selected. Views bind it as the items of an
/// ItemsControl. Refilling it makes new rows and ends the old ones.
/// </summary>
public sealed class RowList<TRow>(Component host) : ObservableCollection<TRow> where TRow : Row, new()
{
    private const int RowsPerFrame = 20;

    private TRow? _selected;
    private Routine? _filling;

    public TRow? Selected
    {
        get => _selected;
        set
        {
            if (_selected == value)
                return;
            _selected?.IsSelected = false;
            _selected = value;
            _selected?.IsSelected = true;
            OnPropertyChanged(new System.ComponentModel.PropertyChangedEventArgs(nameof(Selected)));
        }
    }

    /// <summary>Shows these records instead of the present rows: <c>Saves.Fill(saves, (row, save) => row.Init(save))</c>.</summary>
    public void Fill<TRecord>(IEnumerable<TRecord> records, Action<TRow, TRecord> fill)
    {
        Clear();
        foreach (var record in records)
            Append(record, fill);
    }

    /// <summary>The same for hundreds of records: the first rows come at once, the others with the next frames.</summary>
    public void FillSlowly<TRecord>(IEnumerable<TRecord> records, Action<TRow, TRecord> fill)
    {
        Clear();
        _filling = host.StartRoutine(AppendInPortions([.. records], fill));
    }

    /// <summary>Adds a row for one more record.</summary>
    public void Append<TRecord>(TRecord record, Action<TRow, TRecord> fill)
    {
        var row = SceneObject.With<TRow>(host.Owner);
        fill(row, record);
        Add(row);
    }

    protected override void ClearItems()
    {
        _filling?.Stop();
        Selected = null;
        TRow[] old = [.. this];
        base.ClearItems();
        foreach (var row in old)
            row.Owner.Destroy();
    }

    protected override void RemoveItem(int index)
    {
        var row = this[index];
        if (Selected == row)
            Selected = null;
        base.RemoveItem(index);
        row.Owner.Destroy();
    }

    private IEnumerator<Wait> AppendInPortions<TRecord>(TRecord[] records, Action<TRow, TRecord> fill)
    {
        foreach (var portion in records.Chunk(RowsPerFrame))
        {
            foreach (var record in portion)
                Append(record, fill);
            yield return Wait.Frame;
        }
    }
}
