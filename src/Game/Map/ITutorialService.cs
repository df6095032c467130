using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Map;

/// <summary>Counts the steps of the guided tutorial and of the shorter first hints; others perform them.</summary>
public interface ITutorialService : IService
{
    /// <summary>The step last reported. Some steps lie between whole numbers.</summary>
    float TutorialCurrentStep { get; }

    bool IsTutorial { get; set; }

    float hintCurrentStep { get; }

    bool isHintFirstTime { get; }

    /// <summary>Raised with the phase that the tutorial has reached, 1 to 12.</summary>
    EventList<int> OnTutorialStepUpdated { get; }

    void FinishTutorial();

    void NextHintStep(float stepNum);

    void NextStep(float stepNum);

    void StartFirstTimeHints();

    void StartTutirial();

    /// <summary>The player has had enough of it.</summary>
    void FinishTutorialEarly();
}
