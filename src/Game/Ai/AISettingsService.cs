using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>The personality of the computer countries as the player has set it in the settings window.</summary>
public interface IAISettingsService : IService
{
    /// <summary>The settings themselves, not a copy.</summary>
    AISettingsData CurrentAISettings { get; }

    /// <summary>Takes over the values, kept within their limits.</summary>
    void SetAISettings(AISettingsData? newSettings, bool save);

    /// <summary>Goes back to the values of the standard difficulty and gives a copy of them.</summary>
    AISettingsData ResetToDefaults(bool save);
}

public sealed class AISettingsService : IAISettingsService
{
    private const string PreferenceKey = "ai_settings_json";
    private const float MaxIntelligence = 2;

    private readonly AISettingsData _defaultAISettings;

    public AISettingsService(AISettingsData defaults)
    {
        _defaultAISettings = defaults.Clone();
        CurrentAISettings = Preferences.GetRecord<AISettingsData>(PreferenceKey) ?? defaults.Clone();
        ClampCurrent();
    }

    public AISettingsData CurrentAISettings { get; private set; }

    public void SetAISettings(AISettingsData? newSettings, bool save)
    {
        CurrentAISettings.CopyFrom(newSettings);
        ClampCurrent();
        if (save)
            Save();
    }

    public AISettingsData ResetToDefaults(bool save)
    {
        CurrentAISettings = _defaultAISettings.Clone();
        ClampCurrent();
        if (save)
            Save();
        return CurrentAISettings.Clone();
    }

    private void ClampCurrent()
    {
        var current = CurrentAISettings;
        current.intelligence = Math.Clamp(current.intelligence, 0, MaxIntelligence);
        current.worldAggression = Math.Clamp(current.worldAggression, 0, 1);
        current.diplomacyFriendliness = Math.Clamp(current.diplomacyFriendliness, 0, 1);
        current.chaos = Math.Clamp(current.chaos, 0, 1);
        current.warThreshold = Math.Clamp(current.warThreshold, 0, 1);
    }

    private void Save()
    {
        Preferences.SetRecord(PreferenceKey, CurrentAISettings);
        Preferences.Flush();
    }
}
