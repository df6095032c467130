/*
 * Compares the agent's speed and remaining way with two limits, so walking ends within the body's
 * own radius of the goal.
 */
namespace Kestrava.Workshop.Playground;

/// <summary>Knows whether an enemy's model should walk.</summary>
public sealed class AnimateAlongAgent : Behaviour
{
    private const float MinimalVelocity = 0.1f;

    public bool ShouldMove => Agent.Velocity.Length() > MinimalVelocity && Agent.RemainingDistance > Body.Radius;

    private NavigationAgent Agent => field ??= Owner.GetComponent<NavigationAgent>()!;
}
