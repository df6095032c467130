using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Map;
using Kestrava.Ui.Store;

namespace Kestrava.Ui.Hud;

/// <summary>
/// The main screen over the map: what the player's country has and what changes, its alarms and news, and the way to
/// its windows. Made for each game, bound to the country by <see cref="Init"/>.
/// </summary>
public sealed partial class HudUI : Component
{
    private IPointerObserver _pointerObserver = null!;
    private MapGameController? _mapGameController;

    public HudUI()
    {
        Money = Explained("resource_money", "resource.Money", DescribeMoney);
        Gdp = new HudResource(this, "resource_gdp", new("hud.gdp"));
        Recruit = Explained("resource_recruit", "resource.Recruit", DescribeRecruits);
        Stability = Explained("resource_stability", "resource.Stability", DescribeStability);
        Power = Explained("resource_power", "resource.Power", DescribePower);
        Influence = new HudResource(this, "resource_influence", new("hud.influence"), HintExperiance);
        Gold = new HudResource(this, "resource_gold", new("resource.Gold"), HintGold);
        NewsButton = new AnimatedButton(this, GoToNews);
        LandArmies = new HudArmySlot(this, "icon_land", new("hud.landArmies"), () => Army?.LandArmy ?? [], SelectArmy, () => OpenBuildPanel(ArmyTypeId.Land));
        AirArmies = new HudArmySlot(this, "icon_air", new("hud.airArmies"), () => Army?.Airplanes ?? [], SelectArmy, () => OpenBuildPanel(ArmyTypeId.Plane));
        Fleets = new HudArmySlot(this, "icon_sea", new("hud.fleets"), () => Army?.Ships ?? [], SelectArmy, () => OpenBuildPanel(ArmyTypeId.Ship));
    }

    private GameServices Services { get; set; } = null!;

    public AlarmPanelUI alarmPanelUI { get; private set; } = null!;

    public DiplomaticMessegesPanelUI DiplomaticMessegesPanelUI { get; private set; } = null!;

    /// <summary>Offers gold for a short break.</summary>
    public CountdownTimer Reward { get; private set; } = null!;

    /// <summary>Offers a pack of the store.</summary>
    public PackOffer Offer { get; private set; } = null!;

    [ObservableProperty]
    public partial Sprite? FlagImage { get; private set; }

    public void Constract(GameServices services, IPointerObserver pointerObserver)
    {
        Services = services;
        _pointerObserver = pointerObserver;
        alarmPanelUI.Init(services.StaticData);
        DiplomaticMessegesPanelUI.Init(services.Time, services.Diplomacy);
        DiplomaticMessegesPanelUI.RebuildFromMessages(services.Messeges.MessegeDataList);
        MakeWindowButtons();
        ShowArmyButtons(services.GameSettings.CurrentMapSettings);
        if (services.Tutorial.IsTutorial)
            HideForLessons();
    }

    /// <summary>Shows the country of the game that begins, and follows it from now on.</summary>
    public void Init(MapGameController mapGameController)
    {
        Clear();
        _mapGameController = mapGameController;
        SetFlag(Services.StaticData.GetImage(SpriteCategory.Flag, mapGameController.countryConfig.FlagKey));
        FollowResources(mapGameController.countryEconomy);
        FollowArmies(mapGameController.army);
        FollowWindows();
        Services.Messeges.NewMessegeEvent.Add(AddNewMessege);
        Services.GameSettings.OnMapSettings.Add(ShowArmyButtons);
        if (!Services.Tutorial.IsTutorial)
            Offer.Begin(mapGameController);
        mapGameController.OnAlarms.Add(alarmPanelUI.ShowAlarm);
        mapGameController.OnNuclearImpact.Add(PlayNuclearUIFlash);
    }

    /// <summary>Lets go of the game that has ended.</summary>
    public void Clear()
    {
        if (_mapGameController is not { } controller)
            return;
        _mapGameController = null;
        UnfollowResources();
        UnfollowArmies(controller.army);
        UnfollowWindows();
        Services.Messeges.NewMessegeEvent.Remove(AddNewMessege);
        Services.GameSettings.OnMapSettings.Remove(ShowArmyButtons);
        controller.OnAlarms.Remove(alarmPanelUI.ShowAlarm);
        controller.OnNuclearImpact.Remove(PlayNuclearUIFlash);
    }

    public void SetFlag(Sprite? playerFlagSprite) => FlagImage = playerFlagSprite;

    protected override void OnCreated()
    {
        alarmPanelUI = Owner.AddComponent<AlarmPanelUI>();
        DiplomaticMessegesPanelUI = Owner.AddComponent<DiplomaticMessegesPanelUI>();
        NuclearFlash = Owner.AddComponent<NuclearFlash>();
        Reward = Owner.AddComponent<CountdownTimer>();
        Offer = Owner.AddComponent<PackOffer>();
        // Beside the main screen, not in it, so that it lies above the windows.
        var info = new SceneObject(nameof(InfoWindow), Owner.Parent);
        info.SetActive(false);
        InfoWindow = info.AddComponent<ResourceInfoWindowUI>();
    }

    protected override void OnFrame()
    {
        HideUnderLargeWindows();
        UpdateResearchCount();
    }

    protected override void OnDestroyed() => Clear();
}
