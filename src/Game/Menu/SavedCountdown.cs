using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>A countdown among the preferences: it goes on while the program is closed.</summary>
internal sealed class SavedCountdown(string activeKey, string recordKey, float seconds)
{
    /// <summary>Nothing while it does not run. At zero it waits to be ended.</summary>
    public TimeSpan? Left => Preferences.GetInt(activeKey) == 1 ? TimeSpan.FromSeconds(GetSecondsLeft()) : null;

    public void Start()
    {
        var now = Clock.Now.ToString("o", CultureInfo.InvariantCulture);
        Preferences.SetRecord(recordKey, new CountDownSave { saveCountDownTime = seconds, savedTime = now });
        Preferences.SetInt(activeKey, 1);
        Preferences.Flush();
    }

    public void End() => Preferences.SetInt(activeKey, 0);

    /// <summary>A clock that was set back makes nobody wait longer than at first; a record that can't be read is none.</summary>
    private double GetSecondsLeft()
    {
        if (Preferences.GetRecord<CountDownSave>(recordKey) is not { } save
            || !DateTimeOffset.TryParse(save.savedTime, CultureInfo.InvariantCulture, out var savedTime))
            return 0;
        return Math.Clamp(save.saveCountDownTime - (Clock.Now - savedTime).TotalSeconds, 0, seconds);
    }
}
