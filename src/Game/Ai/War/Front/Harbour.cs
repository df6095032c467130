using Kestrava.Engine.Geography;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>Where armies go aboard and ashore.</summary>
/// <param name="Pier">Where the fleet lies.</param>
/// <param name="Shore">Where the soldiers stand.</param>
internal sealed record Harbour(Province Province, MapPoint Pier, MapPoint Shore)
{
    /// <summary>Nothing if the province has no port, or if troops would go ashore next door.</summary>
    public static Harbour? Of(Province province, GameWorld world) =>
        province.Shape.SeaPoint is { } pier
        && world.Map.Shapes.FindShore(pier, ArmyBase.KmToDesant) is { } shore
        && world.Map.ProvinceAt(shore) == province
            ? new Harbour(province, pier, shore)
            : null;
}
