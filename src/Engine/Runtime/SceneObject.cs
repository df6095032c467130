namespace Kestrava.Engine;

/// <summary>
/// A named node in the tree of the running scene. It carries components, which hold all behaviour.
/// Objects live until they are destroyed or their scene is replaced.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> _children = [];
    private readonly List<Component> _components = [];

    /// <summary>Creates an object at the top of the active scene, or below <paramref name="parent"/>.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        SetParentWithoutHooks(parent);
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? true;
    }

    public string Name { get; set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>False from the moment the object is destroyed; whoever still holds it must let it go.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The object's own switch. It is only at work when all its parents are switched on too.</summary>
    public bool ActiveSelf { get; private set; } = true;

    public bool ActiveInHierarchy { get; private set; }

    internal bool SurvivesSceneChange { get; set; }

    /// <summary>Puts a component on a new object that bears its name: <c>Info = SceneObject.With&lt;InfoPanel&gt;(Owner)</c>.</summary>
    public static T With<T>(SceneObject? parent = null, Action<T>? setUp = null) where T : Component, new() =>
        new SceneObject(typeof(T).Name, parent).AddComponent(setUp);

    public void SetActive(bool active)
    {
        if (!IsAlive || ActiveSelf == active)
            return;
        ActiveSelf = active;
        RefreshActivity();
    }

    /// <summary>
    /// Adds a component. <paramref name="setUp"/> fills its fields before its creation hook runs.
    /// </summary>
    public T AddComponent<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        setUp?.Invoke(component);
        Attach(component);
        return component;
    }

    public T? GetComponent<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The first component of the type on this object or below it, parents before children.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return null;
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        foreach (var child in _children)
        {
            if (child.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    public IEnumerable<T> ComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            yield break;
        foreach (var component in _components.ToArray())
        {
            if (component is T found)
                yield return found;
        }
        foreach (var child in _children.ToArray())
        {
            foreach (var found in child.ComponentsInChildren<T>(includeInactive))
                yield return found;
        }
    }

    public void SetParent(SceneObject? parent)
    {
        if (!IsAlive || parent == Parent)
            return;
        DetachFromParent();
        SetParentWithoutHooks(parent);
        RefreshActivity();
    }

    /// <summary>Moves the object behind its siblings, so that it is drawn over them.</summary>
    public void MoveToEnd()
    {
        if (Parent is null)
            return;
        Parent._children.Remove(this);
        Parent._children.Add(this);
        Scenes.Changes++;
    }

    /// <summary>Ends the object, its components and everything below it at once.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        SetActive(false);
        DestroyTree();
        DetachFromParent();
    }

    internal void Remove(Component component) => _components.Remove(component);

    private void Attach(Component component)
    {
        if (!IsAlive)
            throw new InvalidOperationException($"\"{Name}\" is destroyed and takes no component.");
        _components.Add(component);
        component.AttachTo(this);
    }

    private void DestroyTree()
    {
        foreach (var child in _children.ToArray())
            child.DestroyTree();
        _children.Clear();
        foreach (var component in _components.ToArray())
            component.Destroy();
        IsAlive = false;
    }

    private void DetachFromParent()
    {
        if (Parent is null)
            Scenes.RemoveRoot(this);
        else
            Parent._children.RemoveSame(this);
    }

    private void SetParentWithoutHooks(SceneObject? parent)
    {
        if (parent is { IsAlive: false })
            throw new InvalidOperationException($"\"{parent.Name}\" is destroyed and takes no child.");
        Parent = parent;
        Scenes.Changes++;
        if (parent is null)
            Scenes.AddRoot(this);
        else
            parent._children.Add(this);
    }

    private void RefreshActivity()
    {
        var active = ActiveSelf && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy)
            return;
        ActiveInHierarchy = active;
        foreach (var component in _components.ToArray())
            component.RefreshActivity();
        foreach (var child in _children.ToArray())
            child.RefreshActivity();
    }

    public override string ToString() => Name;
}
