using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ai;

/// <summary>
/// The character of the computer countries: that of the chosen difficulty, until the player gives them another in the
/// settings of a game. It stays with the difficulty for which it was chosen.
/// </summary>
public interface IAISettingsService : IService
{
    /// <summary>What holds now. Only <see cref="SetAISettings"/> changes it.</summary>
    AISettingsData CurrentAISettings { get; }

    /// <summary>Takes over the values, kept within their limits, for this game and all later ones of its difficulty.</summary>
    void SetAISettings(AISettingsData newSettings);

    /// <summary>Goes back to the character that belongs to the difficulty.</summary>
    void ResetToDefaults();
}

public sealed class AISettingsService(GameServices services) : IAISettingsService
{
    private const string PreferenceKey = "ai_settings_json";
    private const float MaxIntelligence = 2;

    private readonly Dictionary<GameComplication, AISettingsData?> _chosen = [];

    public AISettingsData CurrentAISettings
    {
        get
        {
            if (!_chosen.TryGetValue(Difficulty, out var chosen))
                _chosen[Difficulty] = chosen = Preferences.GetRecord<AISettingsData>(KeyOfDifficulty) is { } stored ? Clamp(stored) : null;
            return chosen ?? services.GameData.GameComplicationData.ai;
        }
    }

    private GameComplication Difficulty => services.GameData.GameComplicationData.gameComplication;

    private string KeyOfDifficulty => $"{PreferenceKey}_{(int)Difficulty}";

    public void SetAISettings(AISettingsData newSettings)
    {
        var wanted = Clamp(newSettings);
        // Who leaves the values as they are has chosen none.
        if (wanted == CurrentAISettings)
            return;
        _chosen[Difficulty] = wanted;
        Preferences.SetRecord(KeyOfDifficulty, wanted);
        Preferences.Flush();
    }

    public void ResetToDefaults()
    {
        _chosen[Difficulty] = null;
        Preferences.Delete(KeyOfDifficulty);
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
