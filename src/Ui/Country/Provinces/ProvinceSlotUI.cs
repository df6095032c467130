using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A slot of the province as it was when the list was made. The window makes a new list once something has changed.</summary>
public abstract class ProvinceSlotUI : Row
{
    public BuildingSlotState State { get; private set; }

    /// <summary>Nothing stands here and nothing is on its way: the picture is a mere symbol.</summary>
    public bool IsVacant => State is BuildingSlotState.Free or BuildingSlotState.Selling or BuildingSlotState.Developing;

    public string Title { get; protected set; } = "";

    public Sprite? Picture { get; protected set; }

    /// <summary>What the slot costs as long as it is for sale.</summary>
    public int OpenSlotCost { get; private set; }

    public ResourceSlotUI? Price { get; private set; }

    public ProgressSlot Progress { get; private set; } = null!;

    /// <summary>The slot itself.</summary>
    public AnimatedButton Button { get; protected set; } = null!;

    /// <summary>Nothing for what has no next level.</summary>
    public AnimatedButton? UpgradeButton { get; protected set; }

    /// <summary>Else the next level needs research first.</summary>
    public bool IsUpgradeKnown { get; protected set; }

    /// <summary>Calls off what is being made or waits.</summary>
    public AnimatedButton CancelButton { get; private set; } = null!;

    protected void Init(ProvinceSlot slot, int openSlotCost, CurrencyType currency, Action cancel)
    {
        (State, OpenSlotCost) = (slot.BuildingSlotState, openSlotCost);
        Progress = Owner.AddComponent<ProgressSlot>();
        if (State is BuildingSlotState.BuildingConstructionState or BuildingSlotState.Developing)
            Progress.Follow(slot.OnBuildingProggress, slot.currentOccupationStepImg);
        if (State == BuildingSlotState.Selling)
            Price = ResourceSlotUI.Of(currency, openSlotCost);
        CancelButton = new AnimatedButton(this, cancel) { IsVisible = slot.IsOrdered };
    }

    protected static Sprite Symbol(string name) => new(SpriteCategory.UI, name);
}
