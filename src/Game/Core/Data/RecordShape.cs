/*
 * Reflects once per type which public instance fields a data file may fill, and caches the result
 * for RecordReader. Fields, IsRequired and the name lookup share one index, the field's place, so
 * they must stay in step.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Kestrava.Game.Core;

/// <summary>The fields of a record as a data file writes them.</summary>
internal sealed class RecordShape
{
    private static readonly ConcurrentDictionary<Type, RecordShape> _known = new();

    private readonly Dictionary<string, int> _places;

    private RecordShape(Type type)
    {
        Fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => !field.IsDefined(typeof(NotInDataAttribute)))
            .ToArray();
        IsRequired = Array.ConvertAll(Fields, field => !field.IsDefined(typeof(OptionalAttribute)));
        _places = Enumerable.Range(0, Fields.Length).ToDictionary(place => Fields[place].Name);
    }

    public FieldInfo[] Fields { get; }

    public bool[] IsRequired { get; }

    public static RecordShape Of(Type type) => _known.GetOrAdd(type, static type => new RecordShape(type));

    /// <summary>
    /// Case-sensitive; null tells the reader that the name is unknown.
    /// </summary>
    public int? PlaceOf(string name) => _places.TryGetValue(name, out var place) ? place : null;
}
