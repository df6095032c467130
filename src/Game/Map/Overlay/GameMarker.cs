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
    private const float SMALLMARKER = 0.0001f;
    private const float NUCLEARMARKER = 0.0003f;

    private static readonly Sprite _crane = new(SpriteCategory.UI, "message_building");

    private ITimeService? _timeService;
    private Sprite? _buildingImage;
    private int _dayCounter;

    public MapPoint Position { get; private set; }

    /// <summary>What the map shows now.</summary>
    public Sprite? Sprite => markerState == MarkerState.Construction ? _crane : _buildingImage;

    /// <summary>The size on the map.</summary>
    public float Scale { get; private set; } = SMALLMARKER;

    public MarkerState markerState { get; private set; }

    /// <summary>The days for which the crane stands.</summary>
    public int dayBilding { get; private set; }

    public void Init(Province province, MapPoint mapPosition, BuildingConfig buildingConfig, bool isNew, int dayBuild)
    {
        _timeService = province.Game?.Time;
        _buildingImage = buildingConfig.buildingImg;
        dayBilding = Math.Max(1, (int)(province.GetConstructionBuildTimeCoef() * dayBuild));
        Position = mapPosition;
        Scale = buildingConfig.buildingType == BuildingType.NuclearEffect ? NUCLEARMARKER : SMALLMARKER;
        if (isNew)
            StartConstruction();
        else
            FinishConstruction();
    }

    /// <summary>Counts the days from now on, also for a building that had to wait for its turn.</summary>
    public void StartConstruction()
    {
        LeaveCalendar();
        _timeService?.NewDayEvent.Add(CountTime);
        _dayCounter = 0;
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
