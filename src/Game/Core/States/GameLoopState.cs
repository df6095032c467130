using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Hands the finished scene over to the game.</summary>
public sealed class GameLoopState(LoadingCurtain curtain, IGameFactory gameFactory) : IState
{
    /// <summary>Set before the map or battle scene is loaded; it keeps its value, so a restart plays the same again.</summary>
    public GameRegime gameRegime { get; set; }

    public void Enter()
    {
        Log.Info("GameLoopState Enter ");
        if (gameRegime is GameRegime.TurnBase or GameRegime.DirectBattle)
            curtain.Hide();
        else
            gameFactory.MapGameController!.StartGameLoop(curtain, gameRegime);
    }
}
