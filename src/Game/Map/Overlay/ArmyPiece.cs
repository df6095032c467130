using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>How the owner of an army stands to the player.</summary>
public enum Standing
{
    Other,
    Own,
    Ally,
    Enemy,
    Neighbour,

    /// <summary>His satellite, or the country that leads his.</summary>
    Partner,
}

/// <summary>What an army is doing, as its plate tells.</summary>
public enum ArmySign
{
    None,
    Marches,
    Fights,
    Occupies,
    Flees,
    IsBuilt,
    Reloads,

    /// <summary>Troops are aboard.</summary>
    Carries,
}

/// <summary>
/// An army as the map shows it: a figure that stands on its plate. All that its picture depends on is here, so equal
/// pieces look the same, and a picture is painted anew only when the piece has changed.
/// </summary>
/// <param name="Flag">The flag of its country. Armies of one flag share a plate where they stand too close to be told apart.</param>
/// <param name="Figure">The picture of the unit that stands for the whole army.</param>
/// <param name="Count">The number of units.</param>
public readonly record struct ArmyPiece(Sprite Flag, Sprite Figure, int Count)
{
    /// <summary>The figure is an aircraft seen from above, which turns with its way; all others stand upright.</summary>
    public bool IsSeenFromAbove { get; init; }

    /// <summary>What is left of the strength that all its units have when fresh, from 0 to 1.</summary>
    public float Strength { get; init; } = 1;

    public ArmySign Sign { get; init; }

    /// <summary>How far what the sign tells of has come, from 0 to 1; 0 shows no ring.</summary>
    public float Progress { get; init; }

    public Standing Standing { get; init; }

    public bool IsSelected { get; init; }

    public bool HasGeneral { get; init; }

    /// <summary>The army that it is on its way to strike.</summary>
    public MovingObject? Target { get; init; }

    /// <summary>How long its way still takes, such as "6 days": stands at the goal, for an army that stands over it. Nothing hides it.</summary>
    public string? Duration { get; init; }

    /// <summary>The units lost by the last hit, for as long as that is to be read.</summary>
    public int Losses { get; init; }

    /// <summary>The army it is in battle with. Two that name each other share a plate.</summary>
    public MovingObject? Foe { get; init; }

    /// <summary>Its guns flash.</summary>
    public bool IsFiring { get; init; }

    /// <summary>How well it does in that battle, from 0 to 1: above a half, it is winning.</summary>
    public float Advantage { get; init; }
}
