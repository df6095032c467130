using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Trials;

public enum MissionEnd
{
    Won,
    Lost,
    Open,
}

/// <summary>Plays a mission without a window: led by a simple rule, or by nobody but for answers to what is asked.</summary>
public sealed class MissionTrial
{
    private const int DaysBetweenOrders = 3;
    private const int MostMonths = 150;

    private readonly MissionLeader? _leader;

    private MissionTrial(MapGameController player, MissionData mission, bool isLed)
    {
        Player = player;
        Mission = mission;
        _leader = isLed ? new MissionLeader(player, mission) : null;
    }

    public MapGameController Player { get; }

    public MissionData Mission { get; }

    /// <summary>How many months have begun since the first day.</summary>
    public int Months { get; private set; }

    public MissionEnd End => Player.Services.Tasks switch
    {
        // The goals go when all of them are met.
        { isScenario: true, playerMission.Count: 0 } => MissionEnd.Won,
        var tasks when tasks.playerMission.Any(goal => goal.isLost) => MissionEnd.Lost,
        _ => MissionEnd.Open,
    };

    /// <summary>Starts the program on a fresh engine and in it the mission. The same seed gives the same game.</summary>
    public static MissionTrial Begin(string missionId, int seed, bool isLed)
    {
        Playthrough.OpenMenu(seed);
        var services = AllServices.Container;
        var mission = services.Get<IStaticDataService>().FindMission(missionId) ?? throw new ArgumentException($"There is no mission {missionId}.");
        var factory = services.Get<IGameFactory>();
        factory.MenuSceneController!.StartScenarioGame(mission);
        Playthrough.Await(() => factory.MapGameController is { IsWorldComplete: true });
        return new MissionTrial(factory.MapGameController!, mission, isLed);
    }

    /// <summary>Plays to the mission's end, or as long as anybody would.</summary>
    /// <param name="look">Called each month.</param>
    public MissionEnd Play(Action<MissionTrial>? look = null)
    {
        while (End == MissionEnd.Open && Months < MostMonths)
        {
            PassMonth();
            look?.Invoke(this);
        }
        return End;
    }

    private void PassMonth()
    {
        var time = Player.Services.Time;
        var month = time.Month;
        _leader?.LeadMonth();
        while (time.Month == month && End == MissionEnd.Open)
        {
            // The game waits for whoever reads of his victory, and ends when he has.
            Playthrough.PassDay(Player, isOver: () => End != MissionEnd.Open);
            if (time.AllDayCounter % DaysBetweenOrders == 0)
                _leader?.LeadArmies();
        }
        Months++;
    }
}
