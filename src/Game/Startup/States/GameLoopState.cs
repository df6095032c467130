using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Startup;

/// <summary>Hands the finished scene over to the game.</summary>
public sealed class GameLoopState(LoadingCurtain curtain, IGameFactory gameFactory) : IState
{
    /// <summary>Set before the map scene is loaded; it keeps its value, so a restart plays the same again.</summary>
    public GameRegime gameRegime { get; set; }

    /// <summary>The saved game that the player goes on with; set only for one.</summary>
    public MapData? mapData { get; private set; }

    /// <summary>Lets the next game on the map be a saved one.</summary>
    public void GoOnWith(MapData saved) => (gameRegime, mapData) = (GameRegime.Save, saved);

    public void Enter()
    {
        Log.Info("GameLoopState Enter ");
        gameFactory.MapGameController!.StartGameLoop(curtain, gameRegime, mapData);
    }
}
