using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Tasks;

namespace Kestrava.Ui.Menu;

/// <summary>A mission as a point on the road of its country.</summary>
public sealed class MissionSlotUI : Row
{
    public MissionData Mission { get; private set; } = null!;

    public MissionStep Step { get; private set; }

    public bool IsWon => Step == MissionStep.Won;

    public bool IsNext => Step == MissionStep.Next;

    public string Title => Mission.missionName[Languages.OfPlayer];

    public string Description => Mission.missionDescribtion[Languages.OfPlayer];

    /// <summary>The evening before.</summary>
    public Sprite? Picture => Mission.evening;

    public int Year => Mission.startYear;

    public bool HasDeadline => Mission.timeLimited;

    public string Months => $"{Mission.timeLimitedMonthCount}";

    public string Experience => $"+{Mission.xP:0}";

    public IReadOnlyList<GoalLine> Goals { get; private set; } = [];

    /// <summary>Where the first goal lies.</summary>
    public MapPoint Place { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    /// <param name="home">Where a mission is shown that has no other place.</param>
    public void Init(MissionData mission, MissionStep step, IReadOnlyList<GoalLine> goals, MapPoint home, Action<MissionSlotUI> select)
    {
        (Mission, Step, Goals) = (mission, step, goals);
        Place = goals.Select(goal => goal.Place).FirstOrDefault(place => place is not null) ?? home;
        SelectButton = new AnimatedButton(this, () => select(this));
    }
}
