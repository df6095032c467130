namespace Kestrava.Game.Ai;

/// <summary>How a battle for a province would stand: who is there, who is next door, and who else could come.</summary>
internal readonly record struct LocalBattle
{
    /// <summary>The more a province matters, the smaller a lead is enough.</summary>
    public const float MarginIfStrategic = 1.18f;

    public const float Margin = 1.3f;

    private const float Nothing = 0.01f;

    public int Enemy { get; init; }

    public bool IsStrategic { get; init; }

    /// <summary>Those who would have to come from farther away are counted in.</summary>
    public bool CountsReserve { get; init; }

    public float OurImmediate { get; init; }

    public float OurSupport { get; init; }

    public float OurReserve { get; init; }

    public float EnemyImmediate { get; init; }

    public float EnemySupport { get; init; }

    public float OurTotal => OurImmediate + OurSupport + (CountsReserve ? OurReserve : 0);

    public float EnemyTotal => EnemyImmediate + EnemySupport;

    public float Required => EnemyTotal * (IsStrategic ? MarginIfStrategic : Margin);

    public bool IsEnemyThere => EnemyImmediate > Nothing;

    public bool CanAttackNow => (CountsReserve || OurTotal > Nothing) && OurTotal >= Required;

    /// <summary>Most of the strength would come from afar, and whoever is there can't hold out until then.</summary>
    public bool IsTooOptimistic => IsEnemyThere && OurReserve > OurImmediate + OurSupport && OurImmediate < 0.75f * EnemyImmediate;

    /// <summary>Together with the others it could be done.</summary>
    public bool ShouldRegroup => !CanAttackNow && OurReserve > Nothing && (CountsReserve || OurTotal + OurReserve >= EnemyTotal);
}
