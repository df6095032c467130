/*
 * Sets its body behind and above the target given last, in a routine that runs on for as long as
 * the component does. Without a living target it stays where it is.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Looks down at something from behind, wherever that goes.</summary>
public sealed class CameraFollow : Behaviour
{
    private Body? _following;

    /// <summary>How steeply it looks down, in degrees.</summary>
    public float RotationAngleX { get; set; }

    public float Distance { get; set; }

    public float OffsetY { get; set; }

    public void Follow(Body target) => _following = target;

    protected override void OnStarted() => StartRoutine(FollowAfterEachFrame());

    private IEnumerator<Wait> FollowAfterEachFrame()
    {
        while (true)
        {
            // The wait comes before the check: were it after, a missing target would make the loop
            // spin without end.
            yield return Wait.EndOfFrame;
            if (_following is not { IsAlive: true } target)
                continue;
            Body.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(RotationAngleX));
            // With 35 degrees, distance 5 and offset 0.5 it stands about 3.4 above the target and
            // 4.1 behind it.
            Body.Position = Vector3.Transform(-Vector3.UnitZ * Distance, Body.Rotation) + target.Position + Vector3.UnitY * OffsetY;
        }
    }
}
