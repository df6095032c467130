namespace Kestrava.Engine.Geography;

/// <summary>What never changes about a province: its land and where things stand on it.</summary>
public sealed class ProvinceShape
{
    public required int Index { get; init; }

    public required string Name { get; init; }

    /// <summary>A point well inside the land, out of lakes.</summary>
    public required MapPoint Centre { get; init; }

    /// <summary>The distance from the centre, on the plane, within which everything is the province's own land.</summary>
    public required float InnerRadius { get; init; }

    /// <summary>Where ships lie off the port; none where there is no coast worth one.</summary>
    public required MapPoint? SeaPoint { get; init; }

    /// <summary>The connected pieces, the largest first. Province 0 has none.</summary>
    public required IReadOnlyList<LandPart> Parts { get; init; }

    public bool CanHavePort => SeaPoint is not null;

    public float AreaKm2 { get; internal set; }

    public MapBox Box { get; internal set; } = MapBox.Empty;

    /// <summary>The provinces with a common land border, in the order met along the rings.</summary>
    public IReadOnlyList<int> Neighbours { get; internal set; } = [];

    public override string ToString() => $"{Index} {Name}";
}
