using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Tells a thing from its likes in saved progress.</summary>
public sealed class UniqueId : Component
{
    public string Id { get; set; } = "";

    public void GenerateId() => Id = $"{Scenes.ActiveName}_{Guid.NewGuid()}";
}
