using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>A place in a province where one thing at a time is made, day by day.</summary>
public abstract class ProvinceSlot(Province province)
{
    private int _dayCounter;
    private int _dayBilding = 1;
    private bool _isCounting;

    public BuildingSlotState BuildingSlotState { get; private protected set; }

    /// <summary>How far the work has come, from 0 to 1; for a developing slot, how near its opening is.</summary>
    public float currentOccupationStepImg { get; private protected set; }

    /// <summary>Days of work that are left; 0 where none goes on.</summary>
    public int DaysLeft => _isCounting ? _dayBilding - _dayCounter : 0;

    /// <summary>Raised on each day of work with the progress reached.</summary>
    public EventList<float> OnBuildingProggress { get; } = new();

    /// <summary>Work goes on in the slot or waits for its turn.</summary>
    public bool IsOrdered => BuildingSlotState is BuildingSlotState.BuildingConstructionState or BuildingSlotState.BuildQueue;

    public Province Province { get; } = province;

    /// <summary>What the order has cost. It comes back if the province is lost before the work begins.</summary>
    public List<ResourceValueSimple> Paid { get; internal set; } = [];

    /// <summary>What is ordered here.</summary>
    public abstract LocalizedText NameOfOrder { get; }

    /// <summary>Nothing is left to wait for.</summary>
    protected virtual bool IsDone => _dayCounter >= _dayBilding;

    /// <summary>Ends the order, whether it waits or is being carried out. Nothing is paid back.</summary>
    internal abstract void CallOff();

    /// <summary>Stops the work without finishing or clearing it: its game ends.</summary>
    internal void StopCounting()
    {
        if (_isCounting)
            Province.Game?.Time.NewDayEvent.Remove(CountTime);
        _isCounting = false;
        _dayCounter = 0;
        currentOccupationStepImg = 0;
    }

    protected void StartCounting(int days) => GoOnCounting(days, Math.Max(days, 1));

    /// <summary>Goes on with work that a saved game tells of.</summary>
    protected void GoOnCounting(int days, int daysLeft)
    {
        StopCounting();
        _dayBilding = Math.Max(days, daysLeft);
        _dayCounter = _dayBilding - daysLeft;
        currentOccupationStepImg = (float)_dayCounter / _dayBilding;
        _isCounting = true;
        Province.Game?.Time.NewDayEvent.Add(CountTime);
    }

    protected abstract void FinishedBuilding();

    private void CountTime()
    {
        _dayCounter++;
        currentOccupationStepImg = (float)_dayCounter / _dayBilding;
        OnBuildingProggress.Raise(currentOccupationStepImg);
        if (IsDone)
            FinishedBuilding();
    }
}
