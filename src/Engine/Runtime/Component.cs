using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Engine;

/// <summary>
/// One piece of behaviour on a scene object. The engine calls its hooks in this order: created (at once),
/// enabled, started (once, at the first step in which it is enabled), each frame, disabled, destroyed.
/// Views bind to its observable properties directly.
/// </summary>
public abstract class Component : ObservableObject
{
    private readonly List<Routine> _routines = [];
    private SceneObject? _owner;
    private bool _isRunning;

    public SceneObject Owner => _owner ?? throw new InvalidOperationException($"{GetType().Name} sits on no object yet.");

    public string Name => Owner.Name;

    /// <summary>False once the component or its object is destroyed.</summary>
    public bool IsAlive { get; private set; }

    /// <summary>Whether the component is at work now. Views follow it: what is switched off is not seen.</summary>
    public bool IsActiveAndEnabled
    {
        get => _isRunning;
        private set
        {
            Scenes.Changes++;
            SetProperty(ref _isRunning, value);
        }
    }

    internal bool IsStarted { get; private set; }

    /// <summary>
    /// Runs a routine that belongs to this component: its first part at once, the rest over the coming steps.
    /// It ends when the object is switched off or the component is destroyed.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps)
    {
        var routine = new Routine(steps);
        if (!IsAlive || !Owner.ActiveInHierarchy)
        {
            Log.Warning($"A routine of {GetType().Name} was not started: its object is not active.");
            routine.Stop();
            return routine;
        }
        _routines.RemoveAll(old => old.IsDone);
        _routines.Add(routine);
        GameLoop.Start(routine);
        return routine;
    }

    public void StopAllRoutines()
    {
        foreach (var routine in _routines.ToArray())
            routine.Stop();
        _routines.Clear();
    }

    /// <summary>Lets a component that was switched off start once more, and come after all others, as if it had just been made.</summary>
    public void BeginAnew()
    {
        GameLoop.Remove(this);
        IsStarted = false;
        GameLoop.Add(this);
    }

    /// <summary>Removes this component alone; its object stays.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        if (_isRunning)
            Disable();
        StopAllRoutines();
        IsAlive = false;
        GameLoop.Remove(this);
        Owner.Remove(this);
        Guarded.Run(OnDestroyed);
    }

    internal void AttachTo(SceneObject owner)
    {
        _owner = owner;
        IsAlive = true;
        GameLoop.Add(this);
        Guarded.Run(OnCreated);
        RefreshActivity();
    }

    internal void RefreshActivity()
    {
        if (!IsAlive || Owner.ActiveInHierarchy == _isRunning)
            return;
        if (_isRunning)
            Disable();
        else
            Enable();
    }

    internal void StartNow()
    {
        IsStarted = true;
        Guarded.Run(OnStarted);
    }

    internal void RunFrame() => OnFrame();

    internal void TellFocus(bool focused) => Guarded.Run(() => OnFocusChanged(focused));

    internal void TellQuit() => Guarded.Run(OnQuit);

    /// <summary>Runs while the object is put together: other components of it may still be missing.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the first frame in which the component is enabled.</summary>
    protected virtual void OnStarted()
    {
    }

    protected virtual void OnFrame()
    {
    }

    protected virtual void OnDisabled()
    {
    }

    protected virtual void OnDestroyed()
    {
    }

    protected virtual void OnFocusChanged(bool focused)
    {
    }

    protected virtual void OnQuit()
    {
    }

    private void Enable()
    {
        IsActiveAndEnabled = true;
        Guarded.Run(OnEnabled);
    }

    private void Disable()
    {
        IsActiveAndEnabled = false;
        StopAllRoutines();
        Guarded.Run(OnDisabled);
    }
}
