using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;
using static Kestrava.Game.Core.ModificatorType;

namespace Kestrava.Game.Country;

/// <summary>Makes up politicians: their traits, what they are good and bad at, and what they ask for it.</summary>
public sealed class PoliticPersonGenerator(IStaticDataService staticDataService, IGameData gameData)
{
    private const int MostAttempts = 30;
    private const int Rerolls = 2;
    private const float LowestSalary = 0.1f;

    /// <param name="isGood">One of the better candidates, who is paid in gold.</param>
    public PoliticPerson Generate(
        MinistryType specialization,
        bool isGood,
        GovernmentType governmentType,
        int currentYear,
        int currentMonth,
        CountryConfig country)
    {
        var budget = isGood ? Dice.Rules.Range(1, 3) : 1;
        var quality = RollQuality(isGood);
        var bio = PersonBioGenerator.Generate(currentYear, currentMonth, specialization);
        LeaderTraitGenerator.GenerateTraits(specialization, governmentType, quality, out var visibleTraits, out var hiddenTraits);

        var goodCount = quality switch
        {
            GeneratedPersonQuality.Good => budget,
            GeneratedPersonQuality.Bad => 0,
            _ => 1,
        };
        var modificators = new List<ModificatorElement>();
        AddModificators(modificators, goodCount, () => PickBiasedFromPool(PoliticModifierLibrary.Good[specialization], visibleTraits));
        var salary = CalculateMaintenance(modificators, isGood, visibleTraits, specialization);
        AddModificators(modificators, budget - goodCount, () => Dice.Rules.Pick(PoliticModifierLibrary.Bad));

        var identity = staticDataService.GeneratePersonIdentity(country, specialization, currentYear - bio.birthYear);
        return new PoliticPerson
        {
            id = Guid.NewGuid().ToString(),
            name = identity.fullName,
            idImage = identity.imageId,
            ministryType = specialization,
            maintancePerMonth = salary,
            period = gameData.selectedPeriodType,
            bio = bio,
            visibleTraits = visibleTraits,
            hiddenTraits = hiddenTraits,
            leaderTraits = LeaderTraitGenerator.BuildLeaderTraits(visibleTraits, hiddenTraits),
            modificatorElements = [.. modificators],
            currenceMaintancePerMonth = isGood ? CurrencyType.Gold : CurrencyType.Money,
            isGenerated = true,
        };
    }

    public static GeneratedPersonQuality RollQuality(bool isPremium)
    {
        var roll = Dice.Rules.Value;
        if (isPremium)
            return roll < 0.6f ? GeneratedPersonQuality.Good : GeneratedPersonQuality.Mixed;
        return roll switch
        {
            < 0.4f => GeneratedPersonQuality.Good,
            < 0.7f => GeneratedPersonQuality.Bad,
            _ => GeneratedPersonQuality.Mixed,
        };
    }

    /// <summary>What a person earns in a month. Only what they are good at counts, so it is asked before their faults are known.</summary>
    public static float CalculateMaintenance(
        IReadOnlyList<ModificatorElement> modificators, bool isGood, LeaderTraitType[] visibleTraits, MinistryType specialization)
    {
        var points = modificators.Sum(modificator => Math.Max(0, modificator.value) / PoliticModifierLibrary.Step);
        if (points <= 0.01f)
            return LowestSalary;
        var demanding = visibleTraits.Count(trait => trait is LeaderTraitType.Hawk or LeaderTraitType.Paranoid or LeaderTraitType.Technocrat);
        var factor = (specialization == MinistryType.HeadOfState ? 1.2f : 1) + 0.05f * demanding;
        return MathF.Round((isGood ? 0.1f : 1) * points * factor * 10) / 10;
    }

    private static void AddModificators(List<ModificatorElement> modificators, int count, Func<ModificatorType> pick)
    {
        var used = modificators.ConvertAll(modificator => modificator.modificatorType);
        var wanted = used.Count + count;
        for (var attempt = 0; attempt < MostAttempts && used.Count < wanted; attempt++)
        {
            var type = pick();
            if (PoliticModifierLibrary.HasConflict(type, used))
                continue;
            modificators.Add(new ModificatorElement { modificatorType = type, value = PoliticModifierLibrary.GetValue(type) });
            used.Add(type);
        }
    }

    /// <summary>A person is likely to be good at what their traits suggest.</summary>
    private static ModificatorType PickBiasedFromPool(ModificatorType[] pool, LeaderTraitType[] traits)
    {
        var best = Dice.Rules.Pick(pool);
        for (var reroll = 0; reroll < Rerolls; reroll++)
        {
            var other = Dice.Rules.Pick(pool);
            if (Score(other, traits) > Score(best, traits))
                best = other;
        }
        return best;
    }

    private static float Score(ModificatorType type, LeaderTraitType[] traits) => type switch
    {
        DownKorruption or UpTaxIncome or UpIncomeBuilding when traits.Contains(LeaderTraitType.Technocrat) => 2,
        DownBuildingCost when traits.Contains(LeaderTraitType.Technocrat) => 1.5f,
        UpPopulation when traits.Contains(LeaderTraitType.Populist) => 1,
        UpStability when traits.Contains(LeaderTraitType.Populist) => 2,
        UpArmySpirit when traits.Contains(LeaderTraitType.Hawk) => 2,
        UpArmyLimit when traits.Contains(LeaderTraitType.Hawk) => 1.5f,
        _ => 0,
    };
}
