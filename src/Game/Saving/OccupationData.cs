using Kestrava.Game.Map;

namespace Kestrava.Game.Saving;

/// <summary>All occupied provinces of the world.</summary>
public sealed class OccupationData
{
    public List<OccupationProvinceData> occupationAllProvincesData = [];
}
