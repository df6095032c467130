using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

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
        _knownBefore = Player.techTree.ResearchedCount;
        services.UIFactory.HudUI?.Show(WindowId.TechTree);
    }

    private object? PointToResearch()
    {
        if (!IsResearchOpen)
            return services.UIFactory.HudUI?.Find(WindowId.TechTree);
        if (UIPopupController.Find<AskChoiceImagePopUp>(PopUpSlot.AskChoice) is { IsActiveAndEnabled: true } box)
            return box.Choices.FirstOrDefault()?.SelectButton;
        var window = Research!;
        if (!window.IsPanelShown)
            return window.Branches.FirstOrDefault()?.Button;
        if (window.SelectedTech is not null && window.ResearchButton.Interactable)
            return window.ResearchButton;
        return window.Panel.teches.FirstOrDefault(tech => tech.State == TechState.Available)?.InfoButton ?? window.BackButton;
    }

    private void AskToStay()
    {
        services.GameData.ChangeGold(Present, addOrMinus: true);
        Player.countryEconomy.ChangeRecruit(Volunteers, true);
        var says = services.StaticData.TutorialConfigData;
        var language = Languages.OfPlayer;
        UIPopupController.ShowAskChoicePopUp(
            PopUpMessage.Info("").Title,
            says.FirstTimeTxt_31[language],
            says.veran.sprite,
            [
                new ChoiceItem(says.YesContinue[language], says.YesContinueDescription[language], [], () => Finish(isStaying: true), DiplomacyActionType.Diplomacy),
                new ChoiceItem(says.NoNewGame[language], says.NoNewGameDescription[language], [], () => Finish(isStaying: false), DiplomacyActionType.Diplomacy),
            ],
            isNeedClose: false);
        Advisor.Speak(says.audio31);
    }

    private void Finish(bool isStaying)
    {
        _isAnswered = true;
        services.Tutorial.NextStep(LastStep);
        if (!isStaying)
            Player.LeaveToMenu();
    }
}
