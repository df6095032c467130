using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Country;

/// <summary>Those who could take a post: candidates and politicians of the country in one list, premium staff in the other.</summary>
public sealed partial class PersonalSelectionWindow : Component
{
    /// <summary>The numbers of the two lists.</summary>
    public const int Recruitment = 0;
    public const int Staff = 1;

    private GovernmentWindow _governmentWindow = null!;
    private MinistryType _activeMinistryType;

    public PersonalSelectionWindow()
    {
        Persons = new RowList<PersonSlotUI>(this);
        RecruitmentButton = new AnimatedButton(this, OpenHRCandidats);
        StaffButton = new AnimatedButton(this, OpenPremiumCandidats);
        CloseButton = new AnimatedButton(this, Close);
        ShopButton = new AnimatedButton(this, OpenShop) { IsVisible = false };
    }

    public RowList<PersonSlotUI> Persons { get; }

    /// <summary>The post that is to be filled.</summary>
    [ObservableProperty]
    public partial string PostName { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsStaffShown { get; private set; }

    public AnimatedButton RecruitmentButton { get; }

    public AnimatedButton StaffButton { get; }

    public AnimatedButton CloseButton { get; }

    /// <summary>Leads on where all premium staff is in office.</summary>
    public AnimatedButton ShopButton { get; }

    private Government? Government => _governmentWindow.Government;

    public void InitPersonalSelectionWindow(GovernmentWindow governmentWindow) => _governmentWindow = governmentWindow;

    public void ShowCandidatsWindow(MinistryType ministryType, int activPersonTypeCandidats)
    {
        Owner.SetActive(true);
        _activeMinistryType = ministryType;
        PostName = MinistrySlotUI.NameOf(ministryType);
        IsStaffShown = activPersonTypeCandidats == Staff;
        Persons.Fill(Government?.FindApplicants(ministryType, IsStaffShown) ?? [], (slot, person) => slot.InitForHire(person, _governmentWindow.Player, () => HirePoliticPerson(ministryType, person)));
        ShopButton.IsVisible = IsStaffShown && Persons.Count == 0;
    }

    public void OpenHRCandidats() => ShowCandidatsWindow(_activeMinistryType, Recruitment);

    public void OpenPremiumCandidats() => ShowCandidatsWindow(_activeMinistryType, Staff);

    public void Close() => Owner.SetActive(false);

    private static void OpenShop() => AllServices.Container.Get<IUIFactory>().windowsGameHolder?.GetWindow<ShopWindow>()?.OpenAt(StoreSection.Units);

    /// <summary>Only if both the post and the person are still free: the game has gone on since the question.</summary>
    private void HirePoliticPerson(MinistryType ministryType, PoliticPerson person)
    {
        if (Government is { } government && government.CanHire(ministryType, person).IsGiven)
        {
            government.SetNewMinister(ministryType, person);
            FirebaseInit.LogEvent(AnalyticsEvents.HireMinisterEvent);
        }
        _governmentWindow.UpdateGovernmentUI();
        Close();
    }
}
