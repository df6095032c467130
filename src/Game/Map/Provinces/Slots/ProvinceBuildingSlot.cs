using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Holds at most one building of a province and carries out its construction or upgrade.</summary>
public sealed class ProvinceBuildingSlot(Province province) : ProvinceSlot(province)
{
    private GameMarker? _gameMarker;

    /// <summary>The finished building; while it is being upgraded still the old level.</summary>
    public BuildingConfig? CurrentBuiltConfig { get; private set; }

    /// <summary>The building that is under construction or waits for its turn.</summary>
    public BuildingConfig? PendingConfig { get; private set; }

    public bool isPurchased { get; private set; }

    /// <summary>The building ordered is the next level of the one that stands here.</summary>
    public bool isUpgrading { get; private set; }

    /// <summary>Its sign on the map; most buildings have none.</summary>
    public GameMarker? gameMarker
    {
        get => _gameMarker;
        private set
        {
            if (_gameMarker != value)
                _gameMarker?.DestroyGameMarker();
            _gameMarker = value;
        }
    }

    /// <summary>The building that is in use. An upgrade takes it out of use only when the work begins.</summary>
    public BuildingConfig? WorkingConfig =>
        BuildingSlotState == BuildingSlotState.Builded || BuildingSlotState == BuildingSlotState.BuildQueue && isUpgrading ? CurrentBuiltConfig : null;

    /// <summary>The building that the slot will hold once all work is done, or holds already.</summary>
    public BuildingConfig? CountedConfig => IsOrdered ? PendingConfig : CurrentBuiltConfig;

    public override LocalizedText NameOfOrder => PendingConfig?.buildingNameArray ?? default;

    /// <summary>Parks an order behind the work that goes on in the province.</summary>
    public void AddToBuildQueue(BuildingConfig targetConfig, GameMarker? marker, bool isUpgrade)
    {
        Take(targetConfig, marker, isUpgrade);
        JoinQueue();
    }

    /// <summary>Begins the order that has waited.</summary>
    public void DequeBuilding()
    {
        if (PendingConfig is not { } config)
            return;
        gameMarker?.StartConstruction();
        StartConstruction(config, gameMarker, isUpgrading);
    }

    public void StartConstruction(BuildingConfig targetConfig, GameMarker? marker, bool isUpgrade)
    {
        Take(targetConfig, marker, isUpgrade);
        SetState(BuildingSlotState.BuildingConstructionState);
        StartCounting(Province.GetDaysToBuild(targetConfig));
    }

    /// <summary>Makes a finished building stand in the slot at once.</summary>
    public void SetBuilding(BuildingConfig config, GameMarker? marker)
    {
        CurrentBuiltConfig = config;
        gameMarker = marker;
        isPurchased = true;
        SetState(BuildingSlotState.Builded);
    }

    /// <summary>The building that has just been put up was still an order when the game was saved. It goes on from there.</summary>
    /// <param name="standing">The level that it is to replace.</param>
    /// <param name="daysLeft">0 if it waits.</param>
    internal void GoOnBuilding(BuildingConfig? standing, int daysLeft)
    {
        (PendingConfig, CurrentBuiltConfig, isUpgrading) = (CurrentBuiltConfig, standing, standing is not null);
        if (daysLeft == 0)
        {
            JoinQueue();
            return;
        }
        gameMarker?.StartConstruction(daysLeft);
        SetState(BuildingSlotState.BuildingConstructionState);
        GoOnCounting(Province.GetDaysToBuild(PendingConfig!), daysLeft);
    }

    /// <summary>Opens a slot that was for sale; any other one stays as it is.</summary>
    public void PurchaseSlot()
    {
        if (BuildingSlotState == BuildingSlotState.Selling)
            SetBuildSlotFreeState();
    }

    public void SetBuildSlotFreeState() => SetIdle(BuildingSlotState.Free, purchased: true);

    public void SetBuildSlotSellState() => SetIdle(BuildingSlotState.Selling, purchased: false);

    public void SetDevelopingState(float fill)
    {
        SetIdle(BuildingSlotState.Developing, purchased: false);
        currentOccupationStepImg = fill;
    }

    public void SetLockedState() => SetIdle(BuildingSlotState.Locked, purchased: false);

    /// <summary>Takes out whatever the slot holds: an order, work that goes on, or a finished building. Nothing is paid back.</summary>
    public void DelBuilding()
    {
        if (!IsOrdered && BuildingSlotState != BuildingSlotState.Builded)
            return;
        var wasWorking = BuildingSlotState == BuildingSlotState.BuildingConstructionState;
        if (BuildingSlotState == BuildingSlotState.BuildQueue)
            Province.DeleteBuildSlotFromQueue(this);
        StopCounting();
        gameMarker = null;
        CurrentBuiltConfig = null;
        PendingConfig = null;
        isUpgrading = false;
        SetBuildSlotFreeState();
        if (wasWorking)
            Province.CheckIsBildingQueue();
        Province.UpdateProvinceBuildingSlots();
    }

    /// <summary>Gives up the work on a building, which stays as it was. Nothing is paid back.</summary>
    public void CallOffUpgrade()
    {
        var standing = CurrentBuiltConfig;
        DelBuilding();
        if (standing is not null)
            Province.Game!.Buildings.BuildBuildingInSlot(Province, this, standing);
    }

    internal override void CallOff()
    {
        if (isUpgrading)
            CallOffUpgrade();
        else
            DelBuilding();
    }

    protected override void FinishedBuilding()
    {
        StopCounting();
        CurrentBuiltConfig = PendingConfig;
        PendingConfig = null;
        isUpgrading = false;
        SetState(BuildingSlotState.Builded);
        Province.CheckIsBildingQueue();
        if (CurrentBuiltConfig is { } built)
            Province.AnnounceToPlayer(built);
        Province.UpdateProvinceBuildingSlots();
    }

    private void Take(BuildingConfig config, GameMarker? marker, bool isUpgrade)
    {
        PendingConfig = config;
        gameMarker = marker;
        isUpgrading = isUpgrade;
        isPurchased = true;
    }

    private void JoinQueue()
    {
        gameMarker?.AwaitConstruction();
        SetState(BuildingSlotState.BuildQueue);
        Province.provinceBuildingQueue.Enqueue(this);
    }

    private void SetIdle(BuildingSlotState state, bool purchased)
    {
        isPurchased = purchased;
        currentOccupationStepImg = 0;
        SetState(state);
    }

    private void SetState(BuildingSlotState state)
    {
        BuildingSlotState = state;
        Province.ForgetBuildings();
    }
}
