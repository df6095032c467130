using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>What a computer country thinks of another.</summary>
public static partial class AIDiplomacy
{
    private const float Indifferent = 0.5f;

    /// <summary>The influence of the past at which trust is full; as much below 0, and there is none.</summary>
    private const float FullTrust = 50;

    // By the numbers of both forms of government
    private static readonly float[,] _compatibility =
    {
        { 0.5f, 0.8f, 0.55f, 0.3f, 0.35f, 0.45f, 0.18f, 0.25f },
        { 0.8f, 0.5f, 0.7f, 0.28f, 0.45f, 0.55f, 0.25f, 0.25f },
        { 0.55f, 0.7f, 0.5f, 0.2f, 0.7f, 0.75f, 0.4f, 0.15f },
        { 0.3f, 0.28f, 0.2f, 0.5f, 0.1f, 0.45f, 0.05f, 0.15f },
        { 0.35f, 0.45f, 0.7f, 0.1f, 0.5f, 0.7f, 0.45f, 0.1f },
        { 0.45f, 0.55f, 0.75f, 0.45f, 0.7f, 0.5f, 0.65f, 0.1f },
        { 0.18f, 0.25f, 0.4f, 0.05f, 0.45f, 0.65f, 0.5f, 0.05f },
        { 0.25f, 0.25f, 0.15f, 0.15f, 0.1f, 0.1f, 0.05f, 0.5f },
    };

    /// <summary>How well two forms of government get along, from 0 to 1.</summary>
    public static float GetGovCompatibility01(GovernmentType one, GovernmentType other) => _compatibility[(int)one, (int)other];

    /// <summary>What the common past says of the other country, from 0 to 1.</summary>
    public static float GetHistoryTrust01(CountryReletion? relation, int month)
    {
        if (relation?.memoryLog is not { } past)
            return Indifferent;
        return Clamp01((past.GetInfluence(month, DiplomacyMemory.Tuning) + FullTrust) / (2 * FullTrust));
    }
}
