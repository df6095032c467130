using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>Lists the units of an army: how many there are of each, and how strong they still are.</summary>
public sealed partial class ArmyInfoWindow : WindowBase
{
    public ArmyInfoWindow() : base(WindowId.ArmyInfo) => Units = new RowList<ArmyUnitSlotUI>(this);

    [ObservableProperty]
    public partial string CountryName { get; private set; } = "";

    public RowList<ArmyUnitSlotUI> Units { get; }

    public void ShowArmyInfo(ArmyBase armyBase)
    {
        CountryName = armyBase.Country.countryConfig.ShownName;
        Units.Fill(armyBase.armyBaseUnits, (row, unit) => row.Init(Services.StaticData, unit, () => { }));
    }
}
