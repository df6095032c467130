using Kestrava.Engine;
using Kestrava.Engine.Tests.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Game.Tests.Map;

public sealed class MovingObjectTests : GameTest
{
    private const double SecondsPerDay = 2;

    private readonly WorldMap _map;
    private readonly MovingObject _army;

    public MovingObjectTests()
    {
        _map = TinyMap.Start();
        _army = new SceneObject("Army").AddComponent<MovingObject>();
    }

    [Theory]
    [InlineData(4, 8)]
    [InlineData(2, 18)]
    public void A_march_takes_the_days_that_its_length_promises(float secondsPerStep, float lengthPerDay)
    {
        _army.TerrainCapability = TerrainCapability.OnlyGround;
        _army.PlaceAt(_map.Provinces[1].Centre);
        Assert.True(_army.MoveTo(_map.Provinces[5].Centre, secondsPerStep));
        Assert.True(_army.IsMoving);
        Assert.Equal([1, 2, 3], _army.CurrentRoute!.Provinces.Select(province => _map.Provinces[province].countryIndex).Distinct());

        var promised = _army.RouteLength / lengthPerDay;
        var days = SecondsUntilArrival() / SecondsPerDay;
        Assert.InRange(promised / days, 0.85, 1.02);
        Assert.Equal(_map.Provinces[5].Centre, _army.Position);
    }

    [Fact]
    public void Pause_and_time_speed_of_the_map_hold_and_hurry_it()
    {
        _army.PlaceAt(_map.Provinces[1].Centre);
        _army.MoveTo(_map.Provinces[5].Centre, 7);
        _map.IsPaused = true;
        GameLoop.Step();
        Assert.Equal(_map.Provinces[1].Centre, _army.Position);
        _map.IsPaused = false;
        _map.TimeSpeed = 7;
        Assert.InRange(SecondsUntilArrival(), 0.95, 1.05);
    }

    [Fact]
    public void An_army_refuses_a_way_over_water_and_stays()
    {
        _army.TerrainCapability = TerrainCapability.OnlyWater;
        _army.PlaceAt(TinyWorld.At(1.5, 0.5));
        Assert.False(_army.MoveTo(_map.Provinces[1].Centre, 4));
        Assert.False(_army.IsMoving);
        Assert.True(_army.MoveTo(TinyWorld.At(2, 3), 4));
    }

    [Fact]
    public void It_flies_straight_over_everything_and_the_map_knows_who_is_near()
    {
        _army.PlaceAt(_map.Provinces[1].Centre);
        Assert.Equal([_army], _map.ObjectsWithin<MovingObject>(TinyWorld.At(1, 1.5), 300));
        Assert.Empty(_map.ObjectsWithin<MovingObject>(TinyWorld.At(1, 1.5), 200));
        _army.MoveTo(_map.Provinces[3].Centre, 5);
        GameLoop.Step();
        GameLoop.Step();
        Assert.InRange(_army.Heading, 1, 90);
        Assert.InRange(SecondsUntilArrival(), 4.9, 5.1);

        _army.Owner.Destroy();
        Assert.Empty(_map.MovingObjects);
    }

    [Fact]
    public void A_range_goes_with_its_army_and_refuses_to_vanish()
    {
        var circle = _army.AddCircle(CircleKind.StrikeRange, 50);
        circle.SetKmRadius(0);
        ExpectErrors("radius must be greater than zero");
        _army.PlaceAt(_map.Provinces[3].Centre);
        Assert.Equal((50, _map.Provinces[3].Centre), (circle.KmRadius, circle.Centre));
        _army.Owner.Destroy();
        Assert.Empty(_map.Circles);
    }

    [Fact]
    public void A_missile_holds_in_a_pause_and_an_explosion_does_not()
    {
        var missile = _map.LaunchMissile(TinyWorld.At(0, 0), TinyWorld.At(1, 1), 1, null);
        _map.Explode(TinyWorld.At(1, 1), nuclearKmRadius: 30);
        Step(30);
        _map.IsPaused = true;
        Step(60);
        Assert.InRange(missile.Share, 0.49f, 0.51f);
        Assert.InRange(_map.Blasts.Single().Share, 0.49f, 0.51f);
        Step(95);
        Assert.Empty(_map.Blasts);
    }

    [Fact]
    public void Hits_in_a_row_shake_longer_and_as_hard_as_the_hardest()
    {
        var shake = _map.Camera.Shake;
        shake.Start(0.85f, strength: 3, turn: 2);
        Step(18);
        shake.Start(0.85f, strength: 3, turn: 2);
        Step(61);
        Assert.True(shake.IsRunning);
        Step(1);
        Assert.Equal((false, 0, (0, 0)), (shake.IsRunning, shake.Angle, shake.Offset));
    }

    private static void Step(int count)
    {
        for (var i = 0; i < count; i++)
            GameLoop.Step();
    }

    private double SecondsUntilArrival()
    {
        var start = Clock.Time;
        var arrived = false;
        _army.OnMoveEnd.Add(() => arrived = true);
        Assert.True(GameLoop.StepUntil(() => arrived, 600));
        return Clock.Time - start;
    }
}
