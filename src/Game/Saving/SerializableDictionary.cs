using System.Text.Json.Serialization;

namespace Kestrava.Game.Saving;

/// <summary>A dictionary that files hold as two lists, in which a value stands at the place of its key.</summary>
public abstract class SerializableDictionary<TKey, TValue> : IJsonOnSerializing, IJsonOnDeserialized where TKey : notnull
{
    public TKey[] _keys = [];
    public TValue[] _values = [];

    // Made when first asked for: a record that stands for an absent one was never constructed.
    public Dictionary<TKey, TValue> Dictionary => field ??= [];

    public void OnBeforeSerialize() => (_keys, _values) = ([.. Dictionary.Keys], [.. Dictionary.Values]);

    /// <summary>Of a key that stands there twice the later value counts, and one without a value is passed over.</summary>
    public void OnAfterDeserialize()
    {
        foreach (var (key, value) in _keys.Zip(_values))
            Dictionary[key] = value;
    }

    void IJsonOnSerializing.OnSerializing() => OnBeforeSerialize();

    void IJsonOnDeserialized.OnDeserialized() => OnAfterDeserialize();
}
