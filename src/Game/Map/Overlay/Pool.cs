using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>Keeps items of a kind that comes and goes all the time, so that they need not be made each time.</summary>
public sealed class Pool<T>(SceneObject? parent = null) where T : MapItem, new()
{
    private readonly Queue<T> _waiting = new();

    /// <summary>Makes some in advance.</summary>
    public void Prepare(int count)
    {
        for (var i = 0; i < count; i++)
            GiveBack(SceneObject.With<T>(parent));
    }

    /// <summary>The one that has waited longest or, if none waits, a new one.</summary>
    /// <param name="setUp">Fills it before it comes to the map.</param>
    public T Take(Action<T>? setUp = null)
    {
        if (!_waiting.TryDequeue(out var item))
            return SceneObject.With(parent, setUp);
        setUp?.Invoke(item);
        item.TakeUp();
        return item;
    }

    /// <summary>Takes an item off the map until it is needed again. Whoever waits already is left alone.</summary>
    public void GiveBack(T item)
    {
        if (!item.Owner.ActiveSelf)
            return;
        item.PutAside();
        _waiting.Enqueue(item);
    }
}
