using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Lessons;

/// <summary>The first research, and the question what comes after the lessons.</summary>
internal sealed partial class NorwayLessons
{
    private const int Present = 10;
    private const float Volunteers = 3;
    private const float LastStep = 30;

    private int _knownBefore;
    private bool _isAnswered;

    private TechTreeWindow? Research => Windows?.GetWindow<TechTreeWindow>();

    private bool IsResearchOpen => Research is { active: true };

    private bool HasResearched => Player.techTree.researchingTeches.Count > 0 || Player.techTree.ResearchedCount > _knownBefore;

    private void ShowResearch()
    {
        CloseWindows();
        Windows?.GetWindow<TimeWindow>()?.TimeOn();
        _knownBefore = Player.techTree.ResearchedCount;
        services.UIFactory.HudUI?.Show(WindowId.TechTree);
    }

    private Cue LeadToResearch()
    {
        if (!IsResearchOpen)
            return new(services.UIFactory.HudUI?.Find(WindowId.TechTree), _says.FirstTimeTxt_28);
        if (FindChoice(DiplomacyActionType.QuestTech) is { } choice)
            return new(choice, _says.FirstTimeTxt_29);
        var window = Research!;
        if (!window.IsPanelShown)
            return new(window.Branches.FirstOrDefault()?.Button, _says.FirstTimeTxt_29);
        if (window is { SelectedTech: not null, IsResearchOpen: true })
            return new(window.ResearchButton, _says.FirstTimeTxt_29);
        return window.Panel.teches.FirstOrDefault(tech => Player.techTree.CanResearch(tech.techConfig, premium: false).IsGiven) is { } tech
            ? new(tech.InfoButton, _says.FirstTimeTxt_29)
            : new(window.BackButton, _thisWay);
    }

    private void AskToStay()
    {
        services.GameData.ChangeGold(Present, addOrMinus: true);
        Player.countryEconomy.ChangeRecruit(Volunteers, true);
        var language = Languages.OfPlayer;
        UIPopupController.ShowAskChoicePopUp(
            PopUpMessage.Info("").Title,
            _says.FirstTimeTxt_31[language],
            _says.veran.sprite,
            [
                new ChoiceItem(_says.YesContinue[language], _says.YesContinueDescription[language], [], () => Finish(isStaying: true), DiplomacyActionType.Diplomacy),
                new ChoiceItem(_says.NoNewGame[language], _says.NoNewGameDescription[language], [], () => Finish(isStaying: false), DiplomacyActionType.Diplomacy),
            ],
            isNeedClose: false);
        Advisor.Speak(_says.audio31);
    }

    private void Finish(bool isStaying)
    {
        _isAnswered = true;
        services.Tutorial.NextStep(LastStep);
        if (!isStaying)
            Player.StartRoutine(LeaveWhenAllIsRead());
    }

    /// <summary>Leaving closes every box, and the lessons may have earned a rank.</summary>
    private IEnumerator<Wait> LeaveWhenAllIsRead()
    {
        yield return Wait.While(() => UIPopupController.IsAsking);
        Player.LeaveToMenu();
    }
}
