using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Says which country a thing belongs to.</summary>
public sealed class ObjectProperty : Component
{
    public int countryOwner { get; set; }
}
