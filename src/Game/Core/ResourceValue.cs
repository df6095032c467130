using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>An amount of one resource that tells its listeners before it changes.</summary>
public sealed class ResourceValue
{
    private float _value;

    public ResourceValue(float currentValue, ResourceType resourceType)
    {
        _value = currentValue;
        this.resourceType = resourceType;
    }

    /// <summary>An amount whose owner keeps it in the preferences.</summary>
    public ResourceValue(float currentValue, string key)
        : this(currentValue, ResourceType.Money) => Key = key;

    /// <summary>Raised with the new amount while <see cref="Value"/> still gives the old one.</summary>
    public EventList<float> BeforeSetNewValue { get; } = new();

    public ResourceType resourceType { get; }

    public string? Key { get; }

    public float Value
    {
        get => _value;
        set
        {
            BeforeSetNewValue.Raise(value);
            _value = value;
        }
    }
}
