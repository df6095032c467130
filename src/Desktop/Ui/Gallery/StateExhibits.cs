using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>The research and the government of a country that is at work.</summary>
internal static class StateExhibits
{
    private const int GovernmentTab = 1;
    private const int GovernmentTypeTab = 2;

    public static void ShowBranches(int tab)
    {
        StartGame();
        Preferences.SetInt(TechTreeWindow.FirstTimeTechnologyKey, 1);
        Open(WindowId.TechTree);
        Find<TechTreeWindow>().SelectTab(tab);
    }

    /// <summary>A branch in which some technologies are known and another is being researched.</summary>
    public static void ShowTree(int tab, TechType branch, int known)
    {
        ShowBranches(tab);
        var window = Find<TechTreeWindow>();
        window.SelectBranch(branch);
        foreach (var tech in window.Panel.teches.Take(known))
            window.TechTree.DoTechAbility(tech.techConfig);
        window.TechTree.StartResearchTech(window.Panel.teches[known].techConfig, premium: false);
        Pass(6);
        window.ShowTechInfo(window.Panel.teches[known + 1]);
    }

    /// <summary>The unit that the chosen technology unlocks.</summary>
    public static void ShowUnit()
    {
        ShowTree(2, TechType.Fighter, 0);
        var window = Find<TechTreeWindow>();
        window.ShowTechInfo(window.Panel.teches[0]);
        window.UnitInfoButton.Press();
        Pass(1);
    }

    public static void ShowGovernment()
    {
        GameExhibits.ShowCountry(GovernmentTab);
        var government = Player.government;
        Appoint(government, MinistryType.HeadOfState, 0);
        Appoint(government, MinistryType.DefenceMinistry, 1);
        Appoint(government, MinistryType.FinanceMinistry, 3);
        Find<GovernmentWindow>().UpdateGovernmentUI();
    }

    public static void ShowCandidates()
    {
        ShowGovernment();
        Find<GovernmentWindow>().OpenPersonalSelectionWindow(MinistryType.HeadOfIntelligence);
    }

    public static void ShowHireQuestion()
    {
        ShowCandidates();
        Find<PersonalSelectionWindow>().Persons[0].HireButton!.Press();
        Pass(0.5f);
    }

    /// <summary>A form of government that the country does not have.</summary>
    public static void ShowGovernmentType()
    {
        GameExhibits.ShowCountry(GovernmentTypeTab);
        Find<GovernmentTypeWindow>().Choices[0].Button.Press();
        Pass(0.5f);
    }

    private static void Appoint(Government government, MinistryType post, int candidate) =>
        government.SetNewMinister(post, government.GetCandidates(post)[candidate]);
}
