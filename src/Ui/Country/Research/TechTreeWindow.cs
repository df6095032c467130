using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>
/// The player's research. A tab shows its branches, a branch leads to its tree of technologies, and a technology that
/// is pressed is explained beside the tree, from where it can be researched.
/// </summary>
public sealed partial class TechTreeWindow : WindowBase
{
    /// <summary>Preference: the player has been told what the window is for.</summary>
    public const string FirstTimeTechnologyKey = "FTTechnology";

    private const int ExperiencedPlayer = 100;

    // The state, which the advisor recommends to begin with.
    private int _selectedSlotNum;

    public TechTreeWindow() : base(WindowId.TechTree)
    {
        Tabs =
        [
            Tab(0, "icon_country", new("research.tabState"), TechType.Admin, TechType.Science),
            Tab(1, "icon_land", new("research.tabLand"), TechType.LAV, TechType.APC, TechType.IFV, TechType.Tank, TechType.Artillery,
                TechType.MLRS, TechType.SRBM, TechType.AA, TechType.Missiles),
            Tab(2, "icon_air", new("research.tabAir"), TechType.Fighter, TechType.FighterBomber, TechType.Bomber, TechType.Helicopter,
                TechType.TransportPlane, TechType.Drone),
            Tab(3, "icon_sea", new("research.tabSea"), TechType.Kater, TechType.Frigate, TechType.Cruiser, TechType.Submarine, TechType.Carrier),
        ];
        Branches = new RowList<TechBranchSlotUI>(this);
        Panel = new TechTreeTypePanel(this);
        UnitInfoButton = new AnimatedButton(this, ShowUnitInfo);
        BackButton = new AnimatedButton(this, CloseTypeSlotArmy);
        ResearchButton = new AnimatedButton(this, ResearchPopUp) { Interactable = false };
        StatusButton = new AnimatedButton(this, ShowRequiredStatus);
        TechSlotHint = HintButton.Create(this, new LocalizedText("research.slotsHint"), 3);
        NeedTechSlotHint = HintButton.Create(this, new LocalizedText("research.needSlotHint"), 3);
        NeedMoneyHint = HintButton.Create(this, new LocalizedText("research.needMoneyHint"), 3);
        NeedDaysHint = HintButton.Create(this, new LocalizedText("research.needDaysHint"), 3);
    }

    public IReadOnlyList<TechTab> Tabs { get; }

    /// <summary>What the present tab offers.</summary>
    public RowList<TechBranchSlotUI> Branches { get; }

    /// <summary>The tree of the branch that was opened last.</summary>
    public TechTreeTypePanel Panel { get; }

    /// <summary>The player has opened a branch; else they choose one.</summary>
    [ObservableProperty]
    public partial bool IsPanelShown { get; private set; }

    [ObservableProperty]
    public partial int FreeSlots { get; private set; }

    /// <summary>Whose weapons the country builds.</summary>
    [ObservableProperty]
    public partial string DoctrineName { get; private set; } = "";

    /// <summary>Explains the unit that the chosen technology unlocks.</summary>
    public AnimatedButton UnitInfoButton { get; }

    public BuildingInfoWindow UnitInfo { get; private set; } = null!;

    /// <summary>From the tree back to the branches.</summary>
    public AnimatedButton BackButton { get; }

    public AnimatedButton TechSlotHint { get; }

    public AnimatedButton NeedTechSlotHint { get; }

    public AnimatedButton NeedMoneyHint { get; }

    public AnimatedButton NeedDaysHint { get; }

    private MapGameController mapGameController => Services.GameFactory.MapGameController!;

    public TechTree TechTree => mapGameController.techTree;

    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        base.Open();
        // The tutorial has a lesson of its own here.
        if (!Services.Tutorial.IsTutorial)
            Advisor.HintOnce(FirstTimeTechnologyKey, Services.StaticData.TutorialConfigData.HintTxtUI_17, this, ExperiencedPlayer);
        TechTree.OnChangedFreeResearchSlots.Add(UpdateTechSlotCount);
        DoctrineName = new LocalizedText($"doctrine.{mapGameController.countryConfig.doctrine}")[Services.GameData.gameLanguage];
        SelectTab(_selectedSlotNum);
        UpdateTechSlotCount(TechTree.freeResearchSlots);
    }

    public override void Close()
    {
        UnitInfo.CloseWindow();
        mapGameController?.techTree.OnChangedFreeResearchSlots.Remove(UpdateTechSlotCount);
        base.Close();
    }

    public void SelectTab(int number)
    {
        _selectedSlotNum = number;
        OptionButton.ChooseOnly(Tabs, number);
        IsPanelShown = false;
        Branches.Fill(Tabs[number].Branches, (slot, branch) => slot.Init(branch, FindTechnologies(branch), TechTree, () => SelectBranch(branch)));
    }

    public void SelectBranch(TechType branch)
    {
        IsPanelShown = true;
        SelectedTech = null;
        Panel.OpenAndUpdateData(branch, FindTechnologies(branch));
    }

    public void CloseTypeSlotArmy() => Open();

    internal ResearchingTech? GetResearchingTech(TechConfig technology) => TechTree.GetResearchingTech(technology);

    /// <summary>The year in which the unit of a technology enters service, if that is still to come.</summary>
    internal int? FindYearToWaitFor(TechConfig technology)
    {
        var unit = technology.UnlocksUnit ? Services.StaticData.GetUnitConfigByType(technology.unlockArmyUnit) : null;
        return Services.Time.Year < unit?.armyBaseUnit.unitPeriodYear ? unit.armyBaseUnit.unitPeriodYear : null;
    }

    protected override void OnAwake()
    {
        UnitInfo = SceneObject.With<BuildingInfoWindow>(Owner);
        UnitInfo.CloseWindow();
    }

    protected override void Cleanup() => Close();

    private void ShowUnitInfo()
    {
        if (SelectedTech is { UnlocksUnit: true } tech && Services.StaticData.GetUnitConfigByType(tech.Technology.unlockArmyUnit) is { } unit)
            UnitInfo.ShowAllArmyInfoAboutUnit(mapGameController, unit, isShowCostSlot: true);
    }

    private TechTab Tab(int number, string picture, LocalizedText title, params TechType[] branches) =>
        new(new Sprite(SpriteCategory.UI, picture), title, branches, new AnimatedButton(this, () => SelectTab(number)));

    /// <summary>The technologies of a branch; of weapons, those of the country's doctrine.</summary>
    private List<TechConfig> FindTechnologies(TechType branch) =>
        [.. Services.StaticData.TechTreeConfigList.Where(tech => tech.techType == branch && tech.IsFor(mapGameController.countryConfig.doctrine))];

    private void UpdateTechSlotCount(int count)
    {
        FreeSlots = Math.Max(count, 0);
        Panel.UpdateTechData();
        UpdateResearchButton();
    }
}

/// <summary>A part of research with its branches.</summary>
public sealed class TechTab(Sprite picture, LocalizedText title, IReadOnlyList<TechType> branches, AnimatedButton button) : PictureOption(picture, title, button)
{
    public IReadOnlyList<TechType> Branches { get; } = branches;
}
