using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>Where a building stands or may stand. A slot is bought with money; later ones open with time.</summary>
public sealed class BuildingSlotUINew : ProvinceSlotUI
{
    private static readonly LocalizedText _free = new("province.slotFree");
    private static readonly LocalizedText _selling = new("province.slotOffered");
    private static readonly LocalizedText _developing = new("province.slotNext");

    public ProvinceBuildingSlot Slot { get; private set; } = null!;

    /// <summary>What stands in the slot or will stand there.</summary>
    public BuildingConfig? Building { get; private set; }

    public void Init(ProvinceBuildingSlot slot, int openSlotCost, ProvinceWindow window)
    {
        (Slot, Building) = (slot, slot.CountedConfig);
        Init(slot, openSlotCost, CurrencyType.Money, () => window.ShowDelBuildingPopUp(slot));
        (Title, Picture, Button) = State switch
        {
            BuildingSlotState.Selling => (_selling[Languages.OfPlayer], Symbol("icon_unlocked"), new AnimatedButton(this, () => window.TryBuyBuildingSlot(this))),
            BuildingSlotState.Free => (_free[Languages.OfPlayer], Symbol("icon_plus"), new AnimatedButton(this, window.OpenBuildingMenuFromSlot)),
            BuildingSlotState.Developing => (_developing[Languages.OfPlayer], Symbol("icon_locked"), Still()),
            BuildingSlotState.Builded => (NameOfBuilding(), Building?.buildingImg, new AnimatedButton(this, () => window.ShowBuildingInfo(slot))),
            _ => (NameOfBuilding(), Building?.buildingImg, Still()),
        };
        if (State == BuildingSlotState.Builded && Building is { upgrades.Count: > 0 })
        {
            UpgradeButton = new AnimatedButton(this, () => window.OpenUpgrateBuildingMenu(slot));
            IsUpgradeKnown = slot.Province.ownerCountry?.techTree.IsUnlocked(Building.upgrades[0]) == true;
        }
    }

    private string NameOfBuilding() => Building?.buildingNameArray[Languages.OfPlayer] ?? "";

    /// <summary>There is nothing to press but to wait.</summary>
    private AnimatedButton Still() => new(this, () => { }) { Interactable = false };
}
