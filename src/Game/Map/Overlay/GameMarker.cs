using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

public enum MarkerState
{
    Construction,
    Builded,
}

/// <summary>The sign of a building on the map. While the building goes up, a crane stands there.</summary>
public sealed class GameMarker : MapItem
{
    private const float SmallScale = 0.0001f;
    private const float NuclearScale = 0.0003f;

    /// <summary>Stands where something is being built.</summary>
    public static Sprite Crane { get; } = new(SpriteCategory.UI, "message_building");

    private ITimeService? _timeService;
    private Province? _port;
    private (MapPoint Shore, float Heading)? _pier;
    private Sprite? _buildingImage;
    private int _dayCounter;

    public MapPoint Position { get; private set; }

    /// <summary>What the map shows now.</summary>
    public Sprite? Sprite => markerState == MarkerState.Construction ? Crane : _buildingImage;

    /// <summary>The size on the map.</summary>
    public float Scale { get; private set; } = SmallScale;

    /// <summary>Where a shipyard meets the water, and in which direction that lies, in degrees clockwise from north.</summary>
    public (MapPoint Shore, float Heading)? Pier => _pier ??= _port is { Shape.SeaPoint: { } sea } ? FindShore(sea) : null;

    public MarkerState markerState { get; private set; }

    /// <summary>The days for which the crane stands.</summary>
    public int dayBilding { get; private set; }

    public void Init(Province? province, MapPoint mapPosition, BuildingConfig buildingConfig, bool isNew, int dayBuild)
    {
        _timeService = province?.Game?.Time;
        _buildingImage = buildingConfig.buildingImg;
        dayBilding = Math.Max(1, (int)((province?.GetConstructionBuildTimeCoef() ?? 1) * dayBuild));
        Position = mapPosition;
        _port = buildingConfig.buildingType == BuildingType.Shipyard ? province : null;
        Scale = buildingConfig.buildingType == BuildingType.NuclearEffect ? NuclearScale : SmallScale;
        if (isNew)
            StartConstruction();
        else
            FinishConstruction();
    }

    /// <summary>Counts the days from now on, also for a building that had to wait for its turn.</summary>
    public void StartConstruction() => StartConstruction(dayBilding);

    /// <summary>Goes on with a construction that has so many days left.</summary>
    public void StartConstruction(int daysLeft)
    {
        AwaitConstruction();
        _timeService?.NewDayEvent.Add(CountTime);
        _dayCounter = dayBilding - daysLeft;
    }

    /// <summary>The crane stands there already, but other work comes first.</summary>
    public void AwaitConstruction()
    {
        LeaveCalendar();
        markerState = MarkerState.Construction;
    }

    /// <summary>Takes the sign off the map.</summary>
    public void DestroyGameMarker()
    {
        if (IsAlive)
            Owner.Destroy();
    }

    protected override void OnDestroyed()
    {
        LeaveCalendar();
        base.OnDestroyed();
    }

    /// <summary>The first land on the way from the ships to the province's centre, which may lie behind a lagoon.</summary>
    private (MapPoint Shore, float Heading) FindShore(MapPoint sea)
    {
        const int Steps = 60;
        var centre = _port!.Centre;
        var step = Enumerable.Range(1, Steps).FirstOrDefault(step => Map?.Shapes.IsLand(sea.Towards(centre, (float)step / Steps)) == true, Steps);
        return (sea.Towards(centre, (float)step / Steps), centre.HeadingTo(sea));
    }

    private void CountTime()
    {
        _dayCounter++;
        if (_dayCounter >= dayBilding)
            FinishConstruction();
    }

    private void FinishConstruction()
    {
        LeaveCalendar();
        markerState = MarkerState.Builded;
    }

    private void LeaveCalendar() => _timeService?.NewDayEvent.Remove(CountTime);
}
