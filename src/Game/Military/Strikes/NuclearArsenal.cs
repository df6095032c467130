using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The uranium of a country and the warheads that stand ready.</summary>
public sealed class NuclearArsenal
{
    private readonly Dictionary<NuclearMissileType, int> _inFlight = [];

    public ResourceValue uranium { get; } = new(0, "Uranium");

    public ResourceValue tacticalWarheads { get; } = new(0, "TacticalWarheads");

    public ResourceValue intercontinentalWarheads { get; } = new(0, "IntercontinentalWarheads");

    public void ChangeUranium(float count, bool addOrMinus) => Change(uranium, count, addOrMinus);

    public void ChangeTacticalWarheads(int count, bool addOrMinus) => Change(tacticalWarheads, count, addOrMinus);

    public void ChangeIntercontinentalWarheads(int count, bool addOrMinus) => Change(intercontinentalWarheads, count, addOrMinus);

    /// <summary>A missile takes off with a warhead.</summary>
    public void Launch(NuclearMissileType type)
    {
        Change(WarheadsFor(type), 1, false);
        _inFlight[type] = InFlight(type) + 1;
    }

    /// <summary>A missile has struck.</summary>
    public void EndFlight(NuclearMissileType type) => _inFlight[type] = InFlight(type) - 1;

    public ResourceValue WarheadsFor(NuclearMissileType type) => type == NuclearMissileType.TacticalMissile ? tacticalWarheads : intercontinentalWarheads;

    /// <summary>A strike that is under way must be ordered again after loading, so its warhead is there again.</summary>
    public NuclearArsenalData ToSaveData() => new()
    {
        uranium = uranium.Value,
        tacticalWarheads = tacticalWarheads.Value + InFlight(NuclearMissileType.TacticalMissile),
        intercontinentalWarheads = intercontinentalWarheads.Value + InFlight(NuclearMissileType.IntercontinentalMissile),
    };

    public void LoadFromSaveData(NuclearArsenalData? data)
    {
        if (data is null)
            return;
        uranium.Value = Math.Max(0, data.uranium);
        tacticalWarheads.Value = Math.Max(0, data.tacticalWarheads);
        intercontinentalWarheads.Value = Math.Max(0, data.intercontinentalWarheads);
    }

    private int InFlight(NuclearMissileType type) => _inFlight.GetValueOrDefault(type);

    private static void Change(ResourceValue stock, float count, bool addOrMinus) =>
        stock.Value = Math.Max(0, stock.Value + (addOrMinus ? count : -count));
}

/// <summary>The arsenal as saves keep it.</summary>
public sealed class NuclearArsenalData
{
    public float uranium;
    public float tacticalWarheads;
    public float intercontinentalWarheads;
}
