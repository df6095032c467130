/*
 * Gives the tool its keyboard commands. Press collects letters between frames, and ObeyKeys,
 * called at the start of OnFrame, runs one action from the table and forgets the rest. O and P
 * walk through the provinces of the selected country, using the list that Select fills and Move
 * shortens. The other keys save, load, move a given province or write lists to the log.
 */
using Kestrava.Engine;

namespace Kestrava.Workshop.Provinces;

public sealed partial class ProvinceMerge
{
    private readonly (char Key, Action Act)[] _keys;
    private readonly HashSet<char> _pressed = [];
    /// <summary>
    /// Position in _countryProvinces; -1 means that the walk has not begun, so the first O shows
    /// entry 0.
    /// </summary>
    private int _iteratedIndex = -1;

    /// <summary>A key of the keyboard, by its letter.</summary>
    public void Press(char key) => _pressed.Add(key);

    /// <summary>
    /// O wraps round and P stops at the start: with three provinces O gives 0, 1, 2, 0, while P
    /// from 0 stays at 0.
    /// </summary>
    private (char Key, Action Act)[] FillKeys() =>
    [
        ('W', MoveKnownProvince),
        ('E', () => Tell($"provinces {_map.Provinces.Count}")),
        ('S', SaveAllData),
        ('L', LoadAllData),
        ('Q', ListKnownCountry),
        ('O', () => Iterate(_iteratedIndex < _countryProvinces.Count - 1 ? _iteratedIndex + 1 : 0)),
        ('P', () => Iterate(Math.Max(0, _iteratedIndex - 1))),
        ('A', ListCountries),
    ];

    /// <summary>Of several keys in one frame only the first of the table acts.</summary>
    private void ObeyKeys()
    {
        // For a letter outside the table the default entry has a null Act, and nothing is run.
        if (_pressed.Count > 0)
            _keys.FirstOrDefault(entry => _pressed.Contains(entry.Key)).Act?.Invoke();
        _pressed.Clear();
    }

    private void Iterate(int index)
    {
        // With no country selected O and P still ask for entry 0, which does not exist.
        if (_countryProvinces.Count == 0)
            return;
        _iteratedIndex = index;
        var province = _countryProvinces[index];
        Log.Info($"iteratedIndex: {index} MaxIndex: {_countryProvinces.Count}");
        Blink(province.Index, Signal.Green, Signal.Grey, 2, 1);
        _map.FlyToProvince(province.Index, 0.1f, 0.02f);
        Tell($"{province.name} index: {province.Index} owner: {province.countryIndex}");
    }

    private void MoveKnownProvince()
    {
        const int Target = 965;
        const int Source = 967;
        Log.Info($"provinces {_map.Provinces.Count}");
        // HasLand also rejects numbers beyond the map's provinces, so it must come before the
        // lookups below.
        if (!Land.HasLand(Target) || !Land.HasLand(Source))
            Tell($"There are no provinces {Source} and {Target} to be joined.");
        else if (Move(_map.Provinces[Source].Regions[0], Target))
            Tell($"Province {Source} has gone into {_map.Provinces[Target].name}.");
    }

    private void ListKnownCountry()
    {
        const int Index = 100;
        if (_map.GetCountry(Index) is not { } country)
        {
            Tell($"There is no country {Index}.");
            return;
        }
        foreach (var province in country.provinces)
            Log.Info($"{province.name} provIndex {province.Index}");
        Tell($"The provinces of {country.name} are listed in the log.");
    }

    private void ListCountries()
    {
        foreach (var country in _map.Countries)
            Log.Info($"{country.name} {country.Index}");
        Tell("The countries are listed in the log.");
    }
}
