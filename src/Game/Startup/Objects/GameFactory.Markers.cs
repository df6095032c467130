using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Startup;

/// <summary>The signs of buildings on the map.</summary>
public sealed partial class GameFactory
{
    private const int DaysWhileLearning = 2;

    public GameMarker? CreateMarker(Province? province, MapPoint mapPosition, BuildingConfig buildingConfig, bool isNew)
    {
        if (buildingConfig.buildingFocus is not (BuildingFocus.Military or BuildingFocus.Effect))
            return null;
        var marker = services.Assets.Instantiate(buildingConfig.markerTemplate).GetComponent<GameMarker>()!;
        var isLearning = services.Tutorial.IsTutorial || services.Tutorial.isHintFirstTime;
        marker.Init(province, mapPosition, buildingConfig, isNew, isLearning ? DaysWhileLearning : buildingConfig.dayBuild);
        return marker;
    }
}
