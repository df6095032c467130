using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Menu;

/// <summary>A countdown among the preferences: it goes on while the program is closed.</summary>
public sealed class SavedCountdown(string activeKey, string recordKey, float seconds)
{
    // Asked for in every frame, but hardly ever written: the record is read only when its text has changed.
    private string _record = "";
    private DateTimeOffset _start;
    private float _length;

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
        var record = Preferences.GetString(recordKey);
        if (record != _record)
        {
            _record = record;
            var save = Preferences.GetRecord<CountDownSave>(recordKey);
            _length = DateTimeOffset.TryParse(save?.savedTime, CultureInfo.InvariantCulture, out _start) ? save!.saveCountDownTime : 0;
        }
        return Math.Clamp(_length - (Clock.Now - _start).TotalSeconds, 0, seconds);
    }
}
