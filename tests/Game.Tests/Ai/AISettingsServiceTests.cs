/*
 * Checks how the AI settings of computer countries follow the chosen difficulty, give way to the
 * player's own values and survive a restart. The constructor registers one profile that the tests
 * and the services share, so a test changes the difficulty by replacing the profile's data. What
 * was stored is read back through AfterRestart.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Ai;

public sealed class AISettingsServiceTests : GameTest
{
    private const string Key = "ai_settings_json_0";

    private readonly GameData _profile = new(StaticDataService.LoadAll());

    public AISettingsServiceTests() => AllServices.Container.RegisterSingle<IGameData>(_profile);

    /// <summary>
    /// Each read reloads the preferences and builds a new service, so only stored values can come
    /// through.
    /// </summary>
    private AISettingsService AfterRestart
    {
        get
        {
            Preferences.Reload();
            return new AISettingsService(new GameServices(AllServices.Container));
        }
    }

    [Fact]
    public void Countries_have_the_character_of_the_difficulty_until_the_player_gives_them_another()
    {
        var easy = _profile.GameComplicationData.ai;
        var hard = new AISettingsData { worldAggression = 0.95f };
        var service = new AISettingsService(new GameServices(AllServices.Container));
        // Storing values equal to the difficulty's own must not count as a choice: after the
        // switch to High the service still has to give hard.
        service.SetAISettings(easy with { });
        Play(GameComplication.High, hard);
        Assert.Equal(hard, service.CurrentAISettings);

        // This choice belongs to High alone: Easy still shows its own values, and back on High
        // chaos is 0.7 again.
        service.SetAISettings(hard with { chaos = 0.7f });
        Play(GameComplication.Easy, easy);
        Assert.Equal(easy, AfterRestart.CurrentAISettings);
        Play(GameComplication.High, hard);
        Assert.Equal(hard with { chaos = 0.7f }, AfterRestart.CurrentAISettings);

        service.ResetToDefaults();
        Assert.Equal(hard, service.CurrentAISettings);
        Assert.Equal(hard, AfterRestart.CurrentAISettings);

        void Play(GameComplication difficulty, AISettingsData ai) =>
            _profile.GameComplicationData = new GameComplicationData { gameComplication = difficulty, ai = ai };
    }

    [Fact]
    public void Values_are_kept_within_their_limits()
    {
        // Both ends are tried: 3 comes down to 2, and -1 comes up to 0.
        new AISettingsService(new GameServices(AllServices.Container)).SetAISettings(new AISettingsData { intelligence = 3, chaos = -1 });
        Assert.Equal((2, 0), (AfterRestart.CurrentAISettings.intelligence, AfterRestart.CurrentAISettings.chaos));
    }

    /// <summary>
    /// The text "null" must pass without an error, whereas "no json" must report one; both end at
    /// the difficulty's values.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no json", "could not be read")]
    [InlineData("null")]
    public void What_cannot_be_read_gives_the_values_of_the_difficulty(string saved, params string[] errors)
    {
        Preferences.SetString(Key, saved);
        Assert.Equal(_profile.GameComplicationData.ai, new AISettingsService(new GameServices(AllServices.Container)).CurrentAISettings);
        ExpectErrors(errors);
    }
}
