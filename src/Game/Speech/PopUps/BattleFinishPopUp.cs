using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Online;

namespace Kestrava.Game.Speech;

/// <summary>
/// A battle is won: the player divides its experience between the army and its general. The box waits for him: a click
/// that is meant for it must not land on the map.
/// </summary>
public sealed partial class BattleFinishPopUp : PopUp
{
    private ArmyBase? _army;

    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial string ArmyName { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? ArmyImage { get; private set; }

    [ObservableProperty]
    public partial int ArmyStars { get; private set; }

    [ObservableProperty]
    public partial float ArmyProgress { get; private set; }

    [ObservableProperty]
    public partial string GeneralName { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? GeneralImage { get; private set; }

    [ObservableProperty]
    public partial int GeneralStars { get; private set; }

    [ObservableProperty]
    public partial float GeneralProgress { get; private set; }

    [ObservableProperty]
    public partial bool HasGeneral { get; private set; }

    /// <summary>The experience on offer.</summary>
    [ObservableProperty]
    public partial int Experience { get; private set; }

    /// <summary>What the army gets of it; the slider moves it.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(ArmyXpText), nameof(GeneralXpText))]
    public partial double ArmyShare { get; set; }

    [ObservableProperty]
    public partial AnimatedButton? CollectButton { get; private set; }

    /// <summary>Triples the experience for a short break.</summary>
    [ObservableProperty]
    public partial AnimatedButton? TripleButton { get; private set; }

    public string ArmyXpText => $"{ArmyExperience} XP";

    public string GeneralXpText => $"{Experience - ArmyExperience} XP";

    private int ArmyExperience => (int)Math.Round(ArmyShare);

    /// <param name="isTripled">The player has had his break for it.</param>
    public void Show(string popupTitleText, int xPValue, ArmyBase army, bool isTripled)
    {
        Renew();
        _army = army;
        Title = popupTitleText;
        ArmyName = army.Dominant?.unitNameArray[Languages.OfPlayer] ?? "";
        ArmyImage = army.Piece?.Figure;
        (ArmyStars, ArmyProgress) = (army.GetStarsCount(), army.armyExperience % 1);
        HasGeneral = army.Commander is not null;
        GeneralName = army.general.name;
        GeneralImage = HasGeneral ? new Sprite(SpriteCategory.Person, army.general.idImage) : null;
        (GeneralStars, GeneralProgress) = (army.general.GetStarsCount(), army.general.experience % 1);
        Experience = xPValue;
        ArmyShare = HasGeneral ? xPValue / 2 : xPValue;
        CollectButton = AnswerButton(GetXP);
        TripleButton = new AnimatedButton(this, Answer(Triple)) { IsVisible = !isTripled };
        Appear();
    }

    /// <summary>Asks anew, after the break: a box that only changed its figures would forget them when another question interrupts it.</summary>
    private void Triple()
    {
        UIPopupController.ShowBattleFinishPopUp(Title, Experience * 3, _army!, isTripled: true);
        FirebaseInit.LogEvent(AnalyticsEvents.BuyTwiceXPEvent);
        CASAds.ShowInterstitial();
    }

    private void GetXP()
    {
        if (_army is not { IsAlive: true } army)
            return;
        army.AddExperiance(ArmyExperience);
        if (HasGeneral)
            army.general.AddExperiance(Experience - ArmyExperience);
    }
}
