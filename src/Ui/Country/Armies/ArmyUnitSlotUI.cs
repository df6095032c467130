/*
 * Shows one unit of an army as a row that can be selected. Init ties the row to the unit and sets
 * its name, picture and button, while Refresh reads the number and strength from that same unit
 * again.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>A unit of the army that is shown. Pressing it chooses it for what is to be done.</summary>
public sealed partial class ArmyUnitSlotUI : Row
{
    public ArmyBaseUnit Unit { get; private set; } = null!;

    public Sprite? Picture { get; private set; }

    public string UnitName { get; private set; } = "";

    [ObservableProperty]
    public partial int Number { get; private set; }

    [ObservableProperty]
    public partial float Strength { get; private set; }

    public AnimatedButton SelectButton { get; private set; } = null!;

    public void Init(IStaticDataService staticData, ArmyBaseUnit unit, Action onSelected)
    {
        Unit = unit;
        UnitName = unit.unitNameArray[Languages.OfPlayer];
        // A unit type without a configuration asks for the picture with an empty key instead of
        // failing here.
        Picture = staticData.GetImage(SpriteCategory.Unit, staticData.GetUnitConfigByType(unit.armyUnit)?.imageKey ?? "");
        // The selection is switched before the callback runs, so onSelected already finds the new
        // IsSelected.
        SelectButton = new AnimatedButton(this, () =>
        {
            SetSelected(!IsSelected);
            onSelected();
        });
        // Fills the figures for the first time. The number loses any fraction, so 2.9 is shown as
        // 2.
        Refresh();
    }

    /// <summary>Battles wear a unit down, and it recovers.</summary>
    public void Refresh() => (Number, Strength) = ((int)Unit.unitNumber, Unit.ArmyUnitStrengthCoef);

    public void SetSelected(bool selected) => IsSelected = selected;
}
