/*
 * Turns towards a living hero by a share of the missing turn each frame: Speed 3 and 0.1 seconds
 * give 0.3, and TurnTo caps it at 1.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

public sealed class RotateToHero : Follow
{
    public float Speed { get; set; } = 3;

    protected override void EachFrame()
    {
        if (Hero is not { IsAlive: true })
            return;
        var (own, hero) = (Body.Position, Hero.Position);
        Body.TurnTo(new Vector3(hero.X - own.X, own.Y, hero.Z - own.Z), Speed * Clock.FrameTime);
    }
}
