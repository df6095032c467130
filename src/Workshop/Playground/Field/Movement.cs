using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Moves a figure exactly as it is told, step by step.</summary>
public sealed class CharacterController : Behaviour
{
    public float Height { get; set; } = 2;

    public Vector3 Velocity { get; private set; }

    public void Move(Vector3 way)
    {
        if (IsOn)
            Velocity = Body.Move(way);
    }
}

/// <summary>Lets a thing fall, and fly as it is pushed.</summary>
public sealed class RigidBody : Behaviour
{
    private Vector3 _velocity;

    public void Push(Vector3 impulse) => _velocity += impulse;

    protected override void EachFrame() => _velocity = Body.Move((_velocity + Field.Gravity * Clock.FrameTime) * Clock.FrameTime);
}

/// <summary>Walks straight to where it is sent, and stops a step before it.</summary>
public sealed class NavigationAgent : Behaviour
{
    private const float StoppingDistance = 1;

    public float Speed { get; set; } = 2;

    public Vector3? Destination { get; set; }

    public Vector3 Velocity { get; private set; }

    public float RemainingDistance => Way.Length();

    private Vector3 Way => Destination is { } goal ? (goal - Body.Position) with { Y = 0 } : Vector3.Zero;

    protected override void EachFrame()
    {
        var left = RemainingDistance - StoppingDistance;
        Velocity = left > 0 ? Body.Move(Vector3.Normalize(Way) * Math.Min(left, Speed * Clock.FrameTime)) : Vector3.Zero;
    }
}
