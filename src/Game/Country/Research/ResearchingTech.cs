using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>A research under way. It counts the days of the calendar.</summary>
public sealed class ResearchingTech(TechTree techTree, TechConfig techConfig, ITimeService timeService, int days, int currentDay = 0)
{
    private int _currentDay = currentDay;

    public TechConfig techConfig { get; } = techConfig;

    /// <summary>Raised each day with the progress, from 0 to 1.</summary>
    public EventList<float> OnResearchingProggress { get; } = new();

    /// <summary>The progress, from 0 to 1.</summary>
    public float currentOccupationStepImg => _currentDay >= days ? 1 : _currentDay / (float)days;

    internal ResearchingTechData ToSaveData() => new() { techId = techConfig.techId, day = _currentDay, days = days };

    internal void Start() => timeService.NewDayEvent.Add(PassDay);

    internal void Stop() => timeService.NewDayEvent.Remove(PassDay);

    private void PassDay()
    {
        _currentDay++;
        OnResearchingProggress.Raise(currentOccupationStepImg);
        if (_currentDay >= days)
            techTree.FinishReseache(this, techConfig);
    }
}
