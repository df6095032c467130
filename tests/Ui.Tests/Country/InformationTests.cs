using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;

namespace Kestrava.Ui.Tests.Country;

public sealed class InformationTests : GameTest
{
    private readonly MapGameController _country;
    private readonly BuildingInfoWindow _info;

    public InformationTests()
    {
        _country = StartGame();
        _info = new SceneObject("Info").AddComponent<BuildingInfoWindow>();
    }

    [Fact]
    public void Only_the_building_that_was_shown_is_destroyed()
    {
        var slots = _country.provinces.SelectMany(province => province.provinceBuildingSlots)
            .Where(slot => slot.BuildingSlotState == BuildingSlotState.Builded).Take(2).ToList();
        var destroyed = 0;
        _info.ShowInfoAboutBuinding(slots[0], () => destroyed++);
        Assert.True(_info.DestroyButton.IsVisible);
        Destroy();
        Assert.Equal((BuildingSlotState.Free, 1, false), (slots[0].BuildingSlotState, destroyed, _info.Owner.ActiveSelf));

        _info.ShowInfoAboutBuinding(slots[1], () => destroyed++);
        var other = Get<IStaticDataService>().BuildinConfigs.First(building => building != slots[1].CurrentBuiltConfig);
        slots[1].SetBuilding(other, null);
        Destroy();
        Assert.Equal((other, 1), (slots[1].CurrentBuiltConfig, destroyed));

        _info.ShowInfoAboutBuinding(other, days: 30);
        Assert.False(_info.DestroyButton.IsVisible);
    }

    [Theory]
    [InlineData(ArmyUnit.F16, "4220 km", "860 km", "2120 km/h")]
    [InlineData(ArmyUnit.Zumwalt, "", "1600 km", "")]
    [InlineData(ArmyUnit.Leopard2A7, "", "", "")]
    [InlineData(ArmyUnit.Pershing, "", "500 km", "")]
    public void A_unit_shows_the_ranges_of_its_branch_and_what_research_adds(ArmyUnit unit, string move, string attack, string speed)
    {
        var config = Get<IStaticDataService>().GetUnitConfigByType(unit)!;
        var army = _country.army;
        foreach (var points in new[] { army.landArmyDefenceTechPoints, army.airplaneDefenceTechPoints, army.fleetDefenceTechPoints })
            points.Value = 2.6f;

        _info.ShowAllArmyInfoAboutUnit(_country, config, isShowCostSlot: false);
        var figures = _info.Unit!;
        Assert.Equal((move, attack, speed), (figures.MoveRange, figures.AttackRange, figures.Speed));
        Assert.Equal($"{MathF.Round(config.armyBaseUnit.defenceMax * 100) + 2}%", figures.Defence);
        Assert.Null(figures.Price);
    }

    [Fact]
    public void A_unit_is_explained_with_the_price_of_today()
    {
        _country.countryEconomy.Inflation.Value = 1.5f;
        _info.ShowAllArmyInfoAboutUnit(_country, Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.Pershing)!, isShowCostSlot: true);
        Assert.Equal(["60", "5", "1"], _info.Unit!.Price!.Select(part => part.Amount));
    }

    /// <summary>Two parts in a hundred more are no less than that for being counted in shares.</summary>
    [Fact]
    public void Research_into_defence_shows_in_every_unit()
    {
        var army = _country.army;
        var units = Get<IStaticDataService>().AllStaticArmyDictionary.Values.Select(unit => unit.armyBaseUnit).Where(unit => unit.defenceMax < 0.8f).ToList();
        var before = units.ConvertAll(Defence);
        foreach (var points in new[] { army.landArmyDefenceTechPoints, army.airplaneDefenceTechPoints, army.fleetDefenceTechPoints })
            points.Value += 2;
        Assert.Equal(before.ConvertAll(defence => defence + 2), units.ConvertAll(Defence));

        int Defence(ArmyBaseUnit unit) => int.Parse(UnitFigures.Of(_country, unit, withCost: false).Defence.TrimEnd('%'), CultureInfo.InvariantCulture);
    }

    private void Destroy()
    {
        _info.DestroyButton.Press();
        Run(0.3f);
    }
}
