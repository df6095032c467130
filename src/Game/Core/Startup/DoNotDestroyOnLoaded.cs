using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Keeps its object alive while scenes come and go.</summary>
public sealed class DoNotDestroyOnLoaded : Component
{
    protected override void OnCreated() => Scenes.KeepAcrossScenes(Owner);
}
