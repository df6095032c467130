namespace Kestrava.Engine;

/// <summary>
/// The two sources of chance. What the rules draw decides how a game goes and can be repeated by its seed;
/// what looks and sound draw must not touch it.
/// </summary>
public static class Dice
{
    /// <summary>What the next game begins with.</summary>
    private static int _seed = 1;

    public static RandomSource Rules { get; private set; } = new(1);

    public static RandomSource Looks { get; set; } = new(Environment.TickCount);

    /// <summary>Starts the rules' source anew, so that the same seed gives the same game.</summary>
    public static void Seed(int seed)
    {
        Rules = new RandomSource(seed);
        _seed = seed;
    }

    /// <summary>
    /// Starts the rules' source anew for a game, whatever was drawn before it. The first takes the seed that was given, each
    /// further one another. Returns the seed, which repeats the game.
    /// </summary>
    public static int SeedGame()
    {
        var seed = _seed;
        Rules = new RandomSource(seed);
        _seed = new Random(seed).Next();
        return seed;
    }
}

public sealed class RandomSource(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>A whole number from <paramref name="min"/> up to, not including, <paramref name="max"/>; an empty range gives its lower end.</summary>
    public int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    /// <summary>A number between both ends, which may come up themselves.</summary>
    public float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Value => _random.Next(0x1000001) / (float)0x1000000;

    /// <summary>True with the given chance between 0 and 1.</summary>
    public bool Chance(float chance) => _random.NextSingle() < chance;

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];
}
