using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>The place at which progress would be saved. It says so once.</summary>
public sealed class SaveTrigger : Behaviour
{
    protected override void OnStarted() => Owner.GetComponent<TriggerObserver>()!.TriggerEnter.Add(_ => Save());

    private void Save()
    {
        Log.Info("Progress saved!");
        Owner.SetActive(false);
    }
}
