using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Tests.Ai;

public sealed class RandomActionGeneratorTests : GameTest
{
    private readonly RandomActionGenerator _draws = new();

    [Theory]
    [InlineData(1, 0, 0, RandomGameEventType.Good)]
    [InlineData(0, 1, 0, RandomGameEventType.Bad)]
    [InlineData(0, 0, 1, RandomGameEventType.Neutral)]
    [InlineData(0, 0, 0, RandomGameEventType.Neutral)]
    public void A_kind_without_weight_is_never_drawn(int good, int bad, int neutral, RandomGameEventType drawn) =>
        Assert.Equal([drawn], Draw(() => _draws.GetRandomEventType(good, bad, neutral)));

    [Fact]
    public void Every_value_can_come_up()
    {
        Assert.Equal(Enum.GetValues<TaskType>(), Draw(_draws.GetRandomTaskType));
        Assert.Equal(Enum.GetValues<GoodRandomGameEventType>(), Draw(_draws.GetRandomEvent<GoodRandomGameEventType>));
        ArmyStaticData[] models = [new() { armyUnit = ArmyUnit.T34 }, new() { armyUnit = ArmyUnit.M706 }];
        Assert.Equal(models.Select(model => model.armyUnit).Order(), Draw(() => _draws.GetRandomAvailableUnit(models)));
    }

    private static IEnumerable<T> Draw<T>(Func<T> draw) => Enumerable.Range(0, 300).Select(_ => draw()).Distinct().Order();
}
