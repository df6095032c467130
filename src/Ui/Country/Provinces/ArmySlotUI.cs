using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>Where units are raised. A slot is bought with gold.</summary>
public sealed class ArmySlotUI : ProvinceSlotUI
{
    private static readonly LocalizedText _free = new("province.armySlotFree");
    private static readonly LocalizedText _idle = new("province.armySlotIdle");
    private static readonly LocalizedText _selling = new("province.slotOffered");

    public ProvinceArmySlot Slot { get; private set; } = null!;

    /// <summary>The unit that was ordered last.</summary>
    public ArmyStaticData? Unit { get; private set; }

    public void Init(ProvinceArmySlot slot, int openSlotCost, ProvinceWindow window)
    {
        (Slot, Unit) = (slot, slot.armyStaticData);
        Init(slot, openSlotCost, CurrencyType.Gold, () => window.ShowDelRecruitmentPopUp(slot));
        (Title, Picture) = State switch
        {
            BuildingSlotState.Selling => (_selling[Languages.OfPlayer], Symbol("icon_unlocked")),
            BuildingSlotState.Free => ((window.IsReadyToRecruit ? _free : _idle)[Languages.OfPlayer], Symbol("icon_army")),
            _ => (Unit?.armyBaseUnit.unitNameArray[Languages.OfPlayer] ?? "", PictureOf(Unit)),
        };
        Button = new AnimatedButton(this, State == BuildingSlotState.Selling ? () => window.TryBuyArmySlot(this) : window.OpenArmyMenuFromSlot)
        {
            Interactable = State is BuildingSlotState.Selling or BuildingSlotState.Free,
        };
    }

    private static Sprite? PictureOf(ArmyStaticData? unit) =>
        unit is null ? null : AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.Unit, unit.imageKey);
}
