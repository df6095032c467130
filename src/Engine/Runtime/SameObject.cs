namespace Kestrava.Engine;

/// <summary>Finds objects in lists by nothing but their identity.</summary>
public static class SameObject
{
    /// <summary>
    /// Removes an object. Unlike the list's own search, this one never looks into the others, so it stays quick for
    /// thousands that are spread over the memory.
    /// </summary>
    public static void RemoveSame<T>(this List<T> list, T item) where T : class
    {
        var index = list.FindIndex(other => ReferenceEquals(other, item));
        if (index >= 0)
            list.RemoveAt(index);
    }
}
