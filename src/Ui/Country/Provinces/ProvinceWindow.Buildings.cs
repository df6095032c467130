using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>What stands in the province and what is being built.</summary>
public sealed partial class ProvinceWindow
{
    private static readonly LocalizedText _buildingTitle = new("province.building");
    private static readonly LocalizedText _delBuildingTitle = new("province.destroyQuestion");
    private static readonly LocalizedText _cancelConstructionTitle = new("province.cancelConstructionQuestion");
    private static readonly LocalizedText _cancelUpgradeTitle = new("province.cancelUpgradeQuestion");

    /// <summary>The slots of the province in their order, but for those that are still out of reach.</summary>
    public RowList<BuildingSlotUINew> BuildingSlots { get; }

    private IEnumerable<ProvinceBuildingSlot> ShownBuildingSlots =>
        _province!.provinceBuildingSlots.Where(slot => slot.BuildingSlotState != BuildingSlotState.Locked);

    public void OpenProvinceBuildingWindow()
    {
        IsArmyTabActive = false;
        _province!.UpdateProvinceBuildingSlots();
        BuildingSlots.Fill(ShownBuildingSlots, (row, slot) => row.Init(slot, _province.GetPriceOf(slot), this));
        ShowFigures();
    }

    /// <summary>Buys the slot if it is still for sale, for the price that the player has read.</summary>
    internal void TryBuyBuildingSlot(BuildingSlotUINew row)
    {
        if (!TryPay(row.Slot, row.OpenSlotCost, ResourceType.Money))
            return;
        row.Slot.PurchaseSlot();
        FirebaseInit.BuyBuildSlotEvent(BuildingSlots.IndexOf(row));
        OpenProvinceBuildingWindow();
    }

    internal void ShowBuildingInfo(ProvinceBuildingSlot slot)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClickInformationBuildingBtnEvent);
        BuildingInfo.ShowInfoAboutBuinding(slot, onDestroyed: SelectBuildTab);
    }

    /// <summary>Asks whether a building, or the work on it, shall go.</summary>
    internal void ShowDelBuildingPopUp(ProvinceBuildingSlot slot)
    {
        var building = slot.CountedConfig;
        var isUpgrade = slot.isUpgrading;
        var question = isUpgrade ? _cancelUpgradeTitle : slot.IsOrdered ? _cancelConstructionTitle : _delBuildingTitle;
        var language = Services.GameData.gameLanguage;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_buildingTitle[language], question[language], DelBuilding) with { IsHarmful = true });

        void DelBuilding()
        {
            // The game has gone on since the question: another building may stand there, or another flag over the province.
            if (building is null || slot.CountedConfig != building || slot.isUpgrading != isUpgrade || slot.Province.isBot)
                return;
            FirebaseInit.DestroyBuildingEvent($"{building.buildingType}");
            if (isUpgrade)
                slot.CallOffUpgrade();
            else
                slot.DelBuilding();
            OpenProvinceBuildingWindow();
            OpenBuildingMenuFromSlot();
        }
    }

    private bool AreBuildingSlotsUpToDate() => ShownBuildingSlots
        .Select(slot => (slot, slot.BuildingSlotState, slot.CountedConfig))
        .SequenceEqual(BuildingSlots.Select(row => (row.Slot, row.State, row.Building)));
}
