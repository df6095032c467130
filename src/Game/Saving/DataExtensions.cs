using System.Numerics;
using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Saving;

/// <summary>Between what is stored and what is reckoned with.</summary>
public static class DataExtensions
{
    public static Vector3Data AsVectorData(this Vector3 vector) => new() { X = vector.X, Y = vector.Y, Z = vector.Z };

    public static Vector3 AsVector(this Vector3Data vector) => new(vector.X, vector.Y, vector.Z);

    /// <summary>The same place at another height.</summary>
    public static Vector3 AddY(this Vector3 vector, float y) => vector with { Y = y };

    public static float SqrMagnitudeTo(this Vector3 from, Vector3 to) => Vector3.DistanceSquared(from, to);

    /// <summary>The record in a text; an empty text has none.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T? ToDeserialized<T>(this string json) where T : class => json.Length > 0 ? PlainJson.Read<T?>(json) : null;
}
