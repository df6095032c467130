using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>Hands the finished scene over to the game.</summary>
public sealed class GameLoopState(LoadingCurtain curtain, IGameFactory gameFactory) : IState
{
    /// <summary>Set before the map scene is loaded; it keeps its value, so a restart plays the same again.</summary>
    public GameRegime gameRegime { get; set; }

    public void Enter()
    {
        Log.Info("GameLoopState Enter ");
        gameFactory.MapGameController!.StartGameLoop(curtain, gameRegime);
    }
}
