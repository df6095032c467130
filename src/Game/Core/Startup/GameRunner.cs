using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The first thing in the first scene: starts the game if the device can carry it.</summary>
public sealed class GameRunner : Component
{
    public ChackFreeRAM? chackFreeRAM { get; set; }

    protected override void OnCreated()
    {
        if (chackFreeRAM is not null && !chackFreeRAM.IsGoodRamStartGame())
            return;
        if (Scenes.Find<GameBootstrapper>(includeInactive: true) is null)
            new SceneObject(nameof(GameBootstrapper)).AddComponent<GameBootstrapper>();
    }
}
