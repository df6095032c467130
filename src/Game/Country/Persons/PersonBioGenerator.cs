using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>Gives new politicians an age that fits the post they are made for.</summary>
public static class PersonBioGenerator
{
    /// <summary>Nobody older takes an office.</summary>
    public const int OldestNewcomer = 78;

    public static PersonBio Generate(int currentYear, int currentMonth, MinistryType specialization)
    {
        var (youngest, oldest) = specialization switch
        {
            MinistryType.HeadOfState => (35, OldestNewcomer),
            MinistryType.DefenceMinistry or MinistryType.HeadOfIntelligence => (30, 72),
            MinistryType.FinanceMinistry => (28, 70),
            _ => (30, 65),
        };
        return new PersonBio(currentYear - Dice.Rules.Range(youngest, oldest + 1), currentYear, currentMonth);
    }
}
