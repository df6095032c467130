using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>Saves once after a burst of changes, and at once when the player leaves.</summary>
public sealed class DebouncedSaveScheduler(float delaySeconds, Action onSave)
{
    private Routine? _pending;

    public void Schedule()
    {
        if (CoroutineGameRunner.Instance is not { } runner)
        {
            onSave();
            return;
        }
        if (_pending is null)
            runner.Leaving.Add(SaveNow);
        _pending?.Stop();
        _pending = runner.StartRoutine(SaveLater());
    }

    /// <summary>Saves without waiting, for what must not be lost.</summary>
    public void SaveNow()
    {
        CoroutineGameRunner.Instance?.Leaving.Remove(SaveNow);
        _pending?.Stop();
        _pending = null;
        onSave();
    }

    private IEnumerator<Wait> SaveLater()
    {
        yield return Wait.Seconds(delaySeconds);
        SaveNow();
    }
}
