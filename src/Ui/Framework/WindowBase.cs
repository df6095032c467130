using Kestrava.Engine;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>
/// What a window knows and does; how it looks is its view's. A window is made once with its scene, then opened and
/// closed. The services arrive after the creation hook and before the first frame.
/// </summary>
public abstract class WindowBase : Component
{
    protected WindowBase(WindowId id)
    {
        windowId = id;
        // The lambda keeps the call virtual: a subclass that closes in its own way is closed in its own way.
        CloseButton = new AnimatedButton(this, () => Close());
    }

    public AnimatedButton CloseButton { get; }

    /// <summary>The player sees the window from now on. It may still have to fill itself. One that is made open does not say so.</summary>
    public EventList OnOpened { get; } = new();

    public WindowId windowId { get; }

    /// <summary>True while the window counts as open.</summary>
    public bool active { get; private set; }

    protected GameServices Services { get; private set; } = null!;

    public void Construct(GameServices services)
    {
        Services = services;
        active = true;
    }

    public virtual void Open()
    {
        active = true;
        Owner.SetActive(true);
        OnOpened.Raise();
    }

    public virtual void Close()
    {
        Owner.SetActive(false);
        active = false;
    }

    /// <summary>Runs while the window is put together; it has no services yet.</summary>
    protected virtual void OnAwake()
    {
    }

    /// <summary>Runs in the first frame in which the window is open: here it finds its partners and listens to events.</summary>
    protected virtual void InitOnStartMonoBeh()
    {
    }

    protected virtual void SubscribeUpdates()
    {
    }

    /// <summary>Runs when the window is destroyed: whoever listens to events outside ends that here.</summary>
    protected virtual void Cleanup()
    {
    }

    protected sealed override void OnCreated() => OnAwake();

    protected sealed override void OnStarted()
    {
        InitOnStartMonoBeh();
        SubscribeUpdates();
    }

    protected sealed override void OnDestroyed() => Cleanup();
}
