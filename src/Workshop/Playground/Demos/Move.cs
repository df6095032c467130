using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Pushes its body up, a little more than gravity pulls.</summary>
public sealed class Move : Behaviour
{
    private const float Lift = 10;

    private RigidBody? _body;

    protected override void OnStarted() => _body = Owner.GetComponent<RigidBody>();

    protected override void EachFrame() => _body?.Push(Vector3.UnitY * Lift * Clock.FrameTime);
}
