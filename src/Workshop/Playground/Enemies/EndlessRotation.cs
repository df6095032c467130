/*
 * Turns its body about the vertical axis by elapsed time, whatever the frame rate: at Speed 90,
 * half a second gives 45 degrees.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

public sealed class EndlessRotation : Behaviour
{
    /// <summary>Degrees in a second.</summary>
    public float Speed { get; set; } = 1;

    protected override void EachFrame() =>
        Body.Rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Speed * Clock.FrameTime));
}
