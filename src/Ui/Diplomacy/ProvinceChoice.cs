using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Diplomacy;

/// <summary>A list of provinces of which the player chooses some, or with <paramref name="onlyOne"/> a single one.</summary>
public sealed class ProvinceChoice(Component window, Action onChanged, bool onlyOne = false)
{
    private readonly List<Province> _chosen = [];

    public RowList<ProvinceSlotUIForDiplomatic> Slots { get; } = new(window);

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<Province> Chosen => _chosen;

    public string Names => string.Join(", ", _chosen.Select(province => province.name));

    public void Offer(IEnumerable<Province> provinces)
    {
        _chosen.Clear();
        Slots.FillSlowly(provinces, (slot, province) => slot.Init(province, () => Toggle(slot)));
        onChanged();
    }

    private void Toggle(ProvinceSlotUIForDiplomatic slot)
    {
        var isChosen = !slot.IsSelected;
        if (onlyOne && isChosen)
        {
            _chosen.Clear();
            foreach (var other in Slots)
                other.IsSelected = false;
        }
        slot.IsSelected = isChosen;
        if (isChosen)
            _chosen.Add(slot.Province);
        else
            _chosen.Remove(slot.Province);
        onChanged();
    }
}

/// <summary>A province that can be asked for or given away.</summary>
public sealed class ProvinceSlotUIForDiplomatic : Row
{
    public Province Province { get; private set; } = null!;

    public string ProvinceName => Province.name;

    public AnimatedButton? Button { get; private set; }

    public void Init(Province province, Action toggle)
    {
        Province = province;
        Button = new AnimatedButton(this, toggle);
    }
}
