using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests.Ai;

public sealed class AISettingsServiceTests : GameTest
{
    private const string Key = "ai_settings_json";

    private readonly AISettingsData _defaults = new() { intelligence = 1.5f, chaos = 0.3f };

    [Fact]
    public void Values_are_kept_within_their_limits_and_outlive_the_program()
    {
        new AISettingsService(_defaults).SetAISettings(new AISettingsData { intelligence = 3, chaos = -1 }, save: true);
        Preferences.Reload();

        var settings = new AISettingsService(_defaults).CurrentAISettings;

        Assert.Equal((2f, 0f), (settings.intelligence, settings.chaos));
    }

    [Fact]
    public void A_reset_that_is_not_saved_ends_with_the_program()
    {
        var service = new AISettingsService(_defaults);
        service.SetAISettings(new AISettingsData { chaos = 0.9f }, save: true);

        service.ResetToDefaults(save: false).chaos = 0.7f;

        Assert.Equal(0.3f, service.CurrentAISettings.chaos);
        Assert.Equal(0.9f, new AISettingsService(_defaults).CurrentAISettings.chaos);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no json")]
    [InlineData("null")]
    public void What_cannot_be_read_gives_the_values_of_the_standard_difficulty(string saved)
    {
        Preferences.SetString(Key, saved);
        Assert.Equal(1.5f, new AISettingsService(_defaults).CurrentAISettings.intelligence);
    }
}
