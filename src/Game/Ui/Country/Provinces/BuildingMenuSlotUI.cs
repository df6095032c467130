using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Ui.Country;

/// <summary>A building that the player may order, with what it costs and brings. What does not go now is still listed.</summary>
public sealed partial class BuildingMenuSlotUI : Row
{
    private static readonly LocalizedText _replaces = new("province.replaces");

    public BuildingMenuSlotUI() => Modificators = new RowList<ModificatorSlotUI>(this);

    public BuildingConfig Building { get; private set; } = null!;

    public string Title => Building.buildingNameArray[Languages.OfPlayer];

    public Sprite? Picture => Building.buildingImg2 ?? Building.buildingImg;

    public RowList<ModificatorSlotUI> Modificators { get; }

    /// <summary>In money: what is shown, asked for and paid.</summary>
    public float BuildingPrice { get; private set; }

    public ResourceSlotUI Price { get; internal set; } = null!;

    public int Days { get; private set; }

    /// <summary>Nothing for a new building.</summary>
    public ProvinceBuildingSlot? SlotToUpgrade { get; private set; }

    /// <summary>What stands against it; empty if nothing does.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(AbleToBuy), nameof(Remark))]
    public partial string Obstacle { get; internal set; } = "";

    /// <summary>What the player should know before ordering; often nothing.</summary>
    public string Remark => !AbleToBuy ? Obstacle
        : SlotToUpgrade?.CurrentBuiltConfig is { } present ? string.Format(_replaces[Languages.OfPlayer], present.buildingNameArray[Languages.OfPlayer])
        : "";

    public bool AbleToBuy => Obstacle.Length == 0;

    public AnimatedButton BuildButton { get; private set; } = null!;

    public AnimatedButton InfoButton { get; private set; } = null!;

    public void Init(BuildingConfig building, float price, int days, ProvinceBuildingSlot? slotToUpgrade, ProvinceWindow window)
    {
        (Building, Days) = (building, days);
        SlotToUpgrade = slotToUpgrade;
        BuildingPrice = Round(price);
        Price = ResourceSlotUI.Of(CurrencyType.Money, BuildingPrice);
        ModificatorSlotUI.ShowAll(Modificators, building.modificatorElements, isBuildingInfo: true);
        BuildButton = new AnimatedButton(this, () => window.Build(this));
        InfoButton = new AnimatedButton(this, () => window.ShowBuildingInfo(this));
    }

    /// <summary>Only small prices keep a fraction.</summary>
    internal static float Round(float price) => price switch
    {
        >= 2 => MathF.Truncate(price),
        > 0.1f => Figures.Round(price, 1),
        _ => Figures.Round(price, 2),
    };
}
