using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// An army of the player: its units, its general and its orders. It stands at the edge, so that the front stays free.
/// The army may fight or die while the window is open, so every act asks again.
/// </summary>
public sealed partial class ItemActionWindow : WindowBase
{
    private const float ExperienceToLeadGenerals = 300;
    private const float SecondsToMakeWay = 0.4f;

    private static readonly LocalizedText _fast = new("army.recoversFast");
    private static readonly LocalizedText _slow = new("army.recoversSlowly");
    private static readonly LocalizedText _newArmy = new("army.newArmy");
    private static readonly LocalizedText _cannotSplit = new("army.cannotSplit");
    private static readonly LocalizedText _not = new("army.recoversNot");
    private static readonly LocalizedText _newArmyOf = new("army.newArmyOf");
    private static readonly LocalizedText _demobilise = new("army.demobilise");
    private static readonly LocalizedText _demobiliseCount = new("army.demobiliseCount");
    private static readonly LocalizedText demobilizationString = new("army.demobilisation");
    private static readonly LocalizedText demobilizationQuastionString = new("army.demobilisationQuestion");

    public ItemActionWindow()
        : base(WindowId.ItemAction)
    {
        Units = new RowList<ArmyUnitSlotUI>(this);
        SelectAllButton = new AnimatedButton(this, SelectAllUnitsForNewArmy);
        SplitHalfButton = new AnimatedButton(this, SplitArmyInHalf);
        NewArmyButton = new AnimatedButton(this, CreateNewArmy);
        DemobiliseButton = new AnimatedButton(this, DemobilizationQuastion);
        GeneralButton = new AnimatedButton(this, OpenGeneralSelectionWindow);
        Orders = new ArmyOrders(this);
    }

    /// <summary>Raised when the window closes: the army is put down.</summary>
    public EventList OnCloseActionWindowEvent { get; } = new();

    /// <summary>The army shown; nothing once it is lost.</summary>
    public ArmyBase? selectedArmy { get; private set; }

    public RowList<ArmyUnitSlotUI> Units { get; }

    public AnimatedButton SelectAllButton { get; }

    public AnimatedButton SplitHalfButton { get; }

    public AnimatedButton NewArmyButton { get; }

    public AnimatedButton DemobiliseButton { get; }

    public AnimatedButton GeneralButton { get; }

    /// <summary>What only fleets, air groups and missile armies can do.</summary>
    public ArmyOrders Orders { get; }

    /// <summary>The list of generals beside the army.</summary>
    public GeneralSelection Generals { get; private set; } = null!;

    /// <summary>What the army consists of: troops, aircraft or ships.</summary>
    [ObservableProperty]
    public partial Sprite? BranchImage { get; private set; }

