using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>A province before it has its number.</summary>
/// <param name="Regions">The codes of the regions whose land it has; a cut region gives land to several.</param>
/// <param name="RegionName">The name of the main region.</param>
/// <param name="IsWhole">Whether it is that region, give or take some smaller ones.</param>
/// <param name="Owners">Who holds it in each period.</param>
/// <param name="Land">Its land in full detail, with every point of its neighbours' borders.</param>
public sealed record Province(string[] Regions, string RegionName, bool IsWhole, Owners Owners, Geometry Land);
