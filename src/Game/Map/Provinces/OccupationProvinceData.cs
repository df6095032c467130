namespace Kestrava.Game.Map;

/// <summary>A province that a foreign army holds.</summary>
public sealed class OccupationProvinceData
{
    public int provinceIndex;

    /// <summary>In the list of an occupier, the country to which the province belonged when it was taken; in a saved game, the occupier.</summary>
    public int occupatedCountryIndex;
}
