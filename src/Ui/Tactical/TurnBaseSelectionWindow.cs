/*
 * Lets the player buy units against a local count of stars and then starts the battle with them.
 * Show takes the battle, copies the stars and fills the land and air rows, whose slots call
 * BuildArmy when chosen. Each purchase goes through the battle and lowers only that copy. OnAwake
 * has to run before Show, because the slots are handed UnitInfo as they are filled.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tactical;

/// <summary>Before a battle from the menu: the player puts his army together for the stars that he has. They are not spent.</summary>
public sealed partial class TurnBaseSelectionWindow : WindowBase
{
    private static readonly LocalizedText _needMoreStarsString = new("directBattle.noStars");
    private static readonly LocalizedText _noPlaceString = new("directBattle.noPlace");

    private DirectBattle _battle = null!;

    public TurnBaseSelectionWindow() : base(WindowId.TurnBaseSelection)
    {
        Land = new RowList<CombatModelUI>(this);
        Air = new RowList<CombatModelUI>(this);
        StartButton = new AnimatedButton(this, StartTBBattle);
        LeaveButton = new AnimatedButton(this, () => _battle.Leave());
    }

    public RowList<CombatModelUI> Land { get; }

    public RowList<CombatModelUI> Air { get; }

    public BuildingInfoWindow UnitInfo { get; private set; } = null!;

    public AnimatedButton StartButton { get; }

    public AnimatedButton LeaveButton { get; }

    /// <summary>
    /// A working copy, cut to a whole number in Show; purchases lower it and leave the stars in the
    /// game data as they are.
    /// </summary>
    [ObservableProperty]
    public partial int currentStars { get; private set; }

    /// <summary>Planes and the battle itself come after the first unit.</summary>
    [ObservableProperty]
    public partial bool HasArmy { get; private set; }

    public void Show(DirectBattle battle)
    {
        _battle = battle;
        currentStars = (int)Services.GameData.battleStars.Value;
        Land.Fill(battle.FindModels(ArmyTypeId.Land), (slot, model) => slot.Init(model, "icon_star", BuildArmy, UnitInfo));
        Air.Fill(battle.FindModels(ArmyTypeId.Plane), (slot, model) => slot.Init(model, "icon_star", BuildArmy, UnitInfo));
        Open();
    }

    protected override void OnAwake()
    {
        UnitInfo = SceneObject.With<BuildingInfoWindow>(Owner);
        UnitInfo.CloseWindow();
    }

    /// <summary>
    /// Affordability is worked out anew each frame because every purchase lowers currentStars. A
    /// price equal to what is left still counts as affordable.
    /// </summary>
    protected override void OnFrame()
    {
        foreach (var slot in Land.Concat(Air))
            slot.IsAffordable = slot.Price <= currentStars;
    }

    /// <summary>
    /// The price is checked before TryAdd, so a unit that is too dear never reaches the battle, and
    /// stars go down only once the unit has a place. With 5 stars, a unit for 3 leaves 2, and a
    /// second one is then refused.
    /// </summary>
    private void BuildArmy(CombatModelUI slot)
    {
        if (slot.Price > currentStars)
        {
            UIPopupController.ShowToast(_needMoreStarsString[Languages.OfPlayer], 3);
        }
        else if (!_battle.TryAdd(slot.Unit))
        {
            UIPopupController.ShowToast(_noPlaceString[Languages.OfPlayer], 3);
        }
        else
        {
            currentStars -= slot.Price;
            HasArmy = true;
        }
    }

    private void StartTBBattle()
    {
        if (!HasArmy)
            return;
        UnitInfo.CloseWindow();
        Close();
        _battle.Begin();
    }
}
