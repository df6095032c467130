using Kestrava.Engine;

namespace Kestrava.Game.Core;

public interface IRandomService : IService
{
    /// <summary>A whole number from <paramref name="minValue"/> up to, not including, <paramref name="maxValue"/>.</summary>
    int Next(int minValue, int maxValue);
}

public sealed class RandomService : IRandomService
{
    public int Next(int minValue, int maxValue) => Dice.Rules.Range(minValue, maxValue);
}
