using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Speech;

/// <summary>Offers a task: what is to be done, how long that may take and what it pays.</summary>
public sealed partial class TaskPopUp : MessagePopUp
{
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Rewards))]
    public partial TaskRewarded? Task { get; private set; }

    public IReadOnlyList<ResourceSlotUI> Rewards => ResourceSlotUI.Of(Task?.resourceArray ?? []);

    public void Show(PopUpMessage message, Speaker? speaker, TaskRewarded task)
    {
        Task = task;
        Show(message, speaker);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Task = null;
    }
}
