using Kestrava.Game.Core;
using Kestrava.Game.Map.Provinces;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Framework.Widgets;

namespace Kestrava.Game.Ui.Country.Provinces;

/// <summary>An army slot as it was when the list was made. The window makes a new list once something has changed.</summary>
public sealed class ArmySlotUI : Row
{
    private static readonly LocalizedText _free = new("province.armySlotFree");
    private static readonly LocalizedText _selling = new("province.slotOffered");

    public ProvinceArmySlot Slot { get; private set; } = null!;

    public BuildingSlotState State { get; private set; }

    /// <summary>The unit that was ordered last.</summary>
    public ArmyStaticData? Unit { get; private set; }

    public string Title { get; private set; } = "";

    public Sprite? Picture { get; private set; }

    /// <summary>What the slot costs as long as it is for sale, in gold.</summary>
    public int OpenSlotCost { get; private set; }

    public ResourceSlotUI? Price { get; private set; }

    public ProgressSlot Progress { get; private set; } = null!;

    /// <summary>Buys the slot.</summary>
    public AnimatedButton Button { get; private set; } = null!;

    /// <summary>Calls off the unit that is being raised or waits.</summary>
    public AnimatedButton CancelButton { get; private set; } = null!;

    public void Init(ProvinceArmySlot slot, int openSlotCost, ProvinceWindow window)
    {
        (Slot, State, Unit, OpenSlotCost) = (slot, slot.BuildingSlotState, slot.armyStaticData, openSlotCost);
        Progress = Owner.AddComponent<ProgressSlot>();
        if (State == BuildingSlotState.BuildingConstructionState)
            Progress.Follow(slot.OnBuildingProggress, slot.currentOccupationStepImg);
        if (State == BuildingSlotState.Selling)
            Price = ResourceSlotUI.Of(CurrencyType.Gold, openSlotCost);
        (Title, Picture) = State switch
        {
            BuildingSlotState.Selling => (_selling[Languages.OfPlayer], new Sprite(SpriteCategory.UI, "icon_unlocked")),
            BuildingSlotState.Free => (_free[Languages.OfPlayer], new Sprite(SpriteCategory.UI, "icon_army")),
            _ => (Unit?.armyBaseUnit.unitNameArray[Languages.OfPlayer] ?? "", PictureOf(Unit)),
        };
        Button = new AnimatedButton(this, () => window.TryBuyArmySlot(this)) { Interactable = State == BuildingSlotState.Selling };
        CancelButton = new AnimatedButton(this, () => window.ShowDelRecruitmentPopUp(slot)) { IsVisible = slot.IsOrdered };
    }

    private static Sprite? PictureOf(ArmyStaticData? unit) =>
        unit is null ? null : AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.Unit, unit.imageKey);
}
