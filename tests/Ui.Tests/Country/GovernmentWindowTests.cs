using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Tests.Country;

public sealed class GovernmentWindowTests : GameTest
{
    private readonly GovernmentWindow _window;
    private readonly Government _government;

    public GovernmentWindowTests()
    {
        _government = StartGame(UnitedStates).government;
        _window = new SceneObject("Cabinet").AddComponent<GovernmentWindow>();
        _window.Open();
    }

    private MinistrySlotUI Finance => _window.Ministries[(int)MinistryType.FinanceMinistry];

    [Fact]
    public void The_player_appoints_and_dismisses_a_minister()
    {
        Press(Finance.PlusPersonButton);
        Assert.Equal(4 + _government.realPoliticList.Count, _window.PersonalSelection.Persons.Count);
        var politician = _government.realPoliticList[0];
        Hire(politician);
        Assert.False(_window.PersonalSelection.IsActiveAndEnabled);
        Assert.Equal((politician.name, $"{2025 - politician.bio.birthYear}"), (Finance.Minister.PersonName, Finance.Age));
        Assert.EndsWith(" a month", Finance.Minister.Salary!.Amount);

        Press(Finance.FireButton);
        Assert.Equal($"Do you want to dismiss {politician.name}?", MessageBox.Body);
        Press(MessageBox.AcceptButton!);
        Assert.False(_government.IsAnyMinister);
        Assert.Equal((true, "", "", null, 0), (
            Finance.PlusPersonButton.IsVisible, Finance.Age, Finance.Minister.PersonName, Finance.Minister.Salary, Finance.Minister.Traits.Count));
        Press(Finance.PlusPersonButton);
        Assert.DoesNotContain(_window.PersonalSelection.Persons, slot => slot.Person.PersonName == politician.name);
    }

    [Fact]
    public void Without_premium_staff_its_list_leads_to_the_units_of_the_store()
    {
        foreach (var person in Get<IStaticDataService>().PoliticPersonsList)
            person.isShopPremium = false;
        Press(Finance.PlusPersonButton);
        Assert.False(_window.PersonalSelection.ShopButton.IsVisible);
        Press(_window.PersonalSelection.StaffButton);
        Press(_window.PersonalSelection.ShopButton);
        Assert.Equal((true, StoreSection.Units), (Window<ShopWindow>().active, Window<ShopWindow>().Goal));
    }

    [Fact]
    public void Premium_staff_is_offered_while_it_holds_no_post()
    {
        Press(Finance.PlusPersonButton);
        Press(_window.PersonalSelection.StaffButton);
        var staff = _window.PersonalSelection.Persons.Count;
        var first = Get<IStaticDataService>().PoliticPersonsList.First(person => person.isShopPremium);
        Hire(first);

        _window.PersonalSelection.ShowCandidatsWindow(MinistryType.DefenceMinistry, PersonalSelectionWindow.Staff);
        Assert.Equal(staff - 1, _window.PersonalSelection.Persons.Count);
        _government.FireMinister(MinistryType.FinanceMinistry);
        _window.PersonalSelection.OpenPremiumCandidats();
        Assert.Equal(staff, _window.PersonalSelection.Persons.Count);
    }

    [Fact]
    public void A_late_answer_touches_nobody_else()
    {
        var candidates = _government.GetCandidates(MinistryType.FinanceMinistry);
        var (first, second) = (candidates[0], candidates[1]);
        Press(Finance.PlusPersonButton);
        Press(_window.PersonalSelection.Persons[0].HireButton!);
        _government.SetNewMinister(MinistryType.FinanceMinistry, second);
        Press(MessageBox.AcceptButton!);
        Assert.Equal(second.id, _government.financeOfMinistry.minister!.id);
        Assert.Contains(first, candidates);

        Press(Finance.FireButton);
        _government.SetNewMinister(MinistryType.FinanceMinistry, first);
        Press(MessageBox.AcceptButton!);
        Assert.Equal(first.id, _government.financeOfMinistry.minister!.id);
    }

    [Fact]
    public void Whoever_retires_makes_way_on_the_screen_too()
    {
        _government.SetNewMinister(MinistryType.FinanceMinistry, _government.GetCandidates(MinistryType.FinanceMinistry)[0]);
        _government.financeOfMinistry.minister!.bio.birthYear = 1900;
        var (_, next) = Assert.Single(_government.ReplaceTheOld());
        Run(0.1f);
        Press(Finance.FireButton);
        Assert.Equal((next, $"Do you want to dismiss {next}?"), (Finance.Minister.PersonName, MessageBox.Body));
    }

    [Fact]
    public void Posts_and_traits_are_explained_in_words()
    {
        Assert.All(_window.Ministries, slot => Assert.DoesNotContain("ministry.", slot.Title + slot.Description));
        Assert.All(Enum.GetValues<LeaderTraitType>(), trait => Assert.Contains(' ', LeaderTraitEffects.GetInfo(trait)[Languages.English]));
    }

    private void Hire(PoliticPerson person)
    {
        Press(_window.PersonalSelection.Persons.First(slot => slot.Person.PersonName == person.name).HireButton!);
        Assert.StartsWith($"Do you want to hire {person.name}?\nMonthly salary: ", MessageBox.Body);
        Press(MessageBox.AcceptButton!);
    }
}
