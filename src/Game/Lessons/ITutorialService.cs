using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Lessons;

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

    // What the lessons allow. Outside of them, everything is.

    /// <summary>The player may go to war, and deal with other countries on the map.</summary>
    bool MayDeclareWar { get; }

    /// <summary>The player's battle is the one that he is to lead himself.</summary>
    bool IsBattleLesson { get; }

    /// <summary>A technology may be researched now.</summary>
    bool MayResearch { get; }

    /// <summary>The one building that is offered; nothing if all are.</summary>
    BuildingType? OnlyBuilding { get; }

    /// <summary>The one country that can be talked to; nothing if all can.</summary>
    int? OnlyPartner { get; }

    /// <summary>How many days an army of the player takes for a province; nothing for the usual time.</summary>
    int? DaysToOccupy { get; }

    /// <summary>The adviser has offered a new player to teach him, and waits for his answer.</summary>
    bool IsOffered { get; set; }

    void FinishTutorial();

    void NextHintStep(float stepNum);

    void NextStep(float stepNum);

    void StartFirstTimeHints();

    void StartTutirial();

    /// <summary>The player has had enough of it.</summary>
    void FinishTutorialEarly();
}
