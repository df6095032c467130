using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Ai.WeightedChoice;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>
/// Chooses what a computer country researches next: first the field, then, for arms, the branch. The country's needs, its
/// character and some chance decide.
/// </summary>
public static class AITechPlanner
{
    private enum AITechCategoryIntent
    {
        Admin,
        Science,
        Land,
        Avia,
        Ship,
    }

    /// <summary><see cref="TechType.None"/> if the country should not research now, or has all that it looked for.</summary>
    public static TechType ChooseTechTypeV2(CountryAI country, AISettingsData settings, CountryDecisionContext decision)
    {
        if (country.isDie || country.tutorialBehaviour || country.diplomaticReletions.isSatelliteBehaviour || !country.ableDoTechThisMonth)
            return TechType.None;
        if (decision.money < country.countryEconomy.minimalMoneyInBudjetNeeded10monthIncome)
            return TechType.None;

        var character = Character.Of(country, settings, decision);
        var categories = WeighCategories(country, character, decision);
        AddNoise(categories, character);
        return PickWeighted(categories) switch
        {
            AITechCategoryIntent.Admin => TechType.Admin,
            AITechCategoryIntent.Science => TechType.Science,
            AITechCategoryIntent.Land => ChooseBranch(country, character, WeighLand(character)),
            AITechCategoryIntent.Avia => ChooseBranch(country, character, WeighAviation(character, country.isCloseToPlayer)),
            _ when decision.hasShipyard && country.IsAbleBuildShipyardCached() => ChooseBranch(country, character, WeighFleet(character)),
            _ => TechType.None,
        };
    }

    private static (AITechCategoryIntent, float)[] WeighCategories(CountryAI country, Character character, CountryDecisionContext decision)
    {
        var (weak, aggression) = (character.EconWeak01, character.Aggression01);
        var risk = decision.internalRisk01;
        var war = country.IsWar ? 1 : 0.45f;
        var close = country.isCloseToPlayer;

        var admin = Clamp01(0.55f * risk + 0.45f * weak + 0.1f * (1 - aggression));
        var science = Clamp01(0.55f * character.Intelligence01 + 0.15f * (1 - weak) + 0.2f * character.Diplomacy01);
        var land = Clamp01(0.4f * war + 0.35f * aggression + 0.25f * (1 - weak));
        var air = Clamp01(0.3f * war + 0.2f * aggression + 0.25f * character.Intelligence01 + 0.15f * (1 - weak)) * (close ? 1 : 0.55f);
        var sea = Clamp01(0.25f * war + 0.2f * character.RiskTolerance01 + 0.15f * aggression + 0.1f * (1 - weak)) * (close ? 1 : 0.35f);
        if (!decision.hasShipyard)
            sea = 0;

        // A country in trouble looks after itself before it arms.
        if (weak > 0.75f)
            (admin, science, land, air, sea) = (admin * 1.25f, science * 1.15f, land * 0.6f, air * 0.55f, sea * 0.5f);
        if (risk > 0.6f)
            (admin, science, land, air, sea) = (admin * 1.2f, science * 1.1f, land * 0.55f, air * 0.55f, sea * 0.55f);
        return
        [
            (AITechCategoryIntent.Admin, admin),
            (AITechCategoryIntent.Science, science),
            (AITechCategoryIntent.Land, land),
            (AITechCategoryIntent.Avia, air),
            (AITechCategoryIntent.Ship, sea),
        ];
    }

    private static (TechType, float)[] WeighLand(Character character)
    {
        var (aggression, intelligence) = (character.Aggression01, character.Intelligence01);
        return
        [
            (TechType.LAV, 0.22f * character.IfPoor(1.1f)),
            (TechType.APC, 0.18f * character.IfPoor(1.05f)),
            (TechType.IFV, 0.16f * character.IfPoor(1.05f)),
            (TechType.Tank, (0.18f + 0.1f * aggression) * character.IfPoor(0.75f)),
            (TechType.Artillery, (0.1f + 0.06f * aggression) * character.IfPoor(0.85f)),
            (TechType.MLRS, (0.08f + 0.05f * aggression) * character.IfPoor(0.8f)),
            (TechType.SRBM, (0.04f + 0.06f * intelligence) * character.IfPoor(0.8f)),
            (TechType.AA, (0.04f + 0.05f * intelligence) * character.IfPoor(0.9f)),
        ];
    }

