using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ai;

/// <summary>
/// The character of the computer countries: that of the chosen difficulty, until the player gives them another in the
/// settings of a game.
/// </summary>
public interface IAISettingsService : IService
{
    /// <summary>What holds now. Only <see cref="SetAISettings"/> changes it.</summary>
    AISettingsData CurrentAISettings { get; }

    /// <summary>Takes over the values, kept within their limits, for this game and all later ones.</summary>
    void SetAISettings(AISettingsData newSettings);

    /// <summary>Goes back to the character that belongs to the difficulty.</summary>
    void ResetToDefaults();
}

public sealed class AISettingsService(IGameData gameData) : IAISettingsService
{
    private const string PreferenceKey = "ai_settings_json";
    private const float MaxIntelligence = 2;

    private AISettingsData? _chosen = Preferences.GetRecord<AISettingsData>(PreferenceKey) is { } stored ? Clamp(stored) : null;

    public AISettingsData CurrentAISettings => _chosen ?? gameData.GameComplicationData.ai;

    public void SetAISettings(AISettingsData newSettings)
    {
        var wanted = Clamp(newSettings);
        // Who leaves the values as they are has chosen none, and meets another character with another difficulty.
        if (wanted == CurrentAISettings)
            return;
        _chosen = wanted;
        Preferences.SetRecord(PreferenceKey, wanted);
        Preferences.Flush();
    }

    public void ResetToDefaults()
    {
        _chosen = null;
        Preferences.Delete(PreferenceKey);
        Preferences.Flush();
    }

    private static AISettingsData Clamp(AISettingsData settings) => new()
    {
        intelligence = Math.Clamp(settings.intelligence, 0, MaxIntelligence),
        worldAggression = Math.Clamp(settings.worldAggression, 0, 1),
        diplomacyFriendliness = Math.Clamp(settings.diplomacyFriendliness, 0, 1),
        chaos = Math.Clamp(settings.chaos, 0, 1),
        warThreshold = Math.Clamp(settings.warThreshold, 0, 1),
    };
}
