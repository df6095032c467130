using Kestrava.Game.Country;

namespace Kestrava.Game.Map;

/// <summary>The provinces of others that the player's armies hold.</summary>
public sealed partial class MapGameController
{
    public OccupiedProvinces occupiedProvinces { get; }

    /// <summary>The player's army has taken the province.</summary>
    public void PlayerOccupatedProvince(int provinceIndex)
    {
        if (map.GetProvince(provinceIndex) is { } province)
            occupiedProvinces.Take(province, map.Game!);
    }

    /// <summary>Gives a country back what the player holds of it.</summary>
    public void RemoveOccupatedProvince(int countryIndex) => occupiedProvinces.GiveBack(countryIndex, map.Game!);
}
