using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Diplomacy;

/// <summary>Asks the player whether he wants the wars that an order of his would begin.</summary>
public static class WarQuestion
{
    private static readonly LocalizedText _title = new("war.title");
    private static readonly LocalizedText _question = new("war.question");
    private static readonly LocalizedText _breaksPact = new("war.breaksPact");
    private static readonly LocalizedText _enemyAllies = new("war.enemyAllies");
    private static readonly LocalizedText _power = new("resource.Power");
    private static readonly LocalizedText _stability = new("resource.Stability");
    private static readonly LocalizedText _ifAlliesJoin = new("war.ifAlliesJoin");
    private static readonly LocalizedText _threatOfSplit = new("revolt.threat.split");
    private static readonly LocalizedText _declareWar = new("ultimatum.declareWar");

    /// <param name="enemies">Countries with a place on the map.</param>
    /// <param name="accept">Declares the wars, or does what brings them.</param>
    public static void Ask(GameWorld world, IReadOnlyList<int> enemies, Action accept)
    {
        var language = world.GameData.gameLanguage;
        var relations = world.Player.diplomaticReletions;
        var question = string.Format(_question[language], Texts.List(enemies.Select(enemy => world.Map.GetCountry(enemy)!.LabelInSentence)));
        if (enemies.Any(relations.IsPactWith))
            question += $"\n{_breaksPact[language]}";
        var allies = enemies
            .SelectMany(enemy => world.Countries.GetCountry(enemy)?.diplomaticReletions.Allies ?? [])
            .Distinct()
            .Where(ally => !ally.IsPlayer && !enemies.Contains(ally.CountryIndex))
            .Select(ally => ally.countryConfig.NameInSentence)
            .ToList();
        if (allies.Count > 0)
            question += $"\n{string.Format(_enemyAllies[language], Texts.List(allies))}";
        question += $"\n{DescribeLoss(world, enemies)}";
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_title[language], question, accept) with
        {
            AcceptLabel = _declareWar[language],
            IsStillMeant = () => !enemies.All(relations.IsWarWith),
        });
    }

    /// <summary>What the wars cost in stability, and what that may lead to.</summary>
    public static string DescribeLoss(GameWorld world, IReadOnlyList<int> enemies)
    {
        var (language, player) = (world.GameData.gameLanguage, world.Player);
        var (certain, most) = world.Diplomacy.GetStabilityLossOfWars(enemies);
        var loss = WriteLoss(_stability, certain);
        if (most > certain)
            loss += $"{Texts.Comma}{string.Format(_ifAlliesJoin[language], Write(most))}";
        return player.countryEconomy.Stability.Value - most < ResourceCalculator.DangerousStability && world.Diplomacy.MayFallApart(player)
            ? $"{loss}\n{_threatOfSplit[language]}"
            : loss;
    }

    /// <summary>What it costs the player to join the war of an ally.</summary>
    public static string DescribeHelp(float power, float stability) => $"{WriteLoss(_power, power)}{Texts.Comma}{WriteLoss(_stability, stability)}";

    private static string WriteLoss(LocalizedText resource, float amount) => $"{resource[Languages.OfPlayer]} {Write(amount)}";

    private static string Write(float amount) => Texts.Signed($"−{Figures.Whole(amount)}");
}
