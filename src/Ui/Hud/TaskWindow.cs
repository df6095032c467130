using Kestrava.Game.Speech;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>What the player may take on, what runs and what has earned a reward; the newest first.</summary>
public sealed class TaskWindow : WindowBase
{
    private const float ExperiencedPlayer = 200;

    public TaskWindow() : base(WindowId.Task) => Entries = new RowList<TaskSlotUI>(this);

    public RowList<TaskSlotUI> Entries { get; }

    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        base.Open();
        ShowTaskList([]);
        Advisor.HintOnce("FTTask", Services.StaticData.TutorialConfigData.HintTxtUI_19, this, ExperiencedPlayer);
    }

    public override void Close()
    {
        base.Close();
        // Rows keep their tasks, and these the game.
        Entries.Clear();
    }

    protected override void SubscribeUpdates() => Services.Tasks.OnUpdateActiveTaskCount += Refresh;

    protected override void Cleanup() => Services.Tasks.OnUpdateActiveTaskCount -= Refresh;

    private void Refresh(int ongoing)
    {
        // What the player looks at stays in its place.
        if (active)
            ShowTaskList(Entries.Select(entry => entry.Task).Where(Services.Tasks.playerActiveTaskRewarded.Contains));
    }

    private void ShowTaskList(IEnumerable<TaskRewarded> first) =>
        Entries.Fill(first.Union(Services.Tasks.playerActiveTaskRewarded.Reverse()).ToList(), (entry, task) => entry.ShowTaskInfo(task));
}
