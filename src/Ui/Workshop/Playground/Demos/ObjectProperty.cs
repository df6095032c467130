using Kestrava.Engine;

namespace Kestrava.Ui.Workshop.Playground;

/// <summary>Says which country a thing belongs to.</summary>
public sealed class ObjectProperty : Component
{
    public int countryOwner { get; set; }
}
