/*
 * Translates between the strings in the data files and the values in the records: enumerations,
 * text keys, pictures and colours. DataFormat registers these converters, so they apply wherever a
 * record has a field of such a type. Each Read checks the token itself and throws a JsonException
 * that shows what was found and what was expected. DataFiles.Parse wraps such an exception in a
 * DataException with the file and the line.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrava.Game.Core;

/// <summary>Reads enumerations by their exact names; numbers would say nothing to whoever reads the file.</summary>
internal sealed class EnumNameConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsEnum;

    /// <summary>
    /// The enumeration is known only at run time, so the generic converter is closed over it by
    /// reflection: for TerrainType this creates a ByName&lt;TerrainType&gt;.
    /// </summary>
    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(ByName<>).MakeGenericType(typeToConvert))!;

    private sealed class ByName<T> : JsonConverter<T> where T : struct, Enum
    {
        /// <summary>
        /// Built once per converter, and case counts: "money" does not find Money. Two names for
        /// the same number would give the same key twice and make ToDictionary throw, so
        /// enumerations read here need distinct numbers.
        /// </summary>
        private readonly Dictionary<string, T> _values = Enum.GetValues<T>().ToDictionary(value => value.ToString());

        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && _values.TryGetValue(reader.GetString()!, out var value)
                ? value
                : throw new JsonException($"{reader.Show()} is no {typeof(T).Name}. Expected: {string.Join(", ", _values.Keys)}.");

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());
    }
}

internal sealed class LocalizedTextConverter : JsonConverter<LocalizedText>
{
    /// <summary>
    /// Checks only that the token is a string; whether a text exists for the key is not decided
    /// here.
    /// </summary>
    public override LocalizedText Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.String
            ? new LocalizedText(reader.GetString()!)
            : throw new JsonException($"{reader.Show()} is no text key. Expected: a string such as \"unit.Leopard1.name\".");

    public override void Write(Utf8JsonWriter writer, LocalizedText value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.Key);
}

internal sealed class SpriteConverter : JsonConverter<Sprite>
{
    // A picture that is not there is left out, never written as null.
    public override bool HandleNull => true;

    /// <summary>
    /// HandleNull lets null come here too, where it ends in the exception instead of becoming an
    /// empty field.
    /// </summary>
    public override Sprite Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Another token than a string gives no parts and so fails the check below, as does
        // "UI/a/b" with its three.
        var parts = reader.TokenType == JsonTokenType.String ? reader.GetString()!.Split('/') : [];
        // Prefers the sprite that the shipped atlas of the category already has. Without such an
        // atlas or key, a new Sprite is made from the two parts, so an unknown key is no error
        // here.
        return parts.Length == 2 && parts[1].Length > 0 && Enum.TryParse<SpriteCategory>(parts[0], out var category)
            ? SpriteAtlas.Shipped.GetValueOrDefault(category)?.Find(parts[1]) ?? new Sprite(category, parts[1])
            : throw new JsonException($"{reader.Show()} is no picture. Expected: \"Category/Key\" with one of the categories {string.Join(", ", Enum.GetNames<SpriteCategory>())}.");
    }

    public override void Write(Utf8JsonWriter writer, Sprite value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString());
}

internal sealed class Rgba32Converter : JsonConverter<Rgba32>
{
    public override Rgba32 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var text = reader.TokenType == JsonTokenType.String ? reader.GetString()! : "";
        if (text.Length is 7 or 9 && text[0] == '#' && uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value))
        {
            // Without an opacity the colour is made opaque: "#102030" becomes 0x102030FF, and the
            // shifts below take out 16, 32, 48 and 255. Nine characters already hold all four
            // bytes.
            var all = text.Length == 7 ? value << 8 | 0xFF : value;
            return new Rgba32((byte)(all >> 24), (byte)(all >> 16), (byte)(all >> 8), (byte)all);
        }
        throw new JsonException($"{reader.Show()} is no colour. Expected: \"#RRGGBB\" or \"#RRGGBBAA\".");
    }

    /// <summary>
    /// Leaves out an opacity of 255, which Read adds again, so an opaque colour keeps its short
    /// form.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, Rgba32 value, JsonSerializerOptions options) =>
        writer.WriteStringValue($"#{value.r:X2}{value.g:X2}{value.b:X2}{(value.a == 255 ? "" : value.a.ToString("X2", CultureInfo.InvariantCulture))}");
}

internal sealed class RgbaConverter : JsonConverter<Rgba>
{
    private static readonly Rgba32Converter _bytes = new();

    /// <summary>
    /// Leaves the notation and its errors to Rgba32Converter, then scales each byte to the range 0
    /// to 1: 51 becomes 0.2.
    /// </summary>
    public override Rgba Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var colour = _bytes.Read(ref reader, typeof(Rgba32), options);
        return new Rgba(colour.r / 255f, colour.g / 255f, colour.b / 255f, colour.a / 255f);
    }

    /// <summary>
    /// Colours of this type are only read; writing a record that holds one throws.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, Rgba value, JsonSerializerOptions options) =>
        throw new NotSupportedException();
}

/// <summary>
/// Strings are shown decoded and in quotes; numbers, true and false appear just as the file spells
/// them. Objects and lists get only a word, since the reader stands at their opening bracket.
/// </summary>
internal static class JsonReaderExtensions
{
    /// <summary>The present token as the file has it, for a message.</summary>
    public static string Show(this in Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.StartObject => "An object",
        JsonTokenType.StartArray => "A list",
        JsonTokenType.Null => "null",
        JsonTokenType.String => $"\"{reader.GetString()}\"",
        _ => System.Text.Encoding.UTF8.GetString(reader.ValueSpan),
    };
}
