using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>Finds by its path the method that puts an object together. The program names them all when it starts.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<SceneObject>> _byPath = [];

    public static void Add(string path, Func<SceneObject> create) => _byPath[path] = create;

    public static SceneObject Create(string path) =>
        _byPath.TryGetValue(path, out var create) ? create() : throw new ArgumentException($"There is no template \"{path}\".", nameof(path));
}
