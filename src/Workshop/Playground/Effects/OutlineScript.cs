/*
 * Hangs a ring on a child body, so that it moves along with its thing. Scale and colour are read
 * once, at the start; later changes must go to OutlineRenderer.
 */
using Kestrava.Game.Core;

namespace Kestrava.Workshop.Playground;

/// <summary>Draws a ring around its thing.</summary>
public sealed class OutlineScript : Behaviour
{
    public float OutlineScaleFactor { get; set; } = 1.3f;

    public Rgba32 OutlineColor { get; set; } = new(243, 192, 120);

    public Look? OutlineRenderer { get; private set; }

    protected override void OnStarted() =>
        OutlineRenderer = Body.Carry("Outline", Body.Radius).Owner.AddComponent<Look>(look =>
        {
            look.IsRing = true;
            look.Colour = OutlineColor;
            look.Scale = OutlineScaleFactor;
        });
}
