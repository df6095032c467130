namespace Kestrava.Game.Map;

/// <summary>A province that a foreign army holds, as saves know it.</summary>
public sealed class OccupationProvinceData
{
    public int provinceIndex;

    /// <summary>The country to which the province belonged when it was taken.</summary>
    public int occupatedCountryIndex;
}
