using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Workshop.Playground;

/// <summary>What is seen of a body from above: a disc in its colour, and a line of text below it.</summary>
public sealed class Look : Component
{
    public Rgba32 Colour { get; set; } = new(163, 179, 194);

    /// <summary>From 0, unseen, to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>The size beside that of the body.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Only the rim is drawn.</summary>
    public bool IsRing { get; set; }

    /// <summary>A line shows where its front is.</summary>
    public bool HasFront { get; set; }

    public Texture? Texture { get; set; }

    public Func<string> Text { get; set; } = () => "";

    public Body Body => field ??= Owner.GetComponent<Body>()!;
}

/// <summary>Stripes over a disc. An offset of 1 moves them on by one stripe.</summary>
public sealed class Texture
{
    public Vector2 Offset { get; set; }
}

/// <summary>Lights up the floor around its body.</summary>
public sealed class Light : Behaviour
{
    public float Intensity { get; set; } = 1;
}
