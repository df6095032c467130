using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Online;

/// <summary>
/// Counts notable events. Plain ones go through <see cref="LogEvent"/> with a name of <see cref="AnalyticsEvents"/>;
/// those that carry a value have an operation each. All may be called at any time: they never fail.
/// </summary>
public sealed partial class FirebaseInit : Singletone<FirebaseInit>
{
    private const int HighestRank = 12;
    private const int LastTutorialStep = 29;

    private static readonly string[] _missionIds =
    [
        "0.172.0", "0.172.1", "0.172.2", "0.172.3", "0.172.4", "0.172.5",
        "0.219.0", "0.219.1", "0.219.2", "0.219.3", "0.219.4", "0.219.5",
    ];

    private static readonly float[] _tutorialSubsteps = [10.1f, 24.1f, 24.2f, 25.1f];

    private bool? _isReady;

    /// <summary>Gets ready at the first call; the answer stays the same for the whole run.</summary>
    public bool EnsureInitialized() => _isReady ??= AnalyticsLog.Open();

    /// <summary>Counts a plain event, once sign-in has got the counting ready; what comes earlier is dropped.</summary>
    public static void LogEvent(string eventName)
    {
        if (Instance is not { _isReady: true })
            return;
        AnalyticsLog.Write(eventName);
        TellAttribution(eventName);
    }

    public static void PlayerChooseCountry(string countryName)
    {
        if (Instance is { _isReady: true })
            AnalyticsLog.Write("country_select", "selected_country", countryName);
    }

    public static void NewRank(int rank)
    {
        if (rank is >= 2 and <= HighestRank)
            LogEvent($"RANK{rank}");
    }

    public static void ComplicationLevelEvent(GameComplication gameComplication)
    {
        var name = gameComplication switch
        {
            GameComplication.Easy => "EasyComplication",
            GameComplication.Normal => "NormalComplication",
            GameComplication.High => "HardComplication",
            GameComplication.Unbelievable => "UnbelivableComplication",
            _ => null,
        };
        if (name is not null)
            LogEvent(name);
    }

    public static void StartCampaignMission(MissionData? selectedMissionData) => LogMission("StartMission", selectedMissionData);

    public static void FinishCampaignMission(MissionData? selectedMissionData) => LogMission("FinishMission", selectedMissionData);

    public static void TutorialStepCompletedEvent(float tutorialStep)
    {
        var isWhole = tutorialStep is >= 1 and <= LastTutorialStep && float.IsInteger(tutorialStep);
        if (isWhole || _tutorialSubsteps.Contains(tutorialStep))
            LogEvent($"Tutorial{tutorialStep.ToString(CultureInfo.InvariantCulture).Replace('.', '_')}Complited");
        else
            Log.Info("Unnknown tutorial step");
    }

    /// <summary>The player agrees to breaks between games.</summary>
    public static void ConsentAcceptEvent()
    {
        LogEvent(AnalyticsEvents.ConsentAcceptEvent);
        Instance?.EngineAnalytics?.StartDataCollection();
        Log.Info("Consent has been provided. The SDK is now collecting data!");
    }

    /// <summary>Tells the time by which daily rewards are counted: that of this machine, free of its time zone.</summary>
    public static IEnumerator<Wait> GetFirebaseServerTime(Action<DateTime>? callback)
    {
        callback?.Invoke(Clock.UtcNow.UtcDateTime);
        yield break;
    }

    private static void LogMission(string eventName, MissionData? mission)
    {
        if (mission is null)
            return;
        var index = Array.IndexOf(_missionIds, mission.missionId);
        if (index >= 0)
            LogEvent($"{eventName}{index + 1}");
        else
            Log.Info("No Mission Data");
    }
}