    private static (TechType, float)[] WeighAviation(Character character, bool closeToPlayer)
    {
        var (aggression, intelligence) = (character.Aggression01, character.Intelligence01);
        return
        [
            (TechType.Fighter, 0.22f + 0.08f * intelligence),
            (TechType.FighterBomber, (0.18f + 0.08f * aggression) * character.IfPoor(0.8f) * IfFar(0.7f)),
            (TechType.Bomber, (0.12f + 0.1f * aggression) * character.IfPoor(0.7f) * IfFar(0.55f)),
            (TechType.Helicopter, 0.16f * character.IfPoor(1.05f) * IfFar(1.05f)),
            (TechType.TransportPlane, 0.1f * character.IfPoor(0.85f)),
            (TechType.Drone, (0.22f + 0.06f * intelligence) * character.IfPoor(1.1f) * IfFar(1.1f)),
        ];

        float IfFar(float factor) => closeToPlayer ? 1 : factor;
    }

    private static (TechType, float)[] WeighFleet(Character character)
    {
        var (aggression, intelligence) = (character.Aggression01, character.Intelligence01);
        return
        [
            (TechType.Kater, 0.3f * character.IfPoor(1.1f)),
            (TechType.Frigate, 0.26f * character.IfPoor(1.05f)),
            (TechType.Cruiser, (0.16f + 0.06f * aggression) * character.IfPoor(0.7f)),
            (TechType.Submarine, (0.18f + 0.06f * intelligence) * character.IfPoor(0.8f)),
            (TechType.Carrier, (0.1f + 0.04f * aggression) * character.IfPoor(0.35f)),
        ];
    }

    /// <summary>Computer countries only open branches of arms; newer models come to them as the player's arms advance.</summary>
    private static TechType ChooseBranch(CountryAI country, Character character, (TechType Type, float Weight)[] branches)
    {
        AddNoise(branches, character);
        foreach (ref var branch in branches.AsSpan())
        {
            var techTree = country.techTree;
            if (techTree.IsTechResearched(branch.Type) || techTree.IsTechResearching(branch.Type) || techTree.FindNextTech(branch.Type) is null)
                branch.Weight = 0;
        }
        return branches.Any(branch => branch.Weight > 0) ? PickWeighted(branches) : TechType.None;
    }

    /// <summary>The less clever and the more chaotic the world, the less its countries follow their needs.</summary>
    private static void AddNoise<T>((T, float Weight)[] choices, Character character)
    {
        var noise = (1 + 1.5f * character.Chaos01) * (0.14f - 0.11f * character.Intelligence01);
        foreach (ref var choice in choices.AsSpan())
            choice.Weight = Clamp01(choice.Weight + Dice.Rules.Range(-noise, noise));
    }

    private readonly record struct Character(
        float EconWeak01,
        float Aggression01,
        float RiskTolerance01,
        float Diplomacy01,
        float Intelligence01,
        float Chaos01)
    {
        public static Character Of(CountryAI country, AISettingsData settings, CountryDecisionContext decision)
        {
            var profile = country.government.govBehaviorProfile;
            return new Character(
                decision.weakness01,
                Clamp01(0.5f
                    + 0.45f * profile.expansionBias
                    + 0.55f * country.government.leaderTraits.aggressiveness
                    + 0.25f * settings.worldAggression),
                Clamp01(0.5f + 0.5f * profile.riskTolerance),
                Clamp01(0.5f + 0.55f * profile.diplomacyBias + 0.45f * settings.diplomacyFriendliness),
                Clamp01(settings.intelligence / 2),
                Clamp01(settings.chaos));
        }

        public float IfPoor(float factor) => EconWeak01 > 0.65f ? factor : 1;
    }
}
