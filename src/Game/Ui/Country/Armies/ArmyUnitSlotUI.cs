using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Country;

/// <summary>A unit of the army that is shown. Pressing it chooses it for what is to be done.</summary>
public sealed class ArmyUnitSlotUI : Row
{
    public ArmyBaseUnit Unit { get; private set; } = null!;

    public Sprite? Picture { get; private set; }

    public string UnitName { get; private set; } = "";

    public int Number { get; private set; }

    public float Strength { get; private set; }

    public AnimatedButton SelectButton { get; private set; } = null!;

    public void Init(IStaticDataService staticData, ArmyBaseUnit unit, Action onSelected)
    {
        Unit = unit;
        UnitName = unit.unitNameArray[Languages.OfPlayer];
        Number = (int)unit.unitNumber;
        Strength = unit.ArmyUnitStrengthCoef;
        Picture = staticData.GetImage(SpriteCategory.Unit, staticData.GetUnitConfigByType(unit.armyUnit)?.imageKey ?? "");
        SelectButton = new AnimatedButton(this, () =>
        {
            SetSelected(!IsSelected);
            onSelected();
        });
    }

    public void SetSelected(bool selected) => IsSelected = selected;
}
