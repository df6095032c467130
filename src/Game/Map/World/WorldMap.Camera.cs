using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

public sealed partial class WorldMap
{
    // At this very zoom the view stays what it was.
    private const float MaxModelEnable = 0.08f;

    /// <summary>The time of a flight for which nobody has asked for another.</summary>
    public const float UsualFlight = 1;

    public EventList OnChangeZoom => Camera.OnChangeZoom;

    /// <summary>The view is near enough for buildings and the models of armies.</summary>
    public bool isModelViewZoom { get; private set; }

    public bool ShowsBuildings => isModelViewZoom && _look.showBuildings && !ShowsOnlyLand;

    public float Zoom
    {
        get => Camera.Zoom;
        set => Camera.Zoom = value;
    }

    public void FlyTo(MapPoint point, float seconds = UsualFlight, float? zoom = null) => Camera.FlyTo(point, seconds, zoom);

    public void FlyToProvince(int index, float seconds = UsualFlight, float? zoom = null)
    {
        if (GetProvince(index) is { } province)
            Camera.FlyTo(province.Centre, seconds, zoom);
    }

    public void FlyToCountry(int index, float seconds = UsualFlight, float? zoom = null)
    {
        if (GetCountry(index) is { provinces.Count: > 0 } country)
            Camera.FlyTo(country.Centroid, seconds, zoom);
    }

    private void SwitchView()
    {
        if (Zoom != MaxModelEnable)
            isModelViewZoom = Zoom < MaxModelEnable;
    }
}
