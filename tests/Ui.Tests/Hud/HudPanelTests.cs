using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Tests.Hud;

public sealed class HudPanelTests : GameTest
{
    private readonly MapGameController _country;
    private readonly HudUI _hud;

    public HudPanelTests()
    {
        _country = StartGame();
        _country.army.DemobilizeAll();
        _hud = Get<IUIFactory>().HudUI!;
    }

    [Fact]
    public void Alarms_keep_their_places_while_they_last()
    {
        var panel = _hud.alarmPanelUI;
        panel.ShowAlarm([]);
        Run(1.1f);
        panel.ShowAlarm([]);
        panel.ShowAlarm([AlarmType.LowMoney, AlarmType.NoArmy]);
        var money = panel.Alarms[0];
        panel.ShowAlarm([AlarmType.War, AlarmType.LowMoney]);
        Assert.Equal([AlarmType.LowMoney, AlarmType.War], panel.Alarms.Select(alarm => alarm.alarmType));
        Assert.Same(money, panel.Alarms[0]);

        Run(1.5f);
        Assert.Equal([false, true], panel.Alarms.Select(alarm => alarm.IsPulsing));
        panel.ShowAlarm([]);
        Assert.Empty(panel.Alarms);
        Run(1);
    }

    [Fact]
    public void The_sign_of_war_names_all_enemies_of_the_moment()
    {
        Get<IDiplomacyService>().DeclareWar(Sweden, _country.CountryIndex, isAbleToCallAlliance: false);
        _country.UpdateAlarms();
        var sign = _hud.alarmPanelUI.Alarms.Single(alarm => alarm.alarmType == AlarmType.War);
        Assert.EndsWith("Enemies: Sweden", (string)sign.Button!.Explanation!()!);
        Get<IDiplomacyService>().DeclareWar(Finland, _country.CountryIndex, isAbleToCallAlliance: false);
        Assert.Contains("Finland", (string)sign.Button.Explanation()!);
    }

    [Fact]
    public void An_ultimatum_runs_down_and_goes_with_its_deadline_or_its_answer()
    {
        var diplomacy = Get<IDiplomacyService>();
        var ultimatums = (List<UltimatumData>)diplomacy.ActiveUltimatums;
        var month = _country.Services.Time.GetMonthCountFromStartGame();
        for (var id = 1; id <= 6; id++)
        {
            ultimatums.Add(new UltimatumData { id = id, createdMonth = month, deadlineMonth = month + (id == 1 ? 1 : 2), declareWarOnExpire = false });
            Announce(id);
        }
        Announce(2);
        var shown = _hud.DiplomaticMessegesPanelUI.Ultimatums;
        Assert.Equal([1, 2, 3, 4, 5], shown.Select(slot => slot.Messege.ultimatumId));
        Assert.Equal(1, shown[1].Fill);

        PassDays(_country, 30);
        Assert.Equal([2, 3, 4, 5], shown.Select(slot => slot.Messege.ultimatumId));
        Assert.Equal(0.5f, shown[0].Fill);
        ultimatums.Find(ultimatum => ultimatum.id == 3)!.status = UltimatumStatus.Accepted;
        diplomacy.OnUltimatumStatusChanged.Raise(3);
        Assert.Equal([2, 4, 5], shown.Select(slot => slot.Messege.ultimatumId));

        PassDays(_country, 31);
        Assert.Empty(shown);
        ultimatums.Clear();
    }

    [Fact]
    public void A_nuclear_strike_lights_the_screen_even_in_a_pause_and_the_next_begins_anew()
    {
        Window<TimeWindow>().OnPause();
        _hud.PlayNuclearUIFlash(NuclearMissileType.TacticalMissile);
        Run(0.08f);
        Assert.Equal(0.72f, _hud.NuclearFlash.Alpha, 3);
        _hud.PlayNuclearUIFlash(NuclearMissileType.IntercontinentalMissile);
        Assert.InRange(_hud.NuclearFlash.Alpha, 0, 0.5f);
        Run(0.08f);
        Assert.Equal(0.972f, _hud.NuclearFlash.Alpha, 3);
        Run(0.75f);
        Assert.True(_hud.NuclearFlash.Alpha > 0);
        Run(0.2f);
        Assert.Equal(0, _hud.NuclearFlash.Alpha);
    }

    [Fact]
    public void Free_research_places_are_counted_only_while_there_is_something_to_research()
    {
        var button = _hud.WindowButtons.Single(button => button.Window.Id == WindowId.TechTree);
        Assert.Equal(_country.techTree.freeResearchSlots, button.Count);
        _country.techTree.researchedTechsId.AddRange(_country.Services.StaticData.TechTreeConfigList.Select(tech => tech.techId));
        GameLoop.Step();
        Assert.Equal(0, button.Count);
    }

    [Fact]
    public void The_button_of_the_troops_leads_to_the_fleet_that_carries_them()
    {
        var port = _country.provinces.First(province => province.Shape.CanHavePort);
        var fleet = PutArmy(_country, unit: ArmyUnit.PT109, place: port.Shape.SeaPoint);
        var troops = (LandArmy)PutArmy(_country, place: port.Shape.SeaPoint);
        Assert.True(fleet.LoadDesant(troops));
        Press(_hud.LandArmies.SelectButton);
        Assert.Equal(fleet, Engine.Scenes.Find<PointerObserver>()!.SelectedArmy);
    }

    [Fact]
    public void Soldiers_count_as_an_army_once_they_are_ready()
    {
        var model = Get<IStaticDataService>().GetUnitConfigByType(ArmyUnit.T34)!;
        Get<IGameFactory>().DropArmy(_country, model, _country.provinces[0].Centre, isNew: true);
        Assert.Equal(0, _hud.LandArmies.Count);
        BeginDays(model.armyBaseUnit.dayBuild);
        Assert.Equal(1, _hud.LandArmies.Count);
    }

    [Fact]
    public void The_army_buttons_select_the_armies_in_turn_idle_ones_first()
    {
        var places = _country.provinces.Take(3).Select(province => province.Centre).ToList();
        var armies = places.ConvertAll(place => PutArmy(_country, place: place));
        Assert.Equal((3, true, false), (_hud.LandArmies.Count, _hud.LandArmies.SelectButton.IsVisible, _hud.Fleets.SelectButton.IsVisible));
        // There is nothing to occupy, so it waits again by the second press.
        armies[0].SetBehaviourSediment();
        Assert.Equal([1, 0, 2], Enumerable.Range(0, 3).Select(_ => Visit()));

        armies[2].DestroyArmy();
        armies[0].SetBehaviourIdle();
        Assert.Equal([0, 1], Enumerable.Range(0, 2).Select(_ => Visit()));

        int Visit()
        {
            _hud.LandArmies.SelectButton.Press();
            Run(1.5f);
            Assert.True(Window<ItemActionWindow>().active);
            return places.FindIndex(place => place.KmTo(_country.map.Camera.Centre) < 1);
        }
    }

    private static void Announce(int ultimatum) =>
        Get<IMessegesService>().CreateMassege(MessegeType.Ultimatum, 10, Norway, "demands", ultimatumId: ultimatum);
}
