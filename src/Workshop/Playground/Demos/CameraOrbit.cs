/*
 * Moves its body along a level circle around the target, keeping its own height, and rests while
 * there is no living target.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Circles around something and keeps looking at it.</summary>
public sealed class CameraOrbit : Behaviour
{
    public Body? Target { get; set; }

    public float Distance { get; set; } = 10;

    /// <summary>Radians in a second.</summary>
    public float OrbitSpeed { get; set; } = 10;

    public float CurrentAngle { get; private set; }

    protected override void EachFrame()
    {
        if (Target is not { IsAlive: true })
            return;
        CurrentAngle += OrbitSpeed * Clock.FrameTime;
        var (sine, cosine) = MathF.SinCos(CurrentAngle);
        var middle = Target.Position;
        // At angle 0 the body stands Distance away along X, at a quarter turn along Z.
        Body.Position = new Vector3(middle.X + cosine * Distance, Body.Position.Y, middle.Z + sine * Distance);
        // Needs the new position, or the view would lag a frame.
        Body.TurnTo(middle - Body.Position);
    }
}
