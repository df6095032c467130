namespace Kestrava.Game.Map;

/// <summary>
/// The building slots. The development of the province opens one after another for the player to buy; a computer
/// country uses them all from the start.
/// </summary>
public sealed partial class Province
{
    public const int DEFAULSLOTCOUNT = 10;
    public const int MINBUILDABLELOTCOUNT = 2;

    private const int DevelopmentPerSlot = 10;

    private List<ProvinceBuildingSlot> _provinceBuildingSlots = [];

    /// <summary>In the order in which the player sees them. It changes with their states: hold a slot, not its place.</summary>
    public IReadOnlyList<ProvinceBuildingSlot> provinceBuildingSlots => _provinceBuildingSlots;

    private int CurrentPDL => Game?.ResourceCalculator.GetProvincePDL(this) ?? 0;

    /// <summary>The slots that a level of development opens.</summary>
    public static int GetMaxBuildableSlots(int pdl) => pdl / DevelopmentPerSlot + 1;

    /// <summary>How near the next slot is, from 0 to 1.</summary>
    public static float GetDevelopingSlotFill(int pdl) => pdl % DevelopmentPerSlot / (float)DevelopmentPerSlot;

    public ProvinceBuildingSlot? GetFreeProvinceBuildingSlot()
    {
        foreach (var slot in _provinceBuildingSlots)
        {
            if (slot.BuildingSlotState == BuildingSlotState.Free)
                return slot;
        }
        return null;
    }

    /// <summary>The slot that an order buys along with its building; nothing while one is free.</summary>
    public ProvinceBuildingSlot? FindSiteToBuy() =>
        GetFreeProvinceBuildingSlot() is null ? _provinceBuildingSlots.Find(slot => slot.BuildingSlotState == BuildingSlotState.Selling) : null;

    /// <summary>What a slot for sale costs, in money. Each is dearer than the one before.</summary>
    public int GetPriceOf(ProvinceBuildingSlot slot) => Math.Max(_provinceBuildingSlots.IndexOf(slot), 1);

    /// <summary>Makes the slots, all of them still locked.</summary>
    public void InitProvinceBuildingSlots()
    {
        _provinceBuildingSlots = [.. Enumerable.Range(0, DEFAULSLOTCOUNT).Select(_ => new ProvinceBuildingSlot(this))];
        ForgetBuildings();
    }

    /// <summary>Leaves the province with so many free slots and nothing else, as the first lesson needs it.</summary>
    public void FreeBuildingSlots(int count)
    {
        foreach (var slot in _provinceBuildingSlots.ToList())
            slot.DelBuilding();
        _provinceBuildingSlots = [.. _provinceBuildingSlots.Take(count)];
        foreach (var slot in _provinceBuildingSlots)
            slot.SetBuildSlotFreeState();
        ForgetBuildings();
    }

    /// <summary>
    /// Opens what a level of development allows. Slots with a building or an order stay as they are, and so does what
    /// the player has bought.
    /// </summary>
    public void OpenBuildingSlots(int pdl)
    {
        var unlocked = Math.Clamp(GetMaxBuildableSlots(pdl), MINBUILDABLELOTCOUNT, DEFAULSLOTCOUNT);
        for (var i = 0; i < _provinceBuildingSlots.Count; i++)
        {
            var slot = _provinceBuildingSlots[i];
            if (slot.IsOrdered || slot.BuildingSlotState == BuildingSlotState.Builded)
                continue;
            if (isBot || i == 0 || slot.isPurchased)
                slot.SetBuildSlotFreeState();
            else if (i < unlocked)
                slot.SetBuildSlotSellState();
            else if (i == unlocked)
                slot.SetDevelopingState(GetDevelopingSlotFill(pdl));
            else
                slot.SetLockedState();
        }
    }

    /// <summary>Opens what the development of the province allows by now, and puts the slots into order.</summary>
    public void UpdateProvinceBuildingSlots()
    {
        if (isBot)
            return;
        SortBuildingSlotsByPriority();
        OpenBuildingSlots(CurrentPDL);
        SortBuildingSlotsByPriority();
    }

    /// <summary>
    /// Brings the slots in line with a new owner. The player keeps of a computer country's only those that the
    /// development of the province opens.
    /// </summary>
    public void UpdateProvinceBuildingSlotsStatusAfterConquier()
    {
        if (isBot)
        {
            OpenBuildingSlots(0);
            return;
        }
        if (_provinceArmySlots.Count == 0)
            InitProvinceArmySlots(ProvinceType.Econimical);
        SortBuildingSlotsByPriority();
        foreach (var slot in _provinceBuildingSlots.Skip(GetMaxBuildableSlots(CurrentPDL)))
        {
            if (slot.BuildingSlotState == BuildingSlotState.Free)
                slot.SetLockedState();
        }
        UpdateProvinceBuildingSlots();
    }

    /// <summary>
    /// What stands comes first, what cannot be used yet last. Slots of one state keep their order, and a building its
    /// place while it is upgraded: the player goes through them with the mouse.
    /// </summary>
    private void SortBuildingSlotsByPriority() => _provinceBuildingSlots = [.. _provinceBuildingSlots.OrderBy(GetSlotPriority)];

    private static int GetSlotPriority(ProvinceBuildingSlot slot) => slot.BuildingSlotState switch
    {
        BuildingSlotState.Builded => 0,
        _ when slot.isUpgrading => 0,
        BuildingSlotState.BuildingConstructionState => 1,
        BuildingSlotState.BuildQueue => 2,
        BuildingSlotState.Free => 3,
        BuildingSlotState.Selling => 4,
        BuildingSlotState.Developing => 5,
        _ => 6,
    };
}
