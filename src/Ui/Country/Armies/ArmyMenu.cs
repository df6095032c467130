using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>The units that a province can raise, a branch at a time, and what arms exporters offer beside them.</summary>
public sealed partial class ArmyMenu : Component
{
    private Province? _province;
    private bool _isWhole;

    // What decides over the orders, as the rows show it.
    private (bool HasPlace, BuildingsInProvince Factories, float Money, float Recruits, float Gold) _shownMeans;

    public ArmyMenu()
    {
        Units = new RowList<ArmyMenuSlotUI>(this);
        Offers = new RowList<ArmyMenuSlotUI>(this);
        Branches =
        [
            Branch(ArmyTypeId.Land, "icon_land", "army.land"),
            Branch(ArmyTypeId.Plane, "icon_air", "army.air"),
            Branch(ArmyTypeId.Ship, "icon_sea", "army.sea"),
        ];
        CloseButton = new AnimatedButton(this, Hide);
    }

    public IReadOnlyList<ArmyBranch> Branches { get; }

    public RowList<ArmyMenuSlotUI> Units { get; }

    /// <summary>Newer models from abroad, for gold: two at most.</summary>
    public RowList<ArmyMenuSlotUI> Offers { get; }

    public AnimatedButton CloseButton { get; }

    [ObservableProperty]
    public partial bool IsOpen { get; private set; }

    /// <summary>Changes whenever another list is shown.</summary>
    [ObservableProperty]
    public partial int ListNumber { get; private set; }

    /// <summary>Shows the information about a unit.</summary>
    internal BuildingInfoWindow? Information { get; set; }

    private static GameWorld World => WorldMap.Current!.Game!;

    private ArmyTypeId Chosen => Branches.First(branch => branch.IsChosen).Type;

    /// <summary>Offers what the province can raise.</summary>
    /// <param name="isWhole">Lists every model there is, researched or not.</param>
    public void Show(Province province, bool isWhole = false)
    {
        (_province, _isWhole) = (province, isWhole);
        IsOpen = true;
        OpenArmyMenu(Chosen);
    }

    public void Hide()
    {
        IsOpen = false;
        Units.Clear();
        Offers.Clear();
    }

    public void OpenArmyMenu(ArmyTypeId branch)
    {
        foreach (var tab in Branches)
            tab.IsChosen = tab.Type == branch;
        if (_province is not { } province)
            return;
        ListNumber++;
        _shownMeans = FindMeans(province);
        Units.Fill(FindUnits(branch), (row, unit) => row.Init(this, province, unit, null));
        Offers.Fill(_isWhole || World.Tutorial.IsTutorial ? [] : ForeignArmy.Find(World, branch, province), (row, offer) => row.Init(this, province, offer.armyStaticData, offer.countryAI));
    }

    internal void Build(ArmyMenuSlotUI entry)
    {
        World.Player.UnitOrders.TryCreateUnit(entry.Province, entry.Unit, entry.Seller);
    }

    internal void ShowInfo(ArmyMenuSlotUI entry) => Information?.ShowAllArmyInfoAboutUnit(World.Player, entry.Unit, isShowCostSlot: false);

    /// <summary>A place is bought, a factory finished, an order paid while the menu is open.</summary>
    protected override void OnFrame()
    {
        if (!IsOpen || _province is not { } province || FindMeans(province) is var means && means == _shownMeans)
            return;
        _shownMeans = means;
        foreach (var row in Units.Concat(Offers))
            row.Refresh();
    }

    private static (bool, BuildingsInProvince, float, float, float) FindMeans(Province province)
    {
        var economy = World.Player.countryEconomy;
        return (province.GetFreeProvinceArmySlot() is not null, province.Buildings, economy.Money.Value, economy.Recruit.Value, World.GameData.Gold);
    }

    /// <summary>What is researched comes first.</summary>
    private IEnumerable<ArmyStaticData> FindUnits(ArmyTypeId branch)
    {
        var army = World.Player.army;
        var researched = army.GetAvailable(branch).Where(unit => unit.doctrine == army.doctrine);
        // A beginner is not to choose yet.
        if (branch == ArmyTypeId.Land && World.Tutorial.IsTutorial)
            return [World.StaticData.GetUnitConfigByType(ArmyUnit.M113)!];
        return _isWhole
            ? researched.Union(World.StaticData.AllStaticArmyDictionary.Values.Where(unit => unit.armyBaseUnit.ArmyTypeId == branch))
            : researched;
    }

    private ArmyBranch Branch(ArmyTypeId type, string picture, string title) =>
        new(type, new Sprite(SpriteCategory.UI, picture), new LocalizedText(title), new AnimatedButton(this, () => OpenArmyMenu(type))) { IsChosen = type == ArmyTypeId.Land };
}

/// <summary>Land, air or sea, as a tab.</summary>
public sealed class ArmyBranch(ArmyTypeId type, Sprite picture, LocalizedText title, AnimatedButton button) : PictureOption(picture, title, button)
{
    public ArmyTypeId Type { get; } = type;
}
