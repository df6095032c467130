using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A building that the player may order, with what it costs and brings. What does not go now is still listed.</summary>
public sealed partial class BuildingMenuSlotUI : Row
{
    private static readonly LocalizedText _replaces = new("province.replaces");
    private static readonly LocalizedText _servesFrom = new("province.servesFrom");

    private ProvinceWindow _window = null!;

    public BuildingMenuSlotUI() => Modificators = new RowList<ModificatorSlotUI>(this);

    public BuildingConfig Building { get; private set; } = null!;

    public string Title => Building.buildingNameArray[Languages.OfPlayer];

    public Sprite? Picture => Building.buildingImg2 ?? Building.buildingImg;

    public RowList<ModificatorSlotUI> Modificators { get; }

    /// <summary>What is shown, asked for and paid.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? Price { get; private set; }

    public int Days { get; private set; }

    /// <summary>Nothing for a new building.</summary>
    public ProvinceBuildingSlot? SlotToUpgrade { get; private set; }

    /// <summary>What stands against it; empty if nothing does.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(AbleToBuy), nameof(Remark))]
    public partial string Obstacle { get; private set; } = "";

    /// <summary>What the player should know before ordering; often nothing.</summary>
    public string Remark => !AbleToBuy ? Obstacle
        : SlotToUpgrade?.CurrentBuiltConfig is { } present ? string.Format(_replaces[Languages.OfPlayer], present.buildingNameArray[Languages.OfPlayer])
        : _window.GetProvincesWanted(this) is > 0 and var provinces ? string.Format(_servesFrom[Languages.OfPlayer], provinces)
        : "";

    public bool AbleToBuy => Obstacle.Length == 0;

    /// <summary>The province needs no second one, so nobody asks what it brings.</summary>
    [ObservableProperty]
    public partial bool IsPresent { get; private set; }

    public AnimatedButton BuildButton { get; private set; } = null!;

    public AnimatedButton InfoButton { get; private set; } = null!;

    public void Init(BuildingConfig building, int days, ProvinceBuildingSlot? slotToUpgrade, ProvinceWindow window)
    {
        (Building, Days, SlotToUpgrade) = (building, days, slotToUpgrade);
        _window = window;
        ModificatorSlotUI.ShowAll(Modificators, building.modificatorElements, isBuildingInfo: true);
        BuildButton = new AnimatedButton(this, () => window.Build(this));
        InfoButton = new AnimatedButton(this, () => window.ShowBuildingInfo(this));
        Refresh();
    }

    /// <summary>Prices, money and the province change while the menu is open.</summary>
    public void Refresh()
    {
        var permission = _window.CanBuild(this);
        Price = ResourceSlotUI.PriceOf(permission)[0];
        IsPresent = _window.IsPresent(this);
        Obstacle = permission.IsGiven ? "" : permission.RemarkIn(Languages.OfPlayer);
    }
}
