using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Marks what an animation plays on, and does nothing by itself.</summary>
public sealed class csAnimationPlay : Component;
