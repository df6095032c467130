using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Online;

namespace Kestrava.Game.Speech;

/// <summary>The player's army has met an enemy: he decides how the battle is fought, or leaves the field.</summary>
public sealed partial class BattlePopUp : MessagePopUp
{
    private static readonly LocalizedText _fight = new("battle.fight");
    private static readonly LocalizedText _command = new("battle.command");
    private static readonly LocalizedText _reserve = new("battle.reserve");

    [ObservableProperty]
    public partial BattleSide? PlayerSide { get; private set; }

    [ObservableProperty]
    public partial BattleSide? EnemySide { get; private set; }

    /// <summary>The country around them.</summary>
    [ObservableProperty]
    public partial BattleLand Land { get; private set; }

    /// <summary>How likely the staff is to win, from 0 to 1; nothing while that is being found out.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(LeadText), nameof(EnemyLeadText))]
    public partial float? Lead { get; private set; }

    public string LeadText => Percent(Lead);

    public string EnemyLeadText => Lead is { } lead ? $"{100 - InPercent(lead)}%" : "";

    /// <summary>What gold would make of it.</summary>
    [ObservableProperty]
    public partial string HarderLeadText { get; private set; } = "";

    /// <summary>What the player risks who takes command of a very large army; nothing for others.</summary>
    [ObservableProperty]
    public partial string Warning { get; private set; } = "";

    [ObservableProperty]
    public partial AnimatedButton? UpDamageButton { get; private set; }

    [ObservableProperty]
    public partial AnimatedButton? RetreatButton { get; private set; }

    [ObservableProperty]
    public partial ResourceSlotUI? UpDamagePrice { get; private set; }

    protected override LocalizedText DefaultAcceptLabel => _command;

    protected override LocalizedText DefaultDeclineLabel => _fight;

    public void Show(PopUpMessage message, ArmyBase playerArmyBase, ArmyBase enemyArmyBase, Action? updamageAction, Action? retreatAction)
    {
        Show(message);
        Land = playerArmyBase.BattleLand;
        PlayerSide = BattleSide.Of(playerArmyBase);
        EnemySide = BattleSide.Of(enemyArmyBase);
        var world = WorldMap.Current!.Game!;
        Warning = world.BattleBoard.CountReserves(playerArmyBase) is > 0 and var reserves ? string.Format(_reserve[Languages.OfPlayer], reserves) : "";
        UpDamagePrice = ResourceSlotUI.Of(CurrencyType.Gold, Attack.HarderBattleGold) with { IsShort = world.GameData.Gold < Attack.HarderBattleGold };
        (Lead, HarderLeadText) = (null, "");
        // In a lesson there is one way to fight.
        DeclineButton!.IsVisible = message.DeclineAction is not null;
        UpDamageButton = AnswerButton(updamageAction);
        UpDamageButton.IsVisible = false;
        StartRoutine(Foresee(new BattleForecast(world, playerArmyBase, enemyArmyBase), isHarderOffered: updamageAction is not null));
        RetreatButton = new AnimatedButton(this, Answer(() => Retreat(retreatAction!))) { IsVisible = retreatAction is not null };
    }

    /// <summary>The armies are copied at once; the battles are played beside the game.</summary>
    /// <param name="isHarderOffered">The player may pay for a harder battle, if that is worth anything.</param>
    private IEnumerator<Wait> Foresee(BattleForecast forecast, bool isHarderOffered)
    {
        var victories = Task.Run(() => (Usual: forecast.CountVictories(isPlayerUpDamage: false), Harder: forecast.CountVictories(isPlayerUpDamage: true)));
        yield return Wait.For(victories);
        var (usual, harder) = victories.GetAwaiter().GetResult();
        Lead = usual;
        if (!isHarderOffered || Percent(harder) == LeadText)
            yield break;
        HarderLeadText = $"{LeadText} → {Percent(harder)}";
        UpDamageButton!.IsVisible = true;
    }

    private static string Percent(float? share) => share is { } known ? $"{InPercent(known)}%" : "";

    /// <summary>Nothing is certain before a battle.</summary>
    private static int InPercent(float share) => (int)Math.Clamp(MathF.Round(share * 100, MidpointRounding.AwayFromZero), 1, 99);

    /// <summary>An army that gets away costs a short break.</summary>
    private static void Retreat(Action retreatAction)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.BuyRetreatEvent);
        retreatAction();
        CASAds.ShowInterstitial();
    }
}

/// <summary>An army as the box shows it before a battle, and the aircraft that will help it.</summary>
public sealed record BattleSide(
    string Country, Sprite? Flag, IReadOnlyList<ArmyBaseUnit> Army, ArmyBaseUnit? Aircraft, float Strength, string? General, Sprite? GeneralImage, string GeneralBonus)
{
    private const int BonusPerStar = 5;

    public static BattleSide Of(ArmyBase army)
    {
        var general = army.Commander;
        return new BattleSide(
            army.Country.countryConfig.ShownName,
            army.Piece?.Flag,
            [.. army.armyBaseUnits],
            army.FindAirSupport()?.Dominant,
            army.GetArmyUnitHpMedium(),
            general?.name,
            general is null ? null : new Sprite(SpriteCategory.Person, general.idImage),
            // Generals of computer countries have no stars that count.
            general is null || army.isBot ? "" : $"+{BonusPerStar * Math.Clamp((int)general.experience, 1, Experience.MaxStars)}%");
    }
}
