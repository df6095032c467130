/*
 * Turns a block of JSON bytes into an object of a type known only at run time. ReadAll steps onto
 * the first token and hands over to ReadValue, which picks a reader by the wanted type; records,
 * lists and arrays call ReadValue again for their contents, so nesting follows the types. The
 * methods share one forward-only reader: a value is read with its first token current and left
 * with its last token current, and the loops rely on that. A value of the wrong kind ends in a
 * FormatException, and Line still tells where the reader stood.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Kestrava.Game.Core;

/// <summary>
/// Reads records from JSON: every field by its own name, enumerations by name, texts by their key, pictures as
/// "Category/Key", colours as "#RRGGBB". It works by reflection because a serializer spends most of the game's start on
/// compiling itself for these types, and because it can tell a designer better what is wrong.
/// </summary>
internal ref struct RecordReader(ReadOnlySpan<byte> content)
{
    /// <summary>
    /// Kept for the whole run and shared between readers, so an enumeration's names are reflected
    /// once. The values are boxed, ready for FieldInfo.SetValue.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Dictionary<string, object>> _enumValues = new();

    private static readonly JsonReaderOptions _options = new() { CommentHandling = JsonCommentHandling.Skip };

    /// <summary>
    /// Kept beside the reader because Line counts the line feeds before the current token.
    /// </summary>
    private readonly ReadOnlySpan<byte> _content = content;
    private Utf8JsonReader _json = new(content, _options);

    /// <summary>The line of the token that is being read, counted from 1.</summary>
    public readonly int Line => _content[..(int)_json.TokenStartIndex].Count((byte)'\n') + 1;

    /// <exception cref="FormatException">The content is proper JSON, but not such a value.</exception>
    /// <exception cref="JsonException">The content is no JSON.</exception>
    public object ReadAll(Type type)
    {
        _json.Read();
        var value = ReadValue(type);
        // Reads past the value, so that anything but blanks or comments after it raises a
        // JsonException.
        _json.Read();
        return value;
    }

    private object ReadValue(Type type)
    {
        if (type == typeof(string))
            return ReadText("a text");
        if (type == typeof(bool))
            return _json.TokenType is JsonTokenType.True or JsonTokenType.False ? _json.GetBoolean() : throw Unexpected("true or false");
        // The token type is tested first because TryGetInt32 throws on anything but a number. 1.5
        // and 3000000000 are numbers but no int, so they are refused too.
        if (type == typeof(int))
            return _json.TokenType == JsonTokenType.Number && _json.TryGetInt32(out var whole) ? whole : throw Unexpected("a whole number");
        if (type == typeof(float))
            return _json.TokenType == JsonTokenType.Number ? _json.GetSingle() : throw Unexpected("a number");
        if (type == typeof(LocalizedText))
            return new LocalizedText(ReadText("the key of a text"));
        if (type == typeof(Sprite))
            return ReadSprite();
        if (type == typeof(Rgba32))
            return ReadColour();
        if (type == typeof(Rgba))
            return Rgba.From(ReadColour());
        if (type.IsEnum)
            return ReadEnum(type);
        // Must come before the test for IList: arrays implement it as well, but ReadList takes the
        // element type from the generic arguments, and int[] has none.
        if (type.IsArray)
            return ReadArray(type.GetElementType()!);
        return type.IsAssignableTo(typeof(IList)) ? ReadList(type) : ReadRecord(type);
    }

    private object ReadRecord(Type type)
    {
        if (_json.TokenType != JsonTokenType.StartObject)
            throw Unexpected($"the fields of a {type.Name}");
        var shape = RecordShape.Of(type);
        var isRead = new bool[shape.Fields.Length];
        // The parameterless constructor runs first, so an optional field that the data leaves out
        // keeps its initial value. The variable is an object, so for a struct SetValue writes into
        // this one box.
        var record = Activator.CreateInstance(type)!;
        while (_json.Read() && _json.TokenType != JsonTokenType.EndObject)
        {
            var name = _json.GetString()!;
            if (shape.PlaceOf(name) is not { } place)
                throw new FormatException($"{type.Name} has no field \"{name}\". Expected: {string.Join(", ", shape.Fields.Select(field => field.Name))}.");
            // JSON itself lets a name occur twice; without this check the later value would
            // silently win.
            if (isRead[place])
                throw new FormatException($"The field {name} is there twice.");
            // Steps from the field's name to the first token of its value, where ReadValue expects
            // to start.
            _json.Read();
            shape.Fields[place].SetValue(record, ReadValue(shape.Fields[place].FieldType));
            isRead[place] = true;
        }
        // Can be judged only after the closing brace, since the fields may come in any order. The
        // line reported is then that of the brace, hence "ends here" in the message.
        var missing = shape.Fields.Where((_, place) => shape.IsRequired[place] && !isRead[place]).Select(field => field.Name);
        return missing.Any() ? throw new FormatException($"The {type.Name} that ends here lacks {string.Join(", ", missing)}.") : record;
    }

    private IList ReadList(Type type)
    {
        if (_json.TokenType != JsonTokenType.StartArray)
            throw Unexpected("a list");
        var elementType = type.GetGenericArguments()[0];
        var list = (IList)Activator.CreateInstance(type)!;
        while (_json.Read() && _json.TokenType != JsonTokenType.EndArray)
            list.Add(ReadValue(elementType));
        return list;
    }

    private Array ReadArray(Type elementType)
    {
        // The number of elements is known only at the closing bracket, so they are gathered in a
        // list and copied into an array of the exact length.
        var elements = ReadList(typeof(List<>).MakeGenericType(elementType));
        var array = Array.CreateInstance(elementType, elements.Count);
        elements.CopyTo(array, 0);
        return array;
    }

    private readonly object ReadEnum(Type type)
    {
        // A lookup by declared name, case-sensitive. Enum.Parse on the data's own text would also
        // let numbers such as "2" through.
        var values = _enumValues.GetOrAdd(type, static type => Enum.GetNames(type).ToDictionary(name => name, name => Enum.Parse(type, name)));
        return _json.TokenType == JsonTokenType.String && values.TryGetValue(_json.GetString()!, out var value)
            ? value
            : throw Unexpected($"one of {string.Join(", ", values.Keys)}");
    }

    private readonly Sprite ReadSprite()
    {
        const string Expected = "a picture such as \"UI/Court\", in one of the categories Flag, Person, Unit, UI";
        var parts = ReadText(Expected).Split('/');
        // "UI/Court" gives two parts; "UI", "UI/" and "UI/a/b" are refused. A well-formed name
        // that the atlas does not hold is no error here: it gives a Sprite with width and height
        // 0.
        return parts.Length == 2 && parts[1].Length > 0 && Enum.TryParse<SpriteCategory>(parts[0], out var category)
            ? SpriteAtlas.Shipped.GetValueOrDefault(category)?.Find(parts[1]) ?? new Sprite(category, parts[1])
            : throw Unexpected(Expected);
    }

    private readonly Rgba32 ReadColour()
    {
        const string Expected = "a colour such as \"#4A90D2\", with two more digits when it is not opaque";
        var text = ReadText(Expected);
        if (text.Length is not (7 or 9) || text[0] != '#' || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var digits))
            throw Unexpected(Expected);
        // Brings both notations to red, green, blue, alpha from the highest byte down. "#4A90D2"
        // is 0x4A90D2 and becomes 0x4A90D2FF, that is 74, 144, 210 and opaque 255; nine characters
        // already carry their alpha.
        var value = text.Length == 7 ? digits << 8 | 0xFF : digits;
        return new Rgba32((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
    }

    private readonly string ReadText(string expected) =>
        _json.TokenType == JsonTokenType.String ? _json.GetString()! : throw Unexpected(expected);

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write "throw" inside an
    /// expression. Numbers, true, false and null are quoted as they stand in the content.
    /// </summary>
    private readonly FormatException Unexpected(string expected)
    {
        var found = _json.TokenType switch
        {
            JsonTokenType.StartObject => "a record",
            JsonTokenType.StartArray => "a list",
            JsonTokenType.String => $"\"{_json.GetString()}\"",
            _ => System.Text.Encoding.UTF8.GetString(_json.ValueSpan),
        };
        return new FormatException($"Found {found}. Expected: {expected}.");
    }
}
