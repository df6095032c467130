using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Tactical;

internal enum UnitShape
{
    Vehicles,
    Soldiers,
    Helicopter,

    /// <summary>Seen from above.</summary>
    Plane,
}

internal enum UnitMark
{
    None,

    /// <summary>It may still act.</summary>
    Ready,
    Selected,

    /// <summary>It has done all it could in this turn.</summary>
    Done,
}

/// <summary>What ground and enemies do to a unit, as far as its panel tells.</summary>
[Flags]
internal enum UnitEffects
{
    None = 0,
    Covered = 1,
    Exposed = 2,
    SeesFar = 4,
    Surrounded = 8,
    HitsTwice = 16,
}

/// <summary>A unit as the board shows it.</summary>
/// <param name="Picture">One of its vehicles.</param>
/// <param name="Place">Where it is seen, which may be between two cells.</param>
internal sealed record UnitSight(Sprite Picture, BoardPoint Place)
{
    public UnitShape Shape { get; init; }

    public bool IsEnemy { get; init; }

    public bool FacesLeft { get; init; }

    public bool IsMoving { get; init; }

    /// <summary>Its wheels have left tracks behind it.</summary>
    public bool HasMoved { get; init; }

    /// <summary>A plane away from its place, and where it heads: degrees clockwise from the right.</summary>
    public float? Heading { get; init; }

    public UnitMark Mark { get; init; }

    /// <summary>The selected unit can attack it.</summary>
    public bool IsTarget { get; init; }

    /// <summary>In a picture of the field, one panel stands for a whole army.</summary>
    public bool HasPanel { get; init; } = true;

    // What its panel tells
    public Sprite? Flag { get; init; }

    public int Count { get; init; }

    /// <summary>From 0 to 1.</summary>
    public float Strength { get; init; } = 1;

    public UnitEffects Effects { get; init; }

    public int? Bombs { get; init; }

    /// <summary>What the last hit has cost; 0 when there is nothing to tell.</summary>
    public int Loss { get; init; }

    public bool IsMissed { get; init; }

    /// <summary>What a click on it would cost it, at least and at most; nothing if a click does not attack it.</summary>
    public (int Least, int Most)? ExpectedLoss { get; init; }

    /// <summary>What it fires.</summary>
    public ProjectileType Weapon { get; init; }

    /// <summary>Seconds since it fired last, as long as that can be seen.</summary>
    public float? SinceShot { get; init; }

    /// <summary>Seconds since it was hit last, as long as that can be seen.</summary>
    public float? SinceHit { get; init; }

    /// <summary>For wrecks: from 0, when it begins to burn, to 1, when it is gone.</summary>
    public float? Burnt { get; init; }

    public bool IsWreck => Burnt is not null;

    public bool IsInAir => Shape is UnitShape.Plane or UnitShape.Helicopter && !IsWreck;

    /// <summary>A unit is a group that thins out.</summary>
    public int Figures => IsWreck ? 1 : Strength > 0.66f ? 3 : Strength > 0.33f ? 2 : 1;
}
