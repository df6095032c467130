using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Military;

/// <summary>Turns the contact of an army with another into a battle, a strike or nothing.</summary>
public sealed partial class Attack(ArmyBase army, GameWorld world)
{
    /// <summary>What it costs to let the staff fight a battle harder.</summary>
    internal const int HarderBattleGold = 5;

    private static readonly LocalizedText _battleString = new("battle.title");
    private static readonly LocalizedText _battleStartQuastionString = new("battle.chooseMode");
    private static readonly LocalizedText _noGoldString = new("resource.notEnough.Gold");

    /// <summary>
    /// Whether the other army is an enemy. Rebels fight everybody. Computer countries fight them on their own land, the
    /// player wherever he finds them.
    /// </summary>
    public bool IsAbleToAttack(ArmyBase other) =>
        army.Country.isRebel
        || other.Country.isRebel && (!army.isBot || other.Province?.countryIndex == army.CountryIndex)
        || army.Country.diplomaticReletions.IsWarWith(other.CountryIndex);

    /// <summary>The two are close enough to fight. Armies of one kind do battle; an air group that rests is lost to troops on land.</summary>
    public void TryAttack(ArmyBase other)
    {
        if (!IsFree(army) || !IsFree(other) || army.Country == other.Country || !IsAbleToAttack(other))
            return;
        if (army.armyTypeId == other.armyTypeId)
            EnableAttack(other);
        else if (army.armyTypeId == ArmyTypeId.Land && other is { armyTypeId: ArmyTypeId.Plane, armyState: ArmyState.Idle })
            other.BeOverrun(army.Country);
    }

    /// <summary>Begins a battle. On land, the player decides how he fights it.</summary>
    public void EnableAttack(ArmyBase enemyArmyBase)
    {
        var (player, enemy) = army.isBot && !enemyArmyBase.isBot ? (enemyArmyBase, army) : (army, enemyArmyBase);
        Engage(player);
        Engage(enemy);
        if (player.isBot || player.armyTypeId != ArmyTypeId.Land)
            world.AutoBattles.StartBattle(player, enemy, isUpDamage: false);
        else
            Ask(player, enemy);
    }

    private static bool IsFree(ArmyBase army) =>
        army.armyState is not (ArmyState.Fight or ArmyState.Construction or ArmyState.Dead or ArmyState.Escape) && !army.IsOnCrossing;

    private static void Engage(ArmyBase army)
    {
        // Whoever is taking a province goes on with it after the battle.
        if (army.armyState != ArmyState.Sediment)
            army.SetBehaviourFight();
    }

    private void Ask(ArmyBase player, ArmyBase enemy)
    {
        var language = world.GameData.gameLanguage;
        var message = new PopUpMessage(
            _battleString[language], string.Format(_battleStartQuastionString[language], Texts.Name(player.Battlefield?.name ?? "")))
        {
            AcceptAction = () => LeadBattle(player, enemy),
            DeclineAction = () => AutoBattle(player, enemy, isUpDamage: false),
            IsStillMeant = () => AreStillEnemies(player, enemy),
        };
        if (world.Tutorial.IsBattleLesson)
            UIPopupController.BattlePopUp(message with { DeclineAction = null }, player, enemy, null, null);
        else
            UIPopupController.BattlePopUp(message, player, enemy, () => AutoBattle(player, enemy, isUpDamage: true), player.CanFlee ? () => Retreat(player, enemy) : null);
    }

    /// <summary>The question may have waited behind others: whoever has lost his enemy meanwhile, or fights another, is let go.</summary>
    private static bool AreStillEnemies(ArmyBase player, ArmyBase enemy)
    {
        if (IsEngaged(player) && IsEngaged(enemy) && player.Attack.IsAbleToAttack(enemy))
            return true;
        LetGo(player);
        LetGo(enemy);
        return false;
    }

    /// <summary>Its battle has not begun yet. Several enemies can come to an army that is taking a province.</summary>
    private static bool IsEngaged(ArmyBase army) =>
        army is { IsAlive: true, Battle: null, armyState: ArmyState.Fight or ArmyState.Sediment, armyBaseUnits.Count: > 0 };

    private static void LetGo(ArmyBase army)
    {
        if (army is { IsAlive: true, Battle: null, armyState: ArmyState.Fight })
            army.GoOnAfterVictory();
    }

    /// <summary>The player fights himself. If there is no field for that, he has to choose again.</summary>
    private void LeadBattle(ArmyBase player, ArmyBase enemy)
    {
        if (!world.BattleBoard.InitTurnBaseGame(world.Player, player, enemy))
            Ask(player, enemy);
    }

    /// <summary>Leaves the battle to the staff. For gold, it fights harder; who lacks that has to choose again.</summary>
    private void AutoBattle(ArmyBase player, ArmyBase enemy, bool isUpDamage)
    {
        if (isUpDamage && world.GameData.Gold < HarderBattleGold)
        {
            UIPopupController.ShowToast(_noGoldString[world.GameData.gameLanguage], 4);
            Ask(player, enemy);
            return;
        }
        if (isUpDamage)
        {
            world.GameData.ChangeGold(HarderBattleGold, false);
            FirebaseInit.LogEvent(AnalyticsEvents.BuyDamageUpAutobattleEvent);
        }
        FirebaseInit.BattleStartEvent("AutoBattle");
        world.AutoBattles.StartBattle(player, enemy, isUpDamage);
    }

    /// <summary>Gives the field to the enemy. Time stands still until the player lets it go on.</summary>
    private void Retreat(ArmyBase player, ArmyBase enemy)
    {
        player.SetBehaviourEscape();
        LetGo(enemy);
        world.Screen.Pause();
    }
}
