namespace Kestrava.Game.Ai;

/// <summary>A country that another could attack, and what speaks for it. All values run from 0 to 1.</summary>
/// <param name="casus01">What there is to hold against it.</param>
/// <param name="gain01">What the war would bring.</param>
/// <param name="success01">How surely it would be won.</param>
/// <param name="protectorPenalty">A factor that sinks with the power of its allies.</param>
/// <param name="memoryBias01">What is remembered of it, from -1 to 1.</param>
/// <param name="targetBusyAtWar01">How busy it is with other wars.</param>
/// <param name="isEasyPrey">It is a player who has hardly any soldiers.</param>
public readonly record struct WarTarget(
    int countryIndex,
    float finalScore,
    float casus01,
    float gain01,
    float success01,
    float protectorPenalty,
    float memoryBias01,
    float targetBusyAtWar01,
    bool isEasyPrey = false);
