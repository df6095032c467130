using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Kestrava.Engine;

/// <summary>
/// The JSON form of stored plain records: public fields in declared order, enumerations as numbers, nothing null.
/// An absent text is written as "", an absent list as [], an absent record with all its fields at zero.
/// </summary>
public static class PlainJson
{
    // A record that contains its own kind would otherwise be written without end.
    private const int DeepestRecord = 12;

    public static string Write(object record)
    {
        using var buffer = new MemoryStream();
        var options = new JsonWriterOptions
        {
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        };
        using (var writer = new Utf8JsonWriter(buffer, options))
            WriteValue(writer, record.GetType(), record, 0);
        return Encoding.UTF8.GetString(buffer.GetBuffer(), 0, (int)buffer.Length);
    }

    /// <summary>Reads a record. Unknown members are passed over and missing ones keep their first value.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string text)
    {
        using var document = JsonDocument.Parse(text);
        return (T)ReadValue(document.RootElement, typeof(T), null)!;
    }

    private static void WriteValue(Utf8JsonWriter writer, Type type, object? value, int depth)
    {
        if (type == typeof(string))
            writer.WriteStringValue((string?)value ?? "");
        else if (type == typeof(bool))
            writer.WriteBooleanValue(value is true);
        else if (type == typeof(float))
            writer.WriteRawValue(FiniteText((float)(value ?? 0f)));
        else if (type.IsEnum)
            writer.WriteNumberValue(Convert.ToInt64(value ?? 0, CultureInfo.InvariantCulture));
        else if (type.IsPrimitive)
            writer.WriteRawValue(Convert.ToString(value ?? 0, CultureInfo.InvariantCulture)!);
        else if (ElementType(type) is { } elementType)
            WriteList(writer, elementType, (IEnumerable?)value, depth);
        else
            WriteRecord(writer, type, value, depth);
    }

    private static void WriteList(Utf8JsonWriter writer, Type elementType, IEnumerable? list, int depth)
    {
        writer.WriteStartArray();
        foreach (var element in list ?? Array.Empty<object>())
            WriteValue(writer, elementType, element, depth + 1);
        writer.WriteEndArray();
    }

    private static void WriteRecord(Utf8JsonWriter writer, Type type, object? record, int depth)
    {
        writer.WriteStartObject();
        if (depth < DeepestRecord)
        {
            foreach (var field in StoredFields(type))
            {
                writer.WritePropertyName(field.Name);
                WriteValue(writer, field.FieldType, record is null ? null : field.GetValue(record), depth + 1);
            }
        }
        writer.WriteEndObject();
    }

    private static object? ReadValue(JsonElement json, Type type, object? present)
    {
        try
        {
            if (json.ValueKind == JsonValueKind.Null)
                return present;
            if (type == typeof(string))
                return json.GetString();
            if (type == typeof(bool))
                return json.GetBoolean();
            if (type.IsEnum)
                return Enum.ToObject(type, json.GetInt64());
            if (type.IsPrimitive)
                return Convert.ChangeType(json.GetDecimalOrDouble(), type, CultureInfo.InvariantCulture);
            return ElementType(type) is { } elementType ? ReadList(json, type, elementType) : ReadRecord(json, type, present);
        }
        catch (Exception exception) when (exception is InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException($"{json.GetRawText()} is no {type.Name}.", exception);
        }
    }

    private static object ReadList(JsonElement json, Type type, Type elementType)
    {
        var elements = json.EnumerateArray().Select(element => ReadValue(element, elementType, null)).ToArray();
        var list = type.IsArray ? Array.CreateInstance(elementType, elements.Length) : (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < elements.Length; i++)
        {
            if (type.IsArray)
                list[i] = elements[i];
            else
                list.Add(elements[i]);
        }
        return list;
    }

    private static object ReadRecord(JsonElement json, Type type, object? present)
    {
        if (json.ValueKind != JsonValueKind.Object)
            throw new JsonException($"A {type.Name} was expected, found {json.ValueKind}.");
        var record = present ?? Activator.CreateInstance(type)!;
        foreach (var field in StoredFields(type))
        {
            if (json.TryGetProperty(field.Name, out var member))
                field.SetValue(record, ReadValue(member, field.FieldType, field.GetValue(record)));
        }
        return record;
    }

    private static IEnumerable<FieldInfo> StoredFields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public).OrderBy(field => field.MetadataToken);

    private static Type? ElementType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    private static string FiniteText(float value) =>
        float.IsFinite(value) ? value.ToString("R", CultureInfo.InvariantCulture) : "0";

    private static object GetDecimalOrDouble(this JsonElement json) =>
        json.TryGetDecimal(out var exact) ? exact : json.GetDouble();
}
