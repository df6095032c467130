using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>What an option costs or brings: a line that names it and, where there is something to count, the change below it.</summary>
public sealed record ChoiceEffect(string Line)
{
    public Sprite? Icon { get; private init; }

    /// <summary>With its sign.</summary>
    public string Change { get; private init; } = "";

    /// <summary>The player would rather not have it.</summary>
    public bool IsLoss { get; private init; }

    public static ChoiceEffect Of(string line, ResourceType resourceType, float change) =>
        Of(line, AllServices.Container.Single<IStaticDataService>()?.GetResourceConfig(resourceType)?.resourceSprite, change) with
        {
            // Prices are all that is better when it falls.
            IsLoss = change < 0 != (resourceType == ResourceType.Inflation),
            Change = Sign(change) + resourceType switch
            {
                ResourceType.Population => Figures.People(change),
                ResourceType.Inflation => Figures.Short(change) + " %",
                _ => Figures.Short(change),
            },
        };

    public static ChoiceEffect Of(string line, Sprite? icon, float change) => new(line)
    {
        Icon = icon,
        Change = Sign(change) + Figures.Short(change),
        IsLoss = change < 0,
    };

    private static string Sign(float change) => change > 0 ? "+" : "";
}
