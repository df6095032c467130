/*
 * Offers one row for each kind of available land unit in a province, and three buttons that lead
 * to the full list of a branch in BuildingsWindow. Open remembers the province, picks the models
 * and asks UnitOrders for a permission for each, from which QuickUnitUI takes price and state.
 * Both a quick order and a change to the full list close this window.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>The quick menu of a province: the newest unit of each kind on land, and the way to all others.</summary>
public sealed partial class CreateWindow : WindowBase, IMapPin
{
    private Province? _province;

    public CreateWindow()
        : base(WindowId.None)
    {
        LandUnits = new RowList<QuickUnitUI>(this);
        AirButton = new AnimatedButton(this, () => OpenBuildningMenu(ArmyTypeId.Plane));
        SeaButton = new AnimatedButton(this, () => OpenBuildningMenu(ArmyTypeId.Ship));
        BuildingMenuButton = new AnimatedButton(this, () => OpenBuildningMenu(ArmyTypeId.Land));
    }

    public RowList<QuickUnitUI> LandUnits { get; }

    public AnimatedButton AirButton { get; }

    public AnimatedButton SeaButton { get; }

    public AnimatedButton BuildingMenuButton { get; }

    /// <summary>
    /// Before the first Open there is no province, and the default point is returned.
    /// </summary>
    public MapPoint Position => _province?.Centre ?? default;

    [ObservableProperty]
    public partial string ProvinceName { get; private set; } = "";

    public void Open(Province province)
    {
        _province = province;
        ProvinceName = province.name;
        // Missiles are dropped first, then the latest unitPeriodYear wins within each type: of two
        // models from 1980 and 1995, the one from 1995 is listed. A group has at least one member,
        // so MaxBy finds a unit.
        var newest = Services.GameFactory.MapGameController!.army.landArmyAvailableUnit
            .Where(unit => unit.armyUnitType != ArmyUnitType.Missiles)
            .GroupBy(unit => unit.armyUnitType)
            .Select(type => type.MaxBy(unit => unit.armyBaseUnit.unitPeriodYear)!);
        var orders = Services.GameFactory.MapGameController!.UnitOrders;
        // The permissions are those of the moment of opening. Nothing here renews them while the
        // window stays open, but CreateTank goes through TryCreateUnit on the press.
        LandUnits.Fill(newest, (row, unit) => row.Init(Services.StaticData, unit, orders.CanCreateUnit(province, unit), () => CreateTank(unit)));
        Open();
    }

    private void CreateTank(ArmyStaticData unit)
    {
        // The result is not looked at, so the window closes whether or not the unit was ordered.
        Services.GameFactory.MapGameController!.UnitOrders.TryCreateUnit(_province!, unit);
        Close();
    }

    private void OpenBuildningMenu(ArmyTypeId branch)
    {
        // The province is read after closing, so Close must not clear _province. If the holder or
        // the window is missing, this window just closes.
        Close();
        Services.UIFactory.windowsGameHolder?.GetWindow<BuildingsWindow>()?.Open(branch, _province!);
    }
}

/// <summary>A unit that one press raises. What does not go here and now is sunken, and says why when it is pressed.</summary>
public sealed class QuickUnitUI : Row
{
    public Sprite? Picture { get; private set; }

    public string UnitName { get; private set; } = "";

    public IReadOnlyList<ResourceSlotUI> Prices { get; private set; } = [];

    public bool AbleToBuy { get; private set; }

    public AnimatedButton BuildButton { get; private set; } = null!;

    /// <summary>
    /// AbleToBuy does not hold back the button: build runs on a press in either case, which lets a
    /// refused order be answered. The prices include the recruit that ArmyMenuSlotUI.PriceOf adds.
    /// </summary>
    public void Init(Game.Startup.IStaticDataService staticData, ArmyStaticData unit, Permission permission, Action build)
    {
        Picture = staticData.GetImage(SpriteCategory.Unit, unit.imageKey);
        UnitName = unit.armyBaseUnit.unitNameArray[Languages.OfPlayer];
        Prices = ArmyMenuSlotUI.PriceOf(permission);
        AbleToBuy = permission.IsGiven;
        BuildButton = new AnimatedButton(this, build);
    }
}
