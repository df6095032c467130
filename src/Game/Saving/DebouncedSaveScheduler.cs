using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>Saves once after a burst of changes, and at once when the player leaves. What could not be saved is tried again.</summary>
/// <param name="onSave">False if it failed.</param>
public sealed class DebouncedSaveScheduler(float delaySeconds, Func<bool> onSave)
{
    // A full disk does not get room every second.
    private const float SecondsUntilNextTry = 10;

    private Routine? _pending;

    public void Schedule()
    {
        if (CoroutineGameRunner.Instance is { } runner)
            SaveLater(runner, delaySeconds);
        else
            onSave();
    }

    /// <summary>Saves without waiting, for what must not be lost.</summary>
    public void SaveNow()
    {
        CoroutineGameRunner.Instance?.Leaving.Remove(SaveNow);
        _pending?.Stop();
        _pending = null;
        if (!onSave() && CoroutineGameRunner.Instance is { } runner)
            SaveLater(runner, SecondsUntilNextTry);
    }

    private void SaveLater(CoroutineGameRunner runner, float seconds)
    {
        if (_pending is null)
            runner.Leaving.Add(SaveNow);
        _pending?.Stop();
        _pending = runner.StartRoutine(Await(seconds));
    }

    private IEnumerator<Wait> Await(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SaveNow();
    }
}
