using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Map;

/// <summary>A world of five provinces and three countries.</summary>
internal static class TinyMap
{
    private static readonly World _world = TinyWorld.Draw("abcd", "...e");

    /// <summary>a and b belong to country 1, c and d to country 2, e to country 3.</summary>
    public static WorldMap Start()
    {
        var map = WorldMap.Create(_world, [new(0, "", ""), new(1, "Alpha", "Europe"), new(2, "Beta", "Europe"), new(3, "Gamma", "Asia")]);
        map.StartPeriod([.. new[] { 0, 1, 1, 2, 2, 3 }.Select((owner, index) => new PeriodProvince
        {
            Owner = owner,
            Population = 100 * index,
            GDP = 1.5f,
            Motherland = 2,
            Terrain = index == 1 ? "Hills" : null,
            Buildings = index == 1 ? [new StartBuilding("Airport", 1)] : [],
        })]);
        return map;
    }
}
