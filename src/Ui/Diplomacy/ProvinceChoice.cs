using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Diplomacy;

/// <summary>A list of provinces of which the player chooses some, or with <paramref name="onlyOne"/> a single one.</summary>
public sealed class ProvinceChoice(Component window, Action onChanged, bool onlyOne = false)
{
    private readonly List<Province> _chosen = [];
    private IReadOnlyList<Province> _offered = [];

    public RowList<ProvinceSlotUIForDiplomatic> Slots { get; } = new(window);

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<Province> Chosen => _chosen;

    public string Names => string.Join(Texts.Comma, _chosen.Select(province => province.name));

    /// <summary>Whether a country can give a province away. While foreign troops hold it, that would drive them out for nothing.</summary>
    public static bool IsFree(Province province, ICountry owner) =>
        province.countryIndex == owner.CountryIndex && !province.ProvinceOccupation.isOccupied;

    /// <summary>Whoever asks for land wants what lies next to his own.</summary>
    public static IEnumerable<Province> NearestFirst(IEnumerable<Province> provinces, ICountry taker) => provinces.OrderBy(province =>
        taker.provinces.Select(own => own.Centre.PlaneDistanceSquared(province.Centre)).DefaultIfEmpty().Min());

    public void Offer(IEnumerable<Province> provinces)
    {
        _offered = [.. provinces];
        _chosen.Clear();
        Slots.FillSlowly(_offered, (slot, province) =>
        {
            slot.Init(province, () => Toggle(province));
            slot.IsSelected = _chosen.Contains(province);
        });
        onChanged();
    }

    /// <summary>Chooses a province or gives it back, if it is in the list.</summary>
    public void Toggle(Province province)
    {
        if (!_offered.Contains(province))
            return;
        if (!_chosen.Remove(province))
        {
            if (onlyOne)
                _chosen.Clear();
            _chosen.Add(province);
        }
        ShowChosen();
    }

    public void ChooseAll()
    {
        _chosen.AddRange(_offered.Except(_chosen).ToList());
        ShowChosen();
    }

    private void ShowChosen()
    {
        foreach (var slot in Slots)
            slot.IsSelected = _chosen.Contains(slot.Province);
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
