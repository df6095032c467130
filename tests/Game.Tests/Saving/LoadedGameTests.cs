using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;

namespace Kestrava.Game.Tests.Saving;

public sealed class LoadedGameTests : GameTest
{
    private const int Norway = 152;

    [Theory]
    [InlineData(PeriodType.Period2025, 8)]
    [InlineData(PeriodType.Period1960, 30)]
    public void A_game_that_was_saved_and_loaded_is_saved_as_the_same_text(PeriodType period, int months)
    {
        StartToMenu();
        var player = StartGame(Norway, period);
        Get<IDiplomacyService>().DeclareWar(Norway, player.map.GetCountry(Norway)!.neighbours[0]);
        PassDays(player, months * 30);
        var first = Save(player);
        var second = Save(Load(player, first));
        File.WriteAllText("/tmp/a.json", first); File.WriteAllText("/tmp/b.json", second);
        Assert.Equal(first, second);
    }

    private static string Save(MapGameController player) => PlainJson.Write(GameSnapshot.Take(player).ToMapData());

    private static MapGameController Load(MapGameController player, string text)
    {
        LeaveGame(player);
        var factory = Get<IGameFactory>();
        var state = factory.StateMachine.GetState<GameLoopState>();
        (state.gameRegime, state.mapData) = (GameRegime.Save, PlainJson.Read<MapData>(text));
        factory.StateMachine.Enter<LoadMapState>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true }, 30));
        return factory.MapGameController!;
    }
}
