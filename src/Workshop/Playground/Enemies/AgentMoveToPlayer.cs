using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Walks after the hero until it stands before him.</summary>
public sealed class AgentMoveToPlayer : Follow
{
    private const float MinimalDistance = 1;

    protected override void EachFrame()
    {
        if (Hero is { IsAlive: true } && Body.Position.SqrMagnitudeTo(Hero.Position) >= MinimalDistance)
            Owner.GetComponent<NavigationAgent>()!.Destination = Hero.Position;
    }
}
