using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Lets a texture glide over its thing.</summary>
public sealed class ScrollingMaterialUVs : Behaviour
{
    public float ScrollX { get; set; } = 0.01f;

    public float ScrollY { get; set; } = 0.01f;

    public Texture Material { get; set; } = new();

    protected override void EachFrame() => Material.Offset = new Vector2(ScrollX, ScrollY) * (float)Clock.Time;

    protected override void OnDestroyed() => Reset();

    protected override void OnQuit() => Reset();

    // Others may use the texture, too.
    private void Reset() => Material.Offset = Vector2.Zero;
}