    [ObservableProperty]
    public partial string LimitText { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsOverLimit { get; private set; }

    [ObservableProperty]
    public partial int Stars { get; private set; }

    /// <summary>How near the next star is.</summary>
    [ObservableProperty]
    public partial float StarProgress { get; private set; }

    /// <summary>How the army recovers; nothing at full strength.</summary>
    [ObservableProperty]
    public partial string Recovery { get; private set; } = "";

    [ObservableProperty]
    public partial bool IsRecoveryFast { get; private set; }

    /// <summary>Players learn of generals when they know the game.</summary>
    [ObservableProperty]
    public partial bool HasGeneralPlace { get; private set; }

    /// <summary>The commander; nothing if nobody leads the army.</summary>
    [ObservableProperty]
    public partial GeneralCard? General { get; private set; }

    [ObservableProperty]
    public partial string NewArmyLabel { get; private set; } = "";

    [ObservableProperty]
    public partial string DemobiliseLabel { get; private set; } = "";

    internal GameWorld World => WorldMap.Current!.Game!;

    private int Language => Services.GameData.gameLanguage;

    private List<ArmyBaseUnit> SelectedUnits => [.. Units.Where(unit => unit.IsSelected).Select(unit => unit.Unit)];

    public void ShowArmyInfo(ArmyBase army)
    {
        Follow(army);
        BranchImage = new Sprite(SpriteCategory.UI, army.armyTypeId switch
        {
            ArmyTypeId.Plane => "icon_air",
            ArmyTypeId.Ship => "icon_sea",
            _ => "icon_army",
        });
        Units.Fill(army.armyBaseUnits.ToList(), (row, unit) => row.Init(Services.StaticData, unit, UpdateButtonStates));
        UpdateButtonStates();
        UpdateArmyInfo(army);
        UpdateArmyGeneral();
        Orders.Show(army);
    }

    public override void Close()
    {
        Follow(null);
        Generals?.Hide();
        base.Close();
        OnCloseActionWindowEvent.Raise();
    }

    /// <summary>The window covers the army, so the map moves it to a place beside: see <see cref="MapCamera.Shift"/>.</summary>
    public void Uncover(ArmyBase army, float across) => World.Map.Camera.Shift(army.Position, across, SecondsToMakeWay);

    public void UpdateArmyGeneral()
    {
        HasGeneralPlace = Services.GameData.xP.Value >= ExperienceToLeadGenerals;
        General = selectedArmy?.Commander is { } general ? new GeneralCard(general) : null;
    }

    protected override void OnAwake() => Generals = Owner.AddComponent<GeneralSelection>();

    protected override void OnFrame()
    {
        if (selectedArmy is not { } army)
            return;
        if (army is not { IsAlive: true, isBot: false, IsAboard: false })
        {
            Close();
            return;
        }
        // Losses and new units are seen at once.
        if (!Units.Select(row => row.Unit).SequenceEqual(army.armyBaseUnits))
            ShowArmyInfo(army);
        foreach (var unit in Units)
            unit.Refresh();
        UpdateArmyInfo(army);
        Orders.Refresh();
    }

    protected override void Cleanup() => Follow(null);

    private void Follow(ArmyBase? army)
    {
        if (selectedArmy == army)
            return;
        selectedArmy?.OnStartDeath.Remove(Close);
        selectedArmy = army;
        army?.OnStartDeath.Add(Close);
    }

    private void UpdateButtonStates()
    {
        var (selected, all) = (SelectedUnits.Count, Units.Count);
        SplitHalfButton.Interactable = all > 1;
        NewArmyButton.Interactable = selected > 0 && selected < all;
        DemobiliseButton.Interactable = selected > 0;
        NewArmyLabel = selected == 0 ? _newArmy[Language] : string.Format(_newArmyOf[Language], selected);
        DemobiliseLabel = selected == 0 ? _demobilise[Language] : string.Format(_demobiliseCount[Language], selected);
    }

    private void UpdateArmyInfo(ArmyBase army)
    {
        LimitText = $"{army.armyBaseUnits.Count}/{army.GetUnitLimit()}";
        IsOverLimit = !army.isArmyUnitLimitNorm;
        Stars = army.GetStarsCount();
        StarProgress = army.armyExperience % 1;
        IsRecoveryFast = army.IsInOwnCountry() && army.armyBaseUnits.Count <= ArmyBase.ArmyMaxUnits;
        Recovery = army.GetArmyUnitHpMedium() >= 1 ? "" : (IsOverLimit ? _not : IsRecoveryFast ? _fast : _slow)[Language];
    }

    private void SelectAllUnitsForNewArmy()
    {
        var isAll = Units.All(unit => unit.IsSelected);
        foreach (var unit in Units)
            unit.SetSelected(!isAll);
        UpdateButtonStates();
    }

    private void SplitArmyInHalf() => Divide(army => army.SplitArmyInHalf());

    private void CreateNewArmy() => Divide(army => army.CreateDetachedArmyFromUnits(SelectedUnits));

    private void Divide(Func<ArmyBase, ArmyBase?> divide)
    {
        if (selectedArmy is not { } army || !army.Obeys())
            return;
        // In the air, or without room for a second one, it stays whole.
        if (divide(army) is null)
            UIPopupController.ShowToast(_cannotSplit[Language], 3);
        Refill();
    }

    private void DemobilizationQuastion()
    {
        if (selectedArmy is { } army && army.Obeys())
            UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(demobilizationString[Language], demobilizationQuastionString[Language], Demobilise(army, SelectedUnits)));
    }

    /// <summary>Sends home whoever was chosen when the question was asked.</summary>
    private Action Demobilise(ArmyBase army, List<ArmyBaseUnit> units) => () =>
    {
        if (!army.IsAlive || !army.Obeys())
            return;
        // Nobody halts in the air.
        if (army is not AirplaneBase)
            army.StopUnit();
        foreach (var unit in units)
            army.RemoveUnitFromArmyDemobilizarion(unit);
        if (selectedArmy == army)
            Close();
    };

    private void Refill()
    {
        if (selectedArmy is { IsAlive: true } army)
            ShowArmyInfo(army);
    }

    private void OpenGeneralSelectionWindow() => Generals.Open(this);
}
