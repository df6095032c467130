/*
 * Plays a demonstration in which provinces pass from one country to another. The routine first
 * resets the map, then shows each province in turn with a blink and a growing line, and only
 * afterwards makes the transfers. Each wait hands control back to the frame loop, so Line and
 * IsTransferring can be read while it runs. TransferLine times its own growth from the moment it
 * is created.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>A line that grows from one place to another.</summary>
public sealed record TransferLine(MapPoint From, MapPoint To)
{
    private const float SecondsToDraw = 2.5f;

    /// <summary>
    /// Each line has its own start, which also counts in the record's equality: two lines between
    /// the same places but begun at different times differ.
    /// </summary>
    private readonly double _start = Clock.RealTime;

    /// <summary>How much of it can be seen, from 0 to 1.</summary>
    public float Drawn => Math.Min(1, (float)(Clock.RealTime - _start) / SecondsToDraw);
}

public sealed partial class ProvinceMerge
{
    private const string Giver = "Germany";
    private const string Taker = "Poland";

    private static readonly string[] _given = ["Brandenburg", "Mecklenburg-Vorpommern", "Saxony-Anhalt", "Saxony", "Thuringia"];

    /// <summary>The demonstration runs.</summary>
    [ObservableProperty]
    public partial bool IsTransferring { get; private set; }

    /// <summary>Where the land goes that is being shown.</summary>
    public TransferLine? Line { get; private set; }

    /// <summary>Shows how provinces change hands.</summary>
    private IEnumerator<Wait> TransferProvinces()
    {
        const float Near = 0.04f;
        // Undoes an earlier run, which would have left the provinces with the taker, and also
        // drops moved land and the selection.
        ResetMap();
        if (FindCountry(Taker) is not { } taker || FindCountry(Giver) is not { } giver)
        {
            Tell($"This map has no {Giver} that could give land to {Taker}.");
            yield break;
        }
        IsTransferring = true;
        // Looked up once, before the transfers. A missing name stays in the list with null: the
        // show skips it, and the last loop logs it as an error.
        var provinces = _given.Select(name => (Name: name, Province: giver.provinces.FirstOrDefault(province => province.name == name))).ToList();
        // If the first province is missing, the flight goes to province 0.
        _map.FlyToProvince(provinces[0].Province?.Index ?? 0, 1, Near);
        yield return Wait.Seconds(1);
        foreach (var (name, province) in provinces)
        {
            if (province is null)
                continue;
            Tell($"{name} goes to {Taker}.");
            Blink(province.Index, Signal.White, Signal.Red, 2, 5);
            Line = new TransferLine(province.Centre, taker.Centroid);
            // The line is complete after 2.5 seconds, so it stands whole for the last half second.
            yield return Wait.Seconds(3);
        }
        Line = null;
        foreach (var (name, province) in provinces)
        {
            if (province is null || !_map.TransferProvince(province.Index, taker.Index))
                Log.Error($"Could not transfer province {name} to {Taker}.");
        }
        _map.FlyToCountry(taker.Index, 1, Near);
        _map.BlinkCountry(taker, Signal.White, Signal.Green, 2, 0.15f);
        IsTransferring = false;
        Tell("Done.");
    }

    private MapCountry? FindCountry(string name) => _map.Countries.FirstOrDefault(country => country.name == name);
}
