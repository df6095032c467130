using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>Raises units without a way through the province: all models of a branch.</summary>
public sealed partial class BuildingsWindow() : WindowBase(WindowId.CreateArmy)
{
    public ArmyMenu Menu { get; private set; } = null!;

    public BuildingInfoWindow UnitInfo { get; private set; } = null!;

    [ObservableProperty]
    public partial string ProvinceName { get; private set; } = "";

    /// <summary>Opens the panel on a branch.</summary>
    public void Open(ArmyTypeId branch, Province province)
    {
        Open();
        ProvinceName = province.name;
        Menu.OpenArmyMenu(branch);
        Menu.Show(province, isWhole: true);
    }

    public override void Close()
    {
        Menu?.Hide();
        UnitInfo?.CloseWindow();
        base.Close();
    }

    protected override void OnAwake()
    {
        UnitInfo = SceneObject.With<BuildingInfoWindow>(Owner);
        UnitInfo.CloseWindow();
        Menu = Owner.AddComponent<ArmyMenu>();
        Menu.Information = UnitInfo;
        // The panel has its own.
        Menu.CloseButton.IsVisible = false;
    }
}
