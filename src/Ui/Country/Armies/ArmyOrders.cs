/*
 * Turns the state of the army shown in an ItemActionWindow into four order buttons and a few
 * figures, and carries out the orders when they are pressed. Show takes the army and sets the
 * ranges and hints, then calls Refresh, which derives the buttons and their readiness from the
 * army's present state and can be repeated. An order that would be refused now keeps its button;
 * the handler tests the conditions again on the press and answers with a toast that gives the
 * reason. Both missile orders run through Aim, which leaves the window and passes control to the
 * map pointer.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Ui.Map;

namespace Kestrava.Ui.Country;

/// <summary>The orders of an army's kind: troops go aboard and ashore, missiles are aimed.</summary>
public sealed partial class ArmyOrders : ObservableObject
{
    private static readonly LocalizedText desantWarningString = new("army.moveCloser");
    private static readonly LocalizedText needStopString = new("army.mustStop");
    private static readonly LocalizedText shipsMustStopString = new("army.shipsMustStop");
    private static readonly LocalizedText chooseWereToDesantPlaneString = new("army.chooseDrop");
    private static readonly LocalizedText bringArmyToUnitForDesantString = new("army.bringTroops");
    private static readonly LocalizedText busyString = new("army.busy");
    private static readonly LocalizedText clickEnemyString = new("army.clickEnemy");
    private static readonly LocalizedText selectNuclearTargetString = new("strike.selectTarget");
    private static readonly LocalizedText needTechnologyString = new("army.needsTechnology");
    private static readonly LocalizedText noWarheadString = new("strike.noWarhead");
    private static readonly LocalizedText isReloadString = new("army.reloading");

    private readonly ItemActionWindow _window;

    /// <summary>
    /// Nothing until the first Show. It keeps its value when the army dies, which is why Refresh,
    /// DesantInAction and Aim test IsAlive before they use it.
    /// </summary>
    private ArmyBase? _army;

    public ArmyOrders(ItemActionWindow window)
    {
        _window = window;
        // The buttons start hidden because no army is known yet; Refresh uncovers those that suit
        // the army.
        LandingInButton = new AnimatedButton(window, DesantInAction) { IsVisible = false };
        LandingOutButton = new AnimatedButton(window, DesantOutAction) { IsVisible = false };
        MissileButton = new AnimatedButton(window, RocketAttackAction) { IsVisible = false };
        NuclearButton = new AnimatedButton(window, AtomickAttackAction) { IsVisible = false };
    }

    public AnimatedButton LandingInButton { get; }

    public AnimatedButton LandingOutButton { get; }

    public AnimatedButton MissileButton { get; }

    public AnimatedButton NuclearButton { get; }

    /// <summary>
    /// An empty text stands for no range. Both texts name this property in their attributes, as it
    /// has no setter of its own that could tell a bound view about a change.
    /// </summary>
    public bool HasRange => MoveRange.Length + AttackRange.Length > 0;

    /// <summary>How far the army flies; nothing for fleets and land armies.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(HasRange))]
    public partial string MoveRange { get; private set; } = "";

    /// <summary>Nothing for an army that strikes only where it stands.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(HasRange))]
    public partial string AttackRange { get; private set; } = "";

    // What could be pressed, but would be refused now, is sunken.
    [ObservableProperty]
    public partial bool IsLandingInOpen { get; private set; }

    /// <summary>How many units can be put ashore.</summary>
    [ObservableProperty]
    public partial int UnitsAboard { get; private set; }

    /// <summary>Troops leave aircraft on parachutes.</summary>
    [ObservableProperty]
    public partial bool IsDrop { get; private set; }

    [ObservableProperty]
    public partial bool IsMissileReady { get; private set; }

    [ObservableProperty]
    public partial bool IsNuclearReady { get; private set; }

    private int Language => _window.World.GameData.gameLanguage;

    public void Show(ArmyBase army)
    {
        _army = army;
        MoveRange = army.armyTypeId == ArmyTypeId.Plane ? Km(army.GetMaxMovingRangeKm()) : "";
        AttackRange = army.armyTypeId == ArmyTypeId.Land || army.GetMaxAttackRangeKm() <= 0 ? "" : Km(army.GetMaxAttackRangeKm());
        var hints = _window.World.StaticData.TutorialConfigData;
        // These tests do not exclude one another, so an army that passes two of them asks for both
        // hints.
        if (army.armyTypeId == ArmyTypeId.Plane)
            Advisor.HintOnce("FTPlane", hints.HintTxtUI_22, _window);
        if (army.IsTransportPlane())
            Advisor.HintOnce("FTTPlane", hints.HintTxtUI_23, _window);
        if (army.armyTypeId == ArmyTypeId.Ship)
            Advisor.HintOnce("FTShip", hints.HintTxtUI_24, _window);
        if (army.IsSRBM())
            Advisor.HintOnce("FTSRBM", hints.HintTxtUI_25, _window);
        Refresh();
    }

    /// <summary>Follows what changes while the window is open: troops come near, launchers are loaded.</summary>
    public void Refresh()
    {
        // With no army, or a dead one, the last values stay as they are.
        if (_army is not { IsAlive: true } army)
            return;
        var isCarrier = army.armyTypeId == ArmyTypeId.Ship || army.IsTransportPlane();
        // Loading and unloading share the carrier test and differ in isHasDesant, so a carrier
        // shows one of the two buttons and other armies show neither.
        LandingInButton.IsVisible = isCarrier && !army.isHasDesant;
        LandingOutButton.IsVisible = isCarrier && army.isHasDesant;
        IsDrop = army.armyTypeId == ArmyTypeId.Plane;
        UnitsAboard = army.landArmyDesant?.armyBaseUnits.Count ?? 0;
        // Troops that are near but not idle do not count here, so the button then stays visible
        // but sunken, and pressing it says that they are busy.
        IsLandingInOpen = LandingInButton.IsVisible && FindTroops(army) is not null;
        MissileButton.IsVisible = NuclearButton.IsVisible = army.IsSRBM();
        IsMissileReady = army.isReadyToAttack;
        // The missing means are looked up after the reload test. LackForNuclearStrike names the
        // technology before the warheads, so a country without either is told about the
        // technology.
        IsNuclearReady = army.isReadyToAttack && LackForNuclearStrike is null;
    }

    /// <summary>What the country still needs for a nuclear strike; nothing if it can go ahead.</summary>
    private LocalizedText? LackForNuclearStrike => _army!.Country.army switch
    {
        { isHasAtomic: false } => needTechnologyString,
        { nuclearArsenal.tacticalWarheads.Value: < 1 } => noWarheadString,
        _ => null,
    };

    /// <summary>
    /// The cast cuts the fraction off and does not round: 1250.9 becomes "1250 km", and a range of
    /// 0.4 becomes "0 km", which still counts as a range for HasRange.
    /// </summary>
    private static string Km(float km) => $"{(int)km} km";

    /// <summary>The own armies on land near enough to go aboard.</summary>
    private static IEnumerable<LandArmy> FindNear(ArmyBase carrier) => carrier.Country.army.LandArmy
        .OfType<LandArmy>()
        .Where(army => !army.isDesant && army.Position.KmTo(carrier.Position) <= ArmyBase.KmToDesant);

    /// <summary>
    /// Takes the first idle army in the order of the country's list, not the nearest one. Nothing
    /// comes back both when no army is near and when the near ones are busy; DesantInAction asks
    /// FindNear again to tell these apart.
    /// </summary>
    private static LandArmy? FindTroops(ArmyBase carrier) => FindNear(carrier).FirstOrDefault(army => army.armyState == ArmyState.Idle);

    private void DesantInAction()
    {
        if (_army is not { IsAlive: true } carrier || !carrier.Obeys())
            return;
        // Three outcomes end in a toast: nobody near, somebody near but busy, or a carrier whose
        // LoadDesant returns false. When loading succeeds nothing is said, and the Refresh below
        // swaps the buttons.
        if (FindTroops(carrier) is not { } troops)
            Say(FindNear(carrier).Any() ? busyString : bringArmyToUnitForDesantString, 5);
        else if (!carrier.LoadDesant(troops))
            Say(needStopString);
        Refresh();
    }

    private void DesantOutAction()
    {
        // Comparing with true also covers a missing army, for which the call yields null.
        if (_army?.Obeys() != true)
            return;
        // The order of the cases matters. A ship that is not idle is caught first, then one
        // without a place to land, so the last case gets idle ships with a landing position. An
        // aircraft gets the prompt and is not unloaded here.
        switch (_army)
        {
            case AirplaneBase:
                Say(chooseWereToDesantPlaneString);
                break;
            case ShipBase { armyState: not ArmyState.Idle }:
                Say(shipsMustStopString);
                break;
            case ShipBase fleet when fleet.GetPositionToDesantToLand() is null:
                Say(desantWarningString);
                break;
            case ShipBase fleet:
                fleet.UnLoadedDesant();
                break;
        }
        Refresh();
    }

    /// <summary>
    /// The lambda reads _army when Aim runs it, after the window has closed, so closing must leave
    /// that field set. The cast relies on armies with IsSRBM being a LandArmy, since the button is
    /// visible for those.
    /// </summary>
    private void RocketAttackAction() => Aim(pointer => pointer.EnableSRBMMissileBomb((LandArmy)_army!), clickEnemyString, lack: null);

    /// <summary>
    /// The lack is worked out before Aim has tested the army, so this needs an army from Show;
    /// until then the button is hidden.
    /// </summary>
    private void AtomickAttackAction() => Aim(
        pointer => pointer.EnableNuclearMissileTargeting(NuclearMissileType.TacticalMissile, _army!.Position, (LandArmy)_army),
        selectNuclearTargetString,
        LackForNuclearStrike);

    /// <summary>Hands over to the map, where the next click is the target. Closing the window puts the army down, so it comes first.</summary>
    private void Aim(Action<IPointerObserver> aim, LocalizedText hint, LocalizedText? lack)
    {
        if (_army is not { IsAlive: true } army || !army.Obeys())
            return;
        // Reloading outranks the lack: an army that is not ready gets the reload text even if a
        // warhead is missing too. A ready army with no lack yields null, and the aiming goes on.
        if ((army.isReadyToAttack ? lack : isReloadString) is { } reason)
        {
            Say(reason);
            return;
        }
        _window.Close();
        aim(Scenes.Find<IPointerObserver>()!);
        Say(hint, 2);
    }

    private void Say(LocalizedText text, float seconds = 3) => UIPopupController.ShowToast(text[Language], seconds);
}
