namespace Kestrava.Game.Tactical;

/// <summary>
/// A binary heap that gives the lowest priority first. Which of equal ones comes first follows from its exact moves,
/// and with it which of two equally short ways a unit takes; the library's queue would choose others.
/// </summary>
public sealed class HeapPriorityQueue<T>
{
    private readonly List<(T Item, float Priority)> _queue = [];

    public int Count => _queue.Count;

    public void Enqueue(T item, float priority)
    {
        _queue.Add((item, priority));
        for (var place = _queue.Count - 1; place > 0;)
        {
            var parent = (place - 1) / 2;
            if (_queue[place].Priority >= _queue[parent].Priority)
                return;
            Swap(place, parent);
            place = parent;
        }
    }

    public T Dequeue()
    {
        var first = _queue[0].Item;
        _queue[0] = _queue[^1];
        _queue.RemoveAt(_queue.Count - 1);
        for (var place = 0; 2 * place + 1 < _queue.Count;)
        {
            var child = 2 * place + 1;
            if (child + 1 < _queue.Count && _queue[child + 1].Priority < _queue[child].Priority)
                child++;
            if (_queue[place].Priority <= _queue[child].Priority)
                break;
            Swap(place, child);
            place = child;
        }
        return first;
    }

    private void Swap(int one, int other) => (_queue[one], _queue[other]) = (_queue[other], _queue[one]);
}
