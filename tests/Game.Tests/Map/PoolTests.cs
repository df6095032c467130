using Kestrava.Engine;
using Kestrava.Engine.Tests.Geography;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Map;

public class PoolTests : GameTest
{
    [Fact]
    public void The_longest_waiting_comes_first_and_an_empty_pool_makes_new_ones()
    {
        var pool = new Pool<MapBlast>();
        var (one, other) = (pool.Take(), pool.Take());
        Assert.NotSame(one, other);
        pool.GiveBack(other);
        pool.GiveBack(one);
        pool.GiveBack(other);

        Assert.Same(other, pool.Take());
        Assert.Same(one, pool.Take());
        Assert.DoesNotContain(pool.Take(), new[] { one, other });
    }

    [Fact]
    public void Who_waits_is_off_the_map_and_forgets_his_last_flight()
    {
        var map = TinyMap.Start();
        map.Pools.Prepare();
        Assert.Empty(map.MovingObjects);
        Assert.Empty(map.Missiles);
        Assert.Empty(map.Blasts);

        var missile = map.LaunchMissile(TinyWorld.At(0, 0), TinyWorld.At(1, 1), 1, null);
        missile.Target = SceneObject.With<MovingObject>();
        Run(0.5f);
        map.Pools.Missiles.GiveBack(missile);
        Assert.Empty(map.Missiles);
        Run(0.5f);

        Assert.Same(missile, map.LaunchMissile(TinyWorld.At(1, 0), TinyWorld.At(0, 1), 1, null));
        Assert.Equal((0, null, TinyWorld.At(0, 1)), (missile.Share, missile.Target, missile.To));
        Assert.Equal([missile], map.Missiles);
        Run(0.5f);
        Assert.InRange(missile.Share, 0.45f, 0.55f);
    }

    /// <summary>Else the chances of a game would fall differently.</summary>
    [Fact]
    public void Who_comes_back_has_his_turn_after_all_others()
    {
        var pool = new Pool<Runner>();
        var log = new List<string>();
        var (one, other) = (pool.Take(), pool.Take());
        pool.GiveBack(one);
        pool.Take();
        (one.Run, other.Run) = (() => log.Add("one"), () => log.Add("other"));
        GameLoop.Step();

        Assert.Equal(["other", "one"], log);
    }

    [Fact]
    public void A_second_game_shows_nothing_of_the_first()
    {
        var first = StartGame();
        var (own, enemy) = (PutArmy(first), PutArmy(ComputerCountry(Sweden)));
        for (var i = 0; i < 5; i++)
            Bomb.Fire(own, enemy, damage: 0, seconds: 0.1f + i);
        first.map.LaunchMissile(own.Position, enemy.Position, 10, null);
        Run(2);
        Assert.Single(first.map.Missiles);
        LeaveGame(first);

        var second = StartGame();
        Assert.Empty(second.map.MovingObjects.OfType<Bomb>());
        Assert.Empty(second.map.Missiles);
        Assert.Empty(second.map.Blasts);
        Bomb.Fire(PutArmy(second), PutArmy(ComputerCountry(Sweden)), damage: 0, seconds: 1);
        Assert.Single(second.map.MovingObjects.OfType<Bomb>());
    }

    private sealed class Runner : MovingObject
    {
        public Action Run { get; set; } = () => { };

        protected override void OnFrame() => Run();
    }
}
