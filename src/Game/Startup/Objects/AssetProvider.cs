using Kestrava.Engine;

namespace Kestrava.Game.Startup;

public interface IAssetProvider : IService
{
    /// <summary>Puts together the object that the path names, at the top of the active scene.</summary>
    SceneObject Instantiate(string path);
}

public sealed class AssetProvider : IAssetProvider
{
    public SceneObject Instantiate(string path) => Templates.Create(path);
}
