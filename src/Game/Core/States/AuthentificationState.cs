namespace Kestrava.Game.Core;

/// <summary>Opens the sign-in scene, which leads on to the menu whatever happens there.</summary>
public sealed class AuthentificationState(SceneLoader sceneLoader) : IPayloadedState<string>
{
    public void Enter(string sceneName) => sceneLoader.Load(sceneName);

    public void Exit()
    {
    }
}
