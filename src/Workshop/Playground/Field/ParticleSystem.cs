/*
 * Adds one spark per frame at the body's place while it emits, and removes each once its age
 * reaches 1. Sparks keep only start, velocity and birth; where they are is worked out from the
 * clock when asked. After Stop the removing goes on, so IsBurntOut turns true once the last spark
 * has aged out.
 */
using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>A spring of sparks. What has flown out lives on for a moment after it has stopped.</summary>
public sealed class ParticleSystem : Behaviour
{
    private const float Life = 1.2f;
    private const float Speed = 1.5f;

    private readonly List<Particle> _particles = [];

    public IReadOnlyList<Particle> Particles => _particles;

    public bool IsEmitting { get; private set; } = true;

    public bool IsBurntOut => !IsEmitting && _particles.Count == 0;

    public void Stop() => IsEmitting = false;

    protected override void EachFrame()
    {
        _particles.RemoveAll(particle => particle.Age >= 1);
        if (!IsEmitting)
            return;
        var (sine, cosine) = MathF.SinCos(Dice.Looks.Range(0, MathF.Tau));
        _particles.Add(new Particle(Body.Position, new Vector3(sine, 0, cosine) * Dice.Looks.Range(0.2f, Speed), Clock.Time));
    }

    public readonly record struct Particle(Vector3 Start, Vector3 Velocity, double Birth)
    {
        /// <summary>From 0, just born, to 1, gone.</summary>
        public float Age => (float)(Clock.Time - Birth) / Life;

        /// <summary>
        /// Age times Life gives seconds again: at age 0.5 a spark has flown for 0.6 seconds.
        /// </summary>
        public Vector3 Position => Start + Velocity * Age * Life;
    }
}
