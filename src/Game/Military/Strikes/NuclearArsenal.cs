using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>The uranium of a country and the warheads that stand ready.</summary>
public sealed class NuclearArsenal
{
    public ResourceValue uranium { get; } = new(0, "Uranium");

    public ResourceValue tacticalWarheads { get; } = new(0, "TacticalWarheads");

    public ResourceValue intercontinentalWarheads { get; } = new(0, "IntercontinentalWarheads");

    public void ChangeUranium(float count, bool addOrMinus) => Change(uranium, count, addOrMinus);

    public void ChangeTacticalWarheads(int count, bool addOrMinus) => Change(tacticalWarheads, count, addOrMinus);

    public void ChangeIntercontinentalWarheads(int count, bool addOrMinus) => Change(intercontinentalWarheads, count, addOrMinus);

    public NuclearArsenalData ToSaveData() => new()
    {
        uranium = uranium.Value,
        tacticalWarheads = tacticalWarheads.Value,
        intercontinentalWarheads = intercontinentalWarheads.Value,
    };

    public void LoadFromSaveData(NuclearArsenalData? data)
    {
        if (data is null)
            return;
        uranium.Value = Math.Max(0, data.uranium);
        tacticalWarheads.Value = Math.Max(0, data.tacticalWarheads);
        intercontinentalWarheads.Value = Math.Max(0, data.intercontinentalWarheads);
    }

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
