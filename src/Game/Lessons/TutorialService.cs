using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Lessons;

public sealed class TutorialService(GameServices services, IGameData gameData) : ITutorialService
{
    private const float TutorialStartStep = 0;
    private const float TutorialMaxStep = 30;
    private const float HintMaxStep = 14;
    private const float ExperienceAfterTutorial = 100;

    private const float BattleStep = 9;
    private const float TalksStep = 23;
    private const float WarStep = 24;
    private const float ResearchStep = 28;
    private const int DaysToOccupyWhileLearning = 2;

    /// <summary>The steps that begin a phase, in the phases' order.</summary>
    private static readonly float[] _phaseSteps = [2, 3, 4, 5, 10, 14, 19, 24, 25.1f, 26, 27, 29];

    public float TutorialCurrentStep { get; private set; }

    public bool IsTutorial { get; set; }

    public float hintCurrentStep { get; private set; }

    public bool isHintFirstTime { get; private set; }

    public EventList<int> OnTutorialStepUpdated { get; } = new();

    public bool MayDeclareWar => !IsTutorial || TutorialCurrentStep >= TalksStep;

    public bool IsBattleLesson => IsTutorial && TutorialCurrentStep < BattleStep;

    public bool MayResearch => !IsTutorial || TutorialCurrentStep == ResearchStep;

    public BuildingType? OnlyBuilding => IsTutorial && TutorialCurrentStep is >= 10 and < 14 ? BuildingType.MilitaryFactory : null;

    public int? OnlyPartner => IsTutorial && TutorialCurrentStep < WarStep ? LessonPlaces.Enemy : null;

    public int? DaysToOccupy => IsTutorial ? DaysToOccupyWhileLearning : null;

    public bool IsOffered { get; set; }

    public void StartTutirial()
    {
        IsTutorial = true;
        IsOffered = false;
        TutorialCurrentStep = TutorialStartStep;
    }

    public void NextStep(float stepNum)
    {
        // Some steps have two texts.
        if (TutorialCurrentStep == stepNum)
            return;
        TutorialCurrentStep = stepNum;
        var phase = Array.IndexOf(_phaseSteps, stepNum) + 1;
        if (phase > 0)
            OnTutorialStepUpdated.Raise(phase);
        if (stepNum == TutorialMaxStep)
            Complete();
        FirebaseInit.TutorialStepCompletedEvent(stepNum);
    }

    public void FinishTutorial()
    {
        IsTutorial = false;
        gameData.SetFirstTimeUserFalse();
        // The others have kept quiet so far.
        foreach (var country in services.Countries.CountryAIList)
            country.FinishTutorial();
    }

    public void FinishTutorialEarly()
    {
        FinishTutorial();
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialFinishEarlyEvent);
    }

    public void StartFirstTimeHints()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.FirstTimeHitnStartEvent);
        isHintFirstTime = true;
        hintCurrentStep = 1;
    }

    public void NextHintStep(float stepNum)
    {
        hintCurrentStep = stepNum;
        FirebaseInit.TutorialStepCompletedEvent(stepNum);
        if (stepNum == HintMaxStep)
            FinishFirstTimeHints();
    }

    private void Complete()
    {
        gameData.SetFinishTutorial();
        gameData.AddGameSessionXP(XPType.FinishTutorial);
        FinishFirstTimeHints();
        FinishTutorial();
        if (gameData.xP.Value < ExperienceAfterTutorial)
            gameData.ChangeExperience(ExperienceAfterTutorial - gameData.xP.Value, true);
        FirebaseInit.LogEvent(AnalyticsEvents.TutorialFinishEvent);
    }

    private void FinishFirstTimeHints()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.FirstTimeHitnFinishEvent);
        isHintFirstTime = false;
        gameData.SetFirstTimeUserFalse();
    }
}
