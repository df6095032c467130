/*
 * Schedules reminders through IReminderSystem when the game is paused or quits, and cancels them
 * on return. Init has to come first: until it has run, pausing, returning and quitting do nothing.
 * Schedule and Cancel both work out the numbers from FirstId and the length of _delays, so the
 * reminders can be found again without a stored list.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>Sets five reminders when the player leaves, and takes them back when he returns.</summary>
public sealed class NotificationService(IStaticDataService staticData, IGameData gameData, IReminderSystem system) : INotificationService
{
    private const string Channel = "main_channel";
    /// <summary>
    /// The reminders take 91000 to 91004, one for each delay; with a shorter _delays, the highest
    /// numbers set earlier would no longer be cancelled.
    /// </summary>
    private const int FirstId = 91000;

    private static readonly TimeSpan[] _delays =
        [TimeSpan.FromHours(24), TimeSpan.FromDays(3), TimeSpan.FromDays(7), TimeSpan.FromDays(14), TimeSpan.FromDays(30)];

    private bool _isInitialized;
    private bool _hasAsked;

    public void Init()
    {
        system.RegisterChannel(Channel, "Main Channel", "Reminder notifications");
        if (system.Permission != PostingPermission.Allowed)
        {
            // The answer is not awaited here; CanSchedule reads the permission afresh each time.
            system.RequestPermission();
            _hasAsked = true;
            Log.Info("[NOTIFICATIONS] Android POST_NOTIFICATIONS permission requested.");
        }
        // Clears what an earlier run has left, since the player is back.
        Cancel();
        _isInitialized = true;
    }

    public void OnApplicationPauseChanged(bool isPaused)
    {
        if (isPaused)
            Schedule();
        else if (_isInitialized)
            Cancel();
    }

    /// <summary>
    /// May follow a pause; the same numbers are then set again, with the delays counted from now.
    /// </summary>
    public void OnApplicationQuit() => Schedule();

    private void Cancel()
    {
        for (var i = 0; i < _delays.Length; i++)
            system.Cancel(FirstId + i);
    }

    private void Schedule()
    {
        if (!_isInitialized || !CanSchedule())
            return;
        Cancel();
        for (var i = 0; i < _delays.Length; i++)
        {
            // Drawn anew for each reminder, so two of the five may say the same.
            var (title, text) = PickText();
            system.Schedule(FirstId + i, Channel, title, text, Clock.Now + _delays[i]);
            Log.Info($"[NOTIFICATIONS] Scheduled notification id={FirstId + i}, delay={_delays[i]}");
        }
    }

    private bool CanSchedule()
    {
        var permission = system.Permission;
        if (permission == PostingPermission.Allowed)
            return true;
        if (_hasAsked)
            Log.Info($"[NOTIFICATIONS] Android permission request status: {permission}");
        // Pending is no refusal yet, so it gives no warning, but nothing is scheduled either.
        if (permission != PostingPermission.Pending)
            Log.Warning($"[NOTIFICATIONS] Android notifications are not allowed. Status: {permission}");
        return false;
    }

    private (string Title, string Text) PickText()
    {
        var texts = staticData.NotificationConfigData;
        var language = gameData.gameLanguage;
        // Only the first text names a country: the enemy's translated name goes straight before
        // the description.
        return Dice.Looks.Range(0, 4) switch
        {
            0 => (texts.reminderStringTitleDiversion[language], FindEnemy() + texts.reminderStringDescriptionDiversion[language]),
            1 => (texts.reminderStringTitleRegular1[language], texts.reminderStringDescriptionRegular1[language]),
            2 => (texts.reminderStringTitleRegular2[language], texts.reminderStringDescriptionRegular2[language]),
            _ => (texts.reminderStringTitleRegular3[language], texts.reminderStringDescriptionRegular3[language]),
        };
    }

    /// <summary>The country on which the player has declared war last.</summary>
    private static string FindEnemy() => CountryNaming.Translate(Preferences.GetString("LastWarCountry") is { Length: > 0 } country ? country : "Russia");
}
