using Kestrava.Game.Ai;

namespace Kestrava.Game.Diplomacy;

/// <summary>Lets a country remember what others did.</summary>
public sealed partial class DiplomaticReletions
{
    public static bool ShouldAffectForeignPolicy(MemoryEventType type) => DiplomacyMemory.Tuning.ShapesForeignPolicy(type);

    public void AddMemoryEventLocal(int countryIndex, MemoryEventType type, int currentMonth, float intensity)
    {
        if (GetCountryRelation(countryIndex) is not { } record)
            return;
        record.AddSignificantEvent(type, currentMonth, intensity);
        if (_owner is CountryAI country && ShouldAffectForeignPolicy(type))
            country.MarkForeignPolicyDirty();
    }

    public void AddMemoryEventBothSides(int otherCountryIndex, MemoryEventType type, int currentMonth, float intensity)
    {
        AddMemoryEventLocal(otherCountryIndex, type, currentMonth, intensity);
        GetOtherDiplomaticRelations(otherCountryIndex)?.AddMemoryEventLocal(GetOwnerCountryIndex(), type, currentMonth, intensity);
    }

    public void CleanMemoryLog(int currentMonth)
    {
        foreach (var record in _countryReletions)
            record.memoryLog?.CleanOld(currentMonth, DiplomacyMemory.Tuning);
    }
}
