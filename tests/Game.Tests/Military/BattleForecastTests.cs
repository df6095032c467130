using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Military;

public sealed class BattleForecastTests : GameTest
{
    private readonly MapGameController _player;
    private readonly CountryAI _enemy;

    public BattleForecastTests()
    {
        _player = StartGame();
        _enemy = ComputerCountry(Sweden);
        _player.Services.Diplomacy.DeclareWar(Norway, Sweden);
        UIPopupController.CloseAllPopUp();
    }

    [Theory]
    [InlineData(ArmyUnit.T90, 10, ArmyUnit.HMMWV, 1, 0.98f, 1)]
    [InlineData(ArmyUnit.HMMWV, 1, ArmyUnit.T90, 10, 0, 0.02f)]
    [InlineData(ArmyUnit.T34, 9, ArmyUnit.T34, 10, 0.05f, 0.95f)]
    public void The_chance_of_a_battle_is_how_often_it_is_won(ArmyUnit own, int ownCount, ArmyUnit enemy, int enemyCount, float least, float most)
    {
        var forecast = Foresee(own, ownCount, enemy, enemyCount);
        var chance = forecast.CountVictories(isPlayerUpDamage: false);
        Assert.InRange(chance, least, most);
        Assert.Equal(chance, forecast.CountVictories(isPlayerUpDamage: false));
        Assert.True(forecast.CountVictories(isPlayerUpDamage: true) >= chance);
    }

    [Fact]
    public void Foreseeing_a_battle_leaves_the_armies_and_the_rules_alone()
    {
        Dice.Seed(7);
        var untouched = Dice.Rules.Value;
        var forecast = Foresee(ArmyUnit.T34, 4, ArmyUnit.T34, 4);
        var strength = _player.army.LandArmy[^1].GetArmyUnitNumber();
        Dice.Seed(7);
        forecast.CountVictories(isPlayerUpDamage: false);
        Assert.Equal((untouched, strength), (Dice.Rules.Value, _player.army.LandArmy[^1].GetArmyUnitNumber()));
    }

    [Fact]
    public void Whoever_loses_an_army_reads_which_one_it_was()
    {
        var own = PutArmy(_player, unit: ArmyUnit.HMMWV);
        own.AssignGeneral(new General { name = "Berg" });
        _player.Services.AutoBattles.StartBattle(own, PutArmy(_enemy, 10, ArmyUnit.T90, own.Position), isUpDamage: false);
        BeginDays(16);
        Assert.Equal(ArmyState.Dead, own.armyState);
        var news = Assert.Single(_player.Services.Messeges.MessegeDataList, messege => messege.messegeType == MessegeType.Battle).WholeText;
        Assert.All([own.Province!.name, "Berg", "HMMWV"], part => Assert.Contains(part, news));
    }

    private BattleForecast Foresee(ArmyUnit own, int ownCount, ArmyUnit enemy, int enemyCount)
    {
        var army = PutArmy(_player, ownCount, own);
        return new BattleForecast(_player.map.Game!, army, PutArmy(_enemy, enemyCount, enemy, army.Position));
    }
}
