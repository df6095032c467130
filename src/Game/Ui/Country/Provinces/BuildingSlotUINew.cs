using Kestrava.Game.Core;
using Kestrava.Game.Map.Provinces;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Framework.Widgets;

namespace Kestrava.Game.Ui.Country.Provinces;

/// <summary>A building slot as it was when the list was made. The window makes a new list once something has changed.</summary>
public sealed class BuildingSlotUINew : Row
{
    private static readonly LocalizedText _free = new("province.slotFree");
    private static readonly LocalizedText _selling = new("province.slotOffered");
    private static readonly LocalizedText _developing = new("province.slotNext");

    public ProvinceBuildingSlot Slot { get; private set; } = null!;

    public BuildingSlotState State { get; private set; }

    /// <summary>What stands in the slot or will stand there.</summary>
    public BuildingConfig? Building { get; private set; }

    public string Title { get; private set; } = "";

    public Sprite? Picture { get; private set; }

    /// <summary>What the slot costs as long as it is for sale, in money.</summary>
    public int OpenSlotCost { get; private set; }

    public ResourceSlotUI? Price { get; private set; }

    public ProgressSlot Progress { get; private set; } = null!;

    /// <summary>The slot itself: buys it, builds in it, or explains what stands there.</summary>
    public AnimatedButton Button { get; private set; } = null!;

    public AnimatedButton UpgradeButton { get; private set; } = null!;

    /// <summary>Calls off what is being built or waits.</summary>
    public AnimatedButton CancelButton { get; private set; } = null!;

    public void Init(ProvinceBuildingSlot slot, int openSlotCost, ProvinceWindow window)
    {
        (Slot, State, Building, OpenSlotCost) = (slot, slot.BuildingSlotState, slot.CountedConfig, openSlotCost);
        Progress = Owner.AddComponent<ProgressSlot>();
        if (State is BuildingSlotState.BuildingConstructionState or BuildingSlotState.Developing)
            Progress.Follow(slot.OnBuildingProggress, slot.currentOccupationStepImg);
        if (State == BuildingSlotState.Selling)
            Price = ResourceSlotUI.Of(CurrencyType.Money, openSlotCost);
        (Title, Picture, Button) = State switch
        {
            BuildingSlotState.Selling => (_selling[Languages.OfPlayer], Icon("icon_unlocked"), new AnimatedButton(this, () => window.TryBuyBuildingSlot(this))),
            BuildingSlotState.Free => (_free[Languages.OfPlayer], Icon("icon_plus"), new AnimatedButton(this, window.OpenBuildingMenuFromSlot)),
            BuildingSlotState.Developing => (_developing[Languages.OfPlayer], Icon("icon_locked"), Still()),
            BuildingSlotState.Builded => (NameOfBuilding(), Building?.buildingImg, new AnimatedButton(this, () => window.ShowBuildingInfo(slot))),
            _ => (NameOfBuilding(), Building?.buildingImg, Still()),
        };
        UpgradeButton = new AnimatedButton(this, () => window.OpenUpgrateBuildingMenu(slot))
        {
            IsVisible = State == BuildingSlotState.Builded && Building is { upgrades.Count: > 0 },
        };
        CancelButton = new AnimatedButton(this, () => window.ShowDelBuildingPopUp(slot)) { IsVisible = slot.IsOrdered };
    }

    private static Sprite Icon(string name) => new(SpriteCategory.UI, name);

    private string NameOfBuilding() => Building?.buildingNameArray[Languages.OfPlayer] ?? "";

    /// <summary>There is nothing to press but to wait.</summary>
    private AnimatedButton Still() => new(this, () => { }) { Interactable = false };
}
