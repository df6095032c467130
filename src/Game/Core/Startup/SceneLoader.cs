using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Changes the scene and tells when the new one stands.</summary>
public sealed class SceneLoader(ICoroutineRunner coroutineRunner)
{
    /// <summary>Loads the scene unless it is the active one; then calls back, in a later frame if it had to load.</summary>
    public void Load(string name, Action? onLoaded = null) => coroutineRunner.StartCoroutine(LoadScene(name, onLoaded));

    private static IEnumerator<Wait> LoadScene(string name, Action? onLoaded)
    {
        if (Scenes.ActiveName != name)
            yield return Wait.For(Scenes.Load(name));
        onLoaded?.Invoke();
    }
}
