/*
 * Explains the technology that the player has pressed and starts its research. ShowTechInfo fills
 * SelectedTech and sets up the buttons; ResearchPopUp reads the prices again and either refuses or
 * offers choices, and the chosen one ends in Research. Permission is asked at each of these steps,
 * because the game goes on between them. UpdateTechSlotCount also calls UpdateResearchButton, so
 * the button follows the number of free slots.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>The technology that the player looks at, and how it can be researched.</summary>
public sealed partial class TechTreeWindow
{
    private const float SecondsToReadRefusal = 4;

    private static readonly LocalizedText _title = new("message.Tech.title");
    private static readonly LocalizedText _research = new("research.start");
    private static readonly LocalizedText _searching = new("research.searching");
    private static readonly LocalizedText _researched = new("research.researched");
    private static readonly LocalizedText _needPreviousTech = new("research.needPreviousTech");
    private static readonly LocalizedText _needSlot = new("research.needSlot");
    /// <summary>
    /// Besides being shown, this is what Refuse compares a reason with, so it has to stay equal to
    /// the reason that the tech tree gives for a missing status. Its text is a format that takes
    /// the name of the status.
    /// </summary>
    private static readonly LocalizedText _statusRequired = new("research.statusRequired");
    private static readonly LocalizedText _presentInfluence = new("diplomacy.currentInfluence");
    private static readonly LocalizedText _requiredInfluence = new("diplomacy.requiredInfluence");
    private static readonly LocalizedText _wantQuickResearch = new("research.wantQuickResearch");
    private static readonly LocalizedText _quickResearch = new("research.quick");
    private static readonly LocalizedText _regularResearch = new("research.regular");
    private static readonly LocalizedText _debt = new("research.debt");
    private static readonly LocalizedText _secretProjects = new("research.secretProjects");
    private static readonly LocalizedText _waitForYear = new("research.waitForYear");

    /// <summary>Nothing before the first technology is pressed.</summary>
    [ObservableProperty]
    public partial TechInfo? SelectedTech { get; private set; }

    public AnimatedButton ResearchButton { get; }

    /// <summary>Else the button says what is missing.</summary>
    [ObservableProperty]
    public partial bool IsResearchOpen { get; private set; }

    /// <summary>What the button does, or why it is not needed any more.</summary>
    [ObservableProperty]
    public partial string ResearchLabel { get; private set; } = "";

    public AnimatedButton StatusButton { get; }

    private int Language => Services.GameData.gameLanguage;

    public void ShowTechInfo(Tech tech)
    {
        Panel.teches.Selected = tech;
        SelectedTech = new TechInfo(tech.techConfig, mapGameController, Services.StaticData);
        StatusButton.IsVisible = SelectedTech.RequiredStatus is not null;
        // One press brings at most one of the two messages: without a free slot the player hears
        // only of that, and prerequisites are not looked at.
        if (IsEnoughtTechSlot())
            ExplainMissingPrerequisites(tech.techConfig);
        UpdateResearchButton();
    }

    public void ShowYearProducedPopUp() => UIPopupController.ShowLowSidePopUp(Message(_secretProjects[Language]));

    private void UpdateResearchButton()
    {
        // Nothing is selected before the first press and after a branch is opened; the button then
        // stays as it was.
        if (SelectedTech is not { } tech)
            return;
        var permission = TechTree.CanResearch(tech.Technology, premium: false);
        // Who lacks gold may still ask what it takes.
        IsResearchOpen = permission is { IsGiven: true } or { Missing: not null };
        // A refusal that has a reason keeps the button usable, since pressing it leads through
        // ResearchPopUp to Refuse, which gives that reason. It is disabled only if there is
        // neither permission, nor anything missing, nor a reason.
        ResearchButton.Interactable = IsResearchOpen || permission.Reason != default;
        // Available and Locked share the last label; what separates them is whether the research
        // is open.
        ResearchLabel = TechStates.Of(tech.Technology, TechTree) switch
        {
            TechState.Researched => _researched[Language],
            TechState.Searching => _searching[Language],
            _ => _research[Language],
        };
    }

    /// <summary>
    /// More than a question: if no slot is free, it also tells the player so.
    /// </summary>
    private bool IsEnoughtTechSlot()
    {
        if (TechTree.freeResearchSlots > 0)
            return true;
        Tell(_needSlot[Language]);
        return false;
    }

    private void ExplainMissingPrerequisites(TechConfig technology)
    {
        // Only Locked means that a prerequisite is missing. A technology that is being researched
        // or is already known brings no message.
        if (TechStates.Of(technology, TechTree) == TechState.Locked)
            UIPopupController.ShowToast(_needPreviousTech[Language], SecondsToReadRefusal);
    }

    private void ShowRequiredStatus()
    {
        if (SelectedTech is { RequiredStatus: not null } tech)
            UIPopupController.ShowSmallPopUp(PopUpMessage.Info(DescribeStatus(tech)));
    }

    private string DescribeStatus(TechInfo tech) =>
        $"{string.Format(_statusRequired[Language], tech.RequiredStatusName)}\n"
        + $"{string.Format(_requiredInfluence[Language], tech.RequiredInfluence)}\n"
        + string.Format(_presentInfluence[Language], tech.Influence);

    private void ResearchPopUp()
    {
        if (SelectedTech is null || !Services.Tutorial.MayResearch)
            return;
        // Prices may have changed since the technology was pressed.
        var tech = new TechInfo(SelectedTech.Technology, mapGameController, Services.StaticData);
        // Stops only at a refusal in which nothing is missing. If something is missing, the
        // choices are still shown, so that the player sees the prices, and Research decides in the
        // end.
        if (TechTree.CanResearch(tech.Technology, premium: false) is { IsGiven: false, Missing: null } refusal)
        {
            Refuse(tech, refusal);
            return;
        }
        // If the unit's year has come, or there is no unit, the choices are quick and regular
        // research. If the year is still ahead, regular research gives way to waiting, and the
        // quick choice carries the note on secret projects.
        UIPopupController.ShowAskChoicePopUp(
            tech.Title,
            _wantQuickResearch[Language],
            Services.StaticData.TutorialConfigData.veran.sprite,
            FindYearToWaitFor(tech.Technology) is null ? [QuickChoice(tech, ""), RegularChoice(tech)] : [QuickChoice(tech, _secretProjects[Language]), WaitChoice()],
            isNeedClose: !Services.Tutorial.IsTutorial);
    }

    /// <summary>
    /// A cost is given as a negative amount, so a booster price of 25 becomes -25 gold. At a price
    /// of 0 no resource is listed at all.
    /// </summary>
    private ChoiceItem QuickChoice(TechInfo tech, string description) =>
        Choice(_quickResearch, description, tech.BoosterPrice > 0 ? [new(-tech.BoosterPrice, ResourceType.Gold)] : [], () => Research(tech, premium: true));

    private ChoiceItem RegularChoice(TechInfo tech)
    {
        // TechInfo has already cut prices from 10 upwards to whole numbers, so 12.7 arrives as 12
        // and is shown as -12. Only a price below 1 is rounded once more here. The days further
        // down stay positive, unlike the costs.
        var price = tech.IsPaidInMoney ? new ResourceValue(-ShortenBelowOne(tech.MoneyPrice), ResourceType.Money) : new(-tech.Technology.goldCost, ResourceType.Gold);
        // Money is never refused for research, so the player has to know what follows.
        var isDebt = tech.IsPaidInMoney && tech.MoneyPrice > mapGameController.countryEconomy.Money.Value;
        return Choice(_regularResearch, isDebt ? $"<color=red>{_debt[Language]}</color>" : "", [price, new(tech.Days, ResourceType.Day)], () => Research(tech, premium: false));
    }

    /// <summary>
    /// Has no action, so choosing it starts nothing.
    /// </summary>
    private ChoiceItem WaitChoice() => Choice(_waitForYear, "", [], null);

    private ChoiceItem Choice(LocalizedText title, string description, IReadOnlyList<ResourceValue> resources, Action? action) =>
        new(title[Language], description, resources, action, DiplomacyActionType.QuestTech);

    /// <summary>Starts what was asked for, if that is still possible: the game has gone on since the question.</summary>
    private void Research(TechInfo tech, bool premium)
    {
        // Both kinds of research end here. The same premium flag goes into the check and the
        // start, so what is allowed is also what is started.
        var permission = TechTree.CanResearch(tech.Technology, premium);
        if (permission.IsGiven)
            TechTree.StartResearchTech(tech.Technology, premium);
        else
            Refuse(tech, permission);
    }

    private void Refuse(TechInfo tech, Permission permission)
    {
        // The text for a missing status needs the name and both influence figures filled in, which
        // come from the TechInfo. Any other reason brings its own text, and a refusal without a
        // reason stays silent.
        if (permission.Reason == _statusRequired)
            Tell(DescribeStatus(tech));
        else if (permission.Reason != default)
            Tell(permission.ReasonIn(Language));
    }

    private static void Tell(string text) => UIPopupController.ShowSmallPopUp(Message(text));

    private static PopUpMessage Message(string text) => new(_title[Languages.OfPlayer], text) { Informative = true };

    /// <summary>
    /// Prices from 1 upwards pass unchanged, so 4.25 stays 4.25.
    /// </summary>
    private static float ShortenBelowOne(float price) => price < 1 ? Figures.Round(price, 1) : price;
}
