using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>How a day of battle leaves both armies.</summary>
public sealed partial class AutoBattle
{
    private const float SmallestArmy = 0.5f;

    private static readonly LocalizedText _winBattle = new("battle.won");
    private static readonly LocalizedText _loseBattle = new("battle.lost");
    private static readonly LocalizedText _winButEscapeBattle = new("battle.wonButBroken");
    private static readonly LocalizedText _loseButEscapeBattle = new("battle.lostButEscaped");

    private void AdjustAttributesNew(Side winner, Side loser, BattleDayLossPlan loss)
    {
        loser.Army.AttackedDamageSpirit(loss.LoserSpiritLoss);
        loser.Army.AttackedDamageUnitAutoBattle(loss.LoserUnitLoss);
        winner.Army.AttackedDamageSpirit(loss.WinnerSpiritLoss);
        if (IsFit(loser) && winner.Army.GetArmyUnitNumber() - loss.WinnerUnitLoss > SmallestArmy)
            winner.Army.AttackedDamageUnitAutoBattle(loss.WinnerUnitLoss);

        if (IsFit(winner) && (!IsFit(loser) || _currentBattleDay >= LongestBattle))
        {
            Win(winner, loser);
            loser.Army.Die();
        }
        else if (loser.Army.GetArmyFightSpirit() <= 0)
        {
            Win(winner, loser);
            EscapeOrDie(loser, winner, _loseButEscapeBattle);
        }
        else if (!IsFit(winner))
        {
            EscapeOrDie(winner, loser, _winButEscapeBattle);
            loser.Army.Die();
        }
    }

    /// <summary>
    /// Somebody has come to the battle without strength or heart, or has lost them elsewhere since yesterday. Where both
    /// still stand, or the other one has left, nobody has won.
    /// </summary>
    private void EndWithoutFight(bool isFitA, bool isFitB)
    {
        var (winner, loser) = isFitA ? (_sideA, _sideB) : (_sideB, _sideA);
        if (isFitA == isFitB || !winner.IsFighting)
        {
            Part();
            return;
        }
        Win(winner, loser);
        loser.Army.Die();
    }

    /// <summary>Whoever still stands in the battle is free again.</summary>
    private void Part()
    {
        foreach (var side in new[] { _sideA, _sideB })
        {
            if (side.IsFighting)
                side.Army.SetBehaviourIdle();
        }
    }

    private static bool IsFit(Side side) => side.Army.GetArmyUnitHp() > 0 && side.Army.GetArmyFightSpirit() > 0;

    private void Win(Side winner, Side loser)
    {
        winner.Army.ArmyWinBattle(winner.StartState, loser.StartUnits);
        if (!winner.Army.isBot || !loser.Army.isBot)
            _world.GameData.RegisterBattleResult(isWin: !winner.Army.isBot);
        if (!winner.Army.isBot)
            TellPlayer(winner, loser, _winBattle);
        else if (!loser.Army.isBot)
            TellPlayer(loser, winner, _loseBattle);
    }

    /// <summary>An army that has lost heart gets away as often as not.</summary>
    private void EscapeOrDie(Side side, Side other, LocalizedText playerEscapes)
    {
        if (Dice.Rules.Range(0, 2) != 0 || side.Army.GetArmyUnitHp() <= 0)
        {
            side.Army.Die();
            return;
        }
        side.Army.SetBehaviourEscape();
        if (!side.Army.isBot)
            TellPlayer(side, other, playerEscapes);
    }

    private void TellPlayer(Side player, Side other, LocalizedText text) => _world.Messeges.CreateMassege(
        MessegeType.Battle, player.Army.Country.CountryIndex, other.Army.Country.CountryIndex, text[_world.GameData.gameLanguage]);
}
