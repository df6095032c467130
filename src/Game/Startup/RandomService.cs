using Kestrava.Engine;

namespace Kestrava.Game.Startup;

public interface IRandomService : IService
{
    /// <summary>A whole number from <paramref name="minValue"/> up to, not including, <paramref name="maxValue"/>.</summary>
    int Next(int minValue, int maxValue);
}

/// <summary>The dice of the rules, for what knows the game by its services alone.</summary>
public sealed class RandomService : IRandomService
{
    public int Next(int minValue, int maxValue) => Dice.Rules.Range(minValue, maxValue);
}
