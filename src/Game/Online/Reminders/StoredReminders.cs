using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>
/// Keeps the reminders among the preferences, by their numbers. Nothing of the game runs while it is closed, so none of
/// them is ever shown: whoever brings it to a system that can show them puts that in this place.
/// </summary>
public sealed class StoredReminders : IReminderSystem
{
    /// <summary>There is nothing to ask the player for.</summary>
    public PostingPermission Permission => PostingPermission.Allowed;

    public void RegisterChannel(string id, string name, string description)
    {
    }

    public void RequestPermission()
    {
    }

    public void Schedule(int id, string channel, string title, string text, DateTimeOffset time) =>
        Preferences.SetRecord(KeyOf(id), new Reminder { title = title, text = text, time = time.ToString("o", CultureInfo.InvariantCulture) });

    public void Cancel(int id) => Preferences.Delete(KeyOf(id));

    private static string KeyOf(int id) => $"Reminder_{id}";

    private sealed class Reminder
    {
        public string title = "";
        public string text = "";
        public string time = "";
    }
}
