using System.Numerics;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>The hero's blow: it hurts the first few in a circle before him.</summary>
public sealed class HeroAttack : Behaviour, ISavedProgressReader
{
    private const int MostHits = 3;
    private const float SecondsSeen = 1;

    private Stats _stats = new();

    public void OnAttack()
    {
        var centreHeight = Owner.GetComponent<CharacterController>()!.Height / 2;
        var hitPoint = Body.Position.AddY(centreHeight / 2) + Body.Forward;
        PhysicsDebug.DrawDebug(hitPoint, _stats.DamageRadius, SecondsSeen);
        // A blow may end its target, so each is looked for anew.
        for (var i = 0; FindHits(hitPoint).ElementAtOrDefault(i) is { } hit; i++)
            hit.Owner.Parent?.GetComponent<IHealth>()?.TakeDamage(_stats.Damage);
    }

    public void LoadProgress(PlayerProgress progress) => _stats = progress.HeroStats ?? new Stats();

    private IEnumerable<Body> FindHits(Vector3 point) =>
        Field.Current.Touching(point, _stats.DamageRadius).Where(body => body.IsHittable).Take(MostHits);
}
