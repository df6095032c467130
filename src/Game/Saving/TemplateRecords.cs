using Kestrava.Engine;

namespace Kestrava.Game.Saving;

// Every saved game ends with these. The game never fills them.

public sealed class State
{
    public float CurrentHP;
    public float MaxHP;
}

public sealed class Stats
{
    public float Damage;
    public float DamageRadius;
}

public sealed class KillData
{
    public List<string> ClearedSpawners = [];
}

public sealed class WorldData
{
    public PositionOnLevel? PositionOnLevel;
    public LootData? LootData;
}

public sealed class PositionOnLevel
{
    public string Level = "";
    public Vector3Data? Position;
}

public sealed class Vector3Data
{
    public float X;
    public float Y;
    public float Z;
}

public sealed class LootData
{
    public int Collected;
    public LootPieceDataDictionary? LootPiecesOnScene = new();

    /// <summary>Raised after each find.</summary>
    public EventList Changed { get; } = new();

    public void Collect(Loot loot)
    {
        Collected += loot.Value;
        Changed.Raise();
    }
}

/// <summary>What still lies about, by its id.</summary>
public sealed class LootPieceDataDictionary : SerializableDictionary<string, LootPieceData>;

public sealed class LootPieceData
{
    public Vector3Data? Position;
    public Loot? Loot;
}

public sealed class Loot
{
    public int Value;
}
