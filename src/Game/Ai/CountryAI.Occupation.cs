using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>The provinces of others that the country's armies hold.</summary>
public sealed partial class CountryAI
{
    public OccupiedProvinces occupiedProvinces { get; }

    /// <summary>The country's army has taken the province.</summary>
    public void AIOccupattedProvince(int provinceIndex)
    {
        if (_world.Map.GetProvince(provinceIndex) is { } province)
            occupiedProvinces.Take(province, _world);
    }
}
