using System.Numerics;
using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>Where a thing is in space, and the circle by which it touches others. It carries the bodies below it in the tree.</summary>
public sealed class Body : Component
{
    /// <summary>The place as seen from what carries it, or else from the middle of the field.</summary>
    public Vector3 Offset { get; set; }

    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public float Radius { get; set; } = 0.5f;

    /// <summary>Whether others notice its touch.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Whether the hero's blows reach it.</summary>
    public bool IsHittable { get; set; }

    public Vector3 Position
    {
        get => Offset + (Carrier?.Position ?? Vector3.Zero);
        set => Offset = value - (Carrier?.Position ?? Vector3.Zero);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>The whole that it is a part of.</summary>
    public Body Thing => Carrier?.Thing ?? this;

    private Body? Carrier => Owner.Parent?.GetComponent<Body>();

    public bool Touches(Vector3 centre, float radius) => Vector3.Distance(Position, centre) <= Radius + radius;

    /// <summary>Goes as far as the floor allows, and tells the speed.</summary>
    public Vector3 Move(Vector3 way)
    {
        var from = Position;
        var to = from + way;
        Position = to with { Y = Math.Max(0, to.Y) };
        return (Position - from) / Clock.FrameTime;
    }

    /// <summary>Turns towards a direction, by a share of what is missing.</summary>
    public void TurnTo(Vector3 direction, float share = 1)
    {
        var flat = new Vector2(direction.X, direction.Z).Length();
        var aim = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Atan2(direction.Y, flat), 0);
        Rotation = Quaternion.Lerp(Rotation, aim, Math.Min(1, share));
    }

    /// <summary>Makes a part that moves along.</summary>
    public Body Carry(string name, float radius, Vector3 offset = default) => Make(name, Owner, offset, radius);

    internal static Body Make(string name, SceneObject parent, Vector3 offset, float radius) =>
        new SceneObject(name, parent).AddComponent<Body>(body => (body.Offset, body.Radius) = (offset, radius));
}
