namespace Kestrava.Engine;

/// <summary>
/// The scenes of the program. Loading one replaces all objects but those that were told to survive.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> _builders = [];
    private static readonly List<SceneObject> _roots = [];

    public static string ActiveName { get; private set; } = "";

    public static IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>Grows whenever objects come, go, move in the tree or are switched, so that an onlooker knows when to look again.</summary>
    public static long Changes { get; internal set; }

    /// <summary>Teaches the engine how to put a scene together.</summary>
    public static void Define(string name, Action build) => _builders[name] = build;

    /// <summary>Replaces the scene in the next frame, also by itself; calls back when its objects have had their first frame.</summary>
    /// <param name="onFailed">Called if the scene could not be put together, or what builds on it.</param>
    public static void Load(string name, Action? onLoaded = null, Action? onFailed = null)
    {
        if (!_builders.TryGetValue(name, out var build))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        GameLoop.Start(new Routine(Replace(name, build, onLoaded, onFailed)));
    }

    public static void KeepAcrossScenes(SceneObject root)
    {
        root.SetParent(null);
        root.SurvivesSceneChange = true;
    }

    /// <summary>The first active component of a type in the loaded scenes, or nothing.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in _roots)
        {
            if (root.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    internal static void AddRoot(SceneObject root) => _roots.Add(root);

    internal static void RemoveRoot(SceneObject root) => _roots.RemoveSame(root);

    internal static void Clear()
    {
        foreach (var root in _roots.ToArray())
            root.Destroy();
        _roots.Clear();
        ActiveName = "";
    }

    private static IEnumerator<Wait> Replace(string name, Action build, Action? onLoaded, Action? onFailed)
    {
        yield return Wait.Frame;
        foreach (var root in _roots.ToArray())
        {
            if (!root.SurvivesSceneChange)
                root.Destroy();
        }
        ActiveName = name;
        if (!Succeeds(build, onFailed))
            yield break;
        yield return Wait.Frame;
        if (onLoaded is not null)
            Succeeds(onLoaded, onFailed);
    }

    private static bool Succeeds(Action step, Action? onFailed)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception exception) when (Guarded.StopDebugger())
        {
            Log.Exception(exception);
            onFailed?.Invoke();
            return false;
        }
    }
}
