using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Kestrava.Engine;

/// <summary>
/// Marks a record that files hold by the thousand: members that still have their first value are not written, and reading
/// gives them again.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SparseAttribute : Attribute;

/// <summary>
/// The JSON form of stored plain records: public fields in declared order, enumerations as numbers, nothing null.
/// An absent text is written as "", an absent list as [], an absent record with all its fields at zero, and 0 stands for
/// what is no number. Only <see cref="SparseAttribute">sparse</see> records leave something out.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerOptions _options = Options(KeepFields);
    private static readonly JsonSerializerOptions _outline = Options(KeepFields, DropLists);

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), _options);

    /// <summary>The same as the content of a file; a long text takes only half of the time and room.</summary>
    public static byte[] WriteFile(object record) => JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), _options);

    /// <summary>Reads a record. Unknown members are passed over and missing ones keep their first value.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, _options)!;

    /// <inheritdoc cref="Read{T}(string)"/>
    public static T Read<T>(byte[] file) => JsonSerializer.Deserialize<T>(file, _options)!;

    /// <summary>Reads a record without the lists in it, which is much faster where they are long.</summary>
    /// <inheritdoc cref="Read{T}(string)" path="/exception"/>
    public static T ReadOutline<T>(byte[] file) => JsonSerializer.Deserialize<T>(file, _outline)!;

    private static JsonSerializerOptions Options(params Action<JsonTypeInfo>[] modifiers)
    {
        var resolver = new DefaultJsonTypeInfoResolver();
        foreach (var modifier in modifiers)
            resolver.Modifiers.Add(modifier);
        return new JsonSerializerOptions
        {
            IncludeFields = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new PresentText(), new FiniteNumber() },
            TypeInfoResolver = resolver,
        };
    }

    private static void KeepFields(JsonTypeInfo type)
    {
        var first = type.Type.IsDefined(typeof(SparseAttribute)) ? Activator.CreateInstance(type.Type) : null;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            if (type.Properties[i].AttributeProvider is not FieldInfo)
                type.Properties.RemoveAt(i);
            else if (!type.Properties[i].PropertyType.IsValueType && type.Properties[i].PropertyType != typeof(string))
                FillIn(type.Properties[i]);
        }
        if (first is null)
            return;
        foreach (var field in type.Properties)
        {
            var value = field.Get!(first);
            field.ShouldSerialize = (_, present) => !Equals(present, value) && present is not ICollection { Count: 0 };
        }
    }

    private static void DropLists(JsonTypeInfo type)
    {
        foreach (var list in type.Properties.Where(field => field.PropertyType.IsAssignableTo(typeof(IList))).ToList())
            type.Properties.Remove(list);
    }

    /// <summary>Lets a list or a record that is absent be written, and be kept when the text has none.</summary>
    private static void FillIn(JsonPropertyInfo field)
    {
        var type = field.PropertyType;
        var absent = type.IsArray ? Array.CreateInstance(type.GetElementType()!, 0)
            : type.IsAssignableTo(typeof(IList)) ? Activator.CreateInstance(type)!
            : RuntimeHelpers.GetUninitializedObject(type);
        var (get, set) = (field.Get!, field.Set!);
        field.Get = record => get(record) ?? absent;
        field.Set = (record, value) =>
        {
            if (value is not null)
                set(record, value);
        };
    }

    private sealed class PresentText : JsonConverter<string>
    {
        public override bool HandleNull => true;

        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() ?? "";

        public override void Write(Utf8JsonWriter writer, string? value, JsonSerializerOptions options) => writer.WriteStringValue(value ?? "");
    }

    private sealed class FiniteNumber : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Finite(reader.GetSingle());

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Finite(value));

        private static float Finite(float value) => float.IsFinite(value) ? value : 0;
    }
}
