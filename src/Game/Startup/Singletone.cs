using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>A component of which there is one for the whole run. It outlives every scene; a second one removes itself.</summary>
public abstract class Singletone<T> : Component where T : Singletone<T>
{
    public static T? Instance { get; private set; }

    /// <summary>Runs once, for the one that stays.</summary>
    protected virtual void OnAwake()
    {
    }

    protected sealed override void OnCreated()
    {
        if (Instance is not null)
        {
            Owner.Destroy();
            return;
        }
        Instance = (T)this;
        Scenes.KeepAcrossScenes(Owner);
        OnAwake();
    }

    protected sealed override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }
}
