/*
 * Writes the numbers 0 to 9 as JSON into an attribute of one country, reads them back, and logs
 * the text and the count, 10. The first press makes a map for this, later ones use it again, and
 * it is destroyed together with the button.
 */
using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Workshop.Playground;

/// <summary>A button that opens nothing: it tries how a country keeps a list among its attributes.</summary>
public sealed class OpenWindowButton : Component
{
    private WorldMap? _map;

    public OpenWindowButton() => Button = new AnimatedButton(this, Open);

    public AnimatedButton Button { get; }

    public void Open()
    {
        _map ??= MakeHiddenMap();
        // First throws if the map has no country of this name.
        var attributes = _map.Countries.First(country => country.name == "Canada").Attributes;
        attributes["List"] = JsonSerializer.Serialize(Enumerable.Range(0, 10));
        Log.Info($"List = {attributes["List"]}");
        Log.Info($"{JsonSerializer.Deserialize<List<int>>(attributes["List"])!.Count}");
    }

    protected override void OnDestroyed() => _map?.Owner.Destroy();

    private static WorldMap MakeHiddenMap()
    {
        var map = WorldMap.Create(World.Shared, CountryEntry.ReadAll());
        map.Owner.SetActive(false);
        return map;
    }
}
