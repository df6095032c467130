using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>
/// The player's cabinet, a panel of the country's window:
/// <c>SceneObject.With&lt;GovernmentWindow&gt;(Owner)</c>, then <see cref="Open"/>
/// and <see cref="Close"/>.
/// </summary>
public sealed class GovernmentWindow : Component
{
    public GovernmentWindow() => Ministries = new RowList<MinistrySlotUI>(this);

    /// <summary>The four posts in their order.</summary>
    public RowList<MinistrySlotUI> Ministries { get; }

    /// <summary>Lies over the posts while the player chooses somebody.</summary>
    public PersonalSelectionWindow PersonalSelection { get; private set; } = null!;

    internal MapGameController? Player => AllServices.Container.Get<IGameFactory>().MapGameController;

    internal Government? Government => Player?.government;

    internal int Year => AllServices.Container.Get<ITimeService>().Year;

    public void Open()
    {
        Owner.SetActive(true);
        if (Ministries.Count == 0)
            Ministries.Fill(Enum.GetValues<MinistryType>().Take(4), (slot, type) => slot.Init(type, this));
        else
            UpdateGovernmentUI();
    }

    public void Close()
    {
        PersonalSelection.Close();
        Owner.SetActive(false);
    }

    public void UpdateGovernmentUI()
    {
        foreach (var ministry in Ministries)
            ministry.UpdateMinisterUI();
        // Lets the main screen show at once what the cabinet costs.
        if (Player is { } player)
            AllServices.Container.Get<IResourceCalculator>().GetCountryIncomeBalance(player);
    }

    public void OpenPersonalSelectionWindow(MinistryType ministryType) =>
        PersonalSelection.ShowCandidatsWindow(ministryType, PersonalSelectionWindow.Recruitment);

    /// <summary>An ultimatum or his age may end a minister's time while the player looks at him.</summary>
    protected override void OnFrame()
    {
        if (!Ministries.All(ministry => ministry.IsUpToDate))
            UpdateGovernmentUI();
    }

    protected override void OnCreated()
    {
        PersonalSelection = SceneObject.With<PersonalSelectionWindow>(Owner);
        PersonalSelection.InitPersonalSelectionWindow(this);
        PersonalSelection.Close();
    }
}
