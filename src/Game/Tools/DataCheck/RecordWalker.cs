using System.Collections;
using System.Reflection;

namespace Kestrava.Game.Tools;

/// <summary>Finds all values of one type in the records of the game, however deep they lie.</summary>
internal static class RecordWalker
{
    public static IEnumerable<(string Place, T Value)> Find<T>(object root) =>
        Visit<T>(root, root.GetType().Name, new HashSet<object>(ReferenceEqualityComparer.Instance));

    private static IEnumerable<(string Place, T Value)> Visit<T>(object? value, string place, HashSet<object> seen)
    {
        if (value is T found)
            return [(place, found)];
        if (value is null or string || value.GetType().IsPrimitive || value.GetType().IsEnum || !seen.Add(value))
            return [];
        if (value is IEnumerable list)
            return list.Cast<object?>().SelectMany((element, at) => Visit<T>(element, $"{place}[{at}]", seen));
        return IsOurs(value.GetType())
            ? Fields(value.GetType()).SelectMany(field => Visit<T>(field.GetValue(value), $"{place}.{NameOf(field)}", seen))
            : [];
    }

    private static bool IsOurs(Type type) =>
        type.Namespace?.StartsWith("Kestrava.Game", StringComparison.Ordinal) == true
        || type.Name.StartsWith("KeyValuePair", StringComparison.Ordinal);

    /// <summary>The field behind a property is called after it, in angle brackets.</summary>
    private static string NameOf(FieldInfo field) => field.Name.StartsWith('<') ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static IEnumerable<FieldInfo> Fields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
}
