using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Desktop.Tactical;

/// <summary>All that the painter is told of a battle in one frame. It never changes afterwards.</summary>
internal sealed record BoardSnapshot
{
    /// <summary>Living units and wrecks, in any order.</summary>
    public required IReadOnlyList<UnitSight> Units { get; init; }

    public IReadOnlyList<ShotSight> Shots { get; init; } = [];

    public IReadOnlyList<HitSight> Hits { get; init; } = [];

    /// <summary>Where shells have scorched the ground.</summary>
    public IReadOnlyList<Crater> Craters { get; init; } = [];

    /// <summary>The cells that the selected unit can go to.</summary>
    public IReadOnlyList<Hex> Reach { get; init; } = [];

    /// <summary>The cells that the selected air defence can hit.</summary>
    public IReadOnlyList<Hex> Range { get; init; } = [];

    /// <summary>The way to the cell under the pointer, its end first.</summary>
    public IReadOnlyList<Hex> Way { get; init; } = [];

    /// <summary>The cell under the pointer.</summary>
    public Hex? Pointed { get; init; }

    /// <summary>Seconds that move smoke and flames.</summary>
    public required double Time { get; init; }
}

/// <summary>A shot on its way.</summary>
/// <param name="Type">What it looks like.</param>
/// <param name="From">Where the unit stands that has fired.</param>
/// <param name="To">Where the target stands.</param>
/// <param name="Progress">The share of the way behind it.</param>
/// <param name="IsAtPlane">Whether the target flies.</param>
internal readonly record struct ShotSight(ProjectileType Type, BoardPoint From, BoardPoint To, float Progress, bool IsAtPlane = false)
{
    public bool FliesLeft => To.X < From.X;
}

/// <summary>An explosion.</summary>
/// <param name="Type">What has hit.</param>
/// <param name="Place">Where.</param>
/// <param name="Age">From 0 to 1, when it has blown away.</param>
/// <param name="Number">Tells explosions from each other.</param>
/// <param name="IsInAir">Whether it bursts high above the ground.</param>
internal readonly record struct HitSight(ProjectileType Type, BoardPoint Place, float Age, int Number, bool IsInAir = false);

internal readonly record struct Crater(BoardPoint Place, float Size);
