using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tactical;

/// <summary>What a unit deals out and takes.</summary>
public partial class Unit
{
    /// <summary>What the player pays in gold for an attack that counts twice.</summary>
    public const int GoldForDoubleAttack = 5;

    /// <summary>How much harder a unit hits the one class that it is made for.</summary>
    public const float ClassBonus = 1.3f;

    private const float LowestRoll = 0.7f;
    private const float HighestRoll = 1.3f;
    private const float LowestStrengthCoef = 0.5f;
    private const float HighestDefence = 0.8f;
    private const int MostDamage = 50000;

    /// <summary>The next attack counts twice.</summary>
    public bool isDoubleAttack { get; private set; }

    public int AttackFactor
    {
        get
        {
            var attack = (int)(armyBaseUnits[0].attackMax + armyBaseUnits[0].AttackTechPoints + GetBuff(TBBuffType.AttackBuff));
            return (int)(attack * (1 - GetBuff(TBBuffType.SurroundedDebuff)));
        }
    }

    /// <summary>How much of its force a weakened unit still has: half at least.</summary>
    public float StrengthCoef
    {
        get
        {
            var meanStrength = HitPoints / armyBaseUnits.Count;
            return Math.Max(LowestStrengthCoef, meanStrength / armyBaseUnits[0].unitNumberMax);
        }
    }

    /// <summary>In cells.</summary>
    public int AttackRange => armyBaseUnits[0].attackRange + (int)GetBuff(TBBuffType.RangeAttackBuff);

    /// <summary>The share of damage that is kept off.</summary>
    public float DefenceFactor
    {
        get
        {
            var ground = GetBuff(TBBuffType.DefenceBuff) + GetBuff(TBBuffType.DefenceDeBuff);
            return Math.Clamp(armyBaseUnits[0].defenceMax + armyBaseUnits[0].DefenceTechPoints + ground, 0, HighestDefence);
        }
    }

    public int MinAttack => (int)(StrengthCoef * (AttackFactor * LowestRoll));

    public int MaxAttack => (int)(StrengthCoef * (AttackFactor * HighestRoll));

    /// <summary>Whether this unit could attack the other one from a cell.</summary>
    public bool IsUnitAttackable(Unit other, Cell sourceCell) =>
        other.PlayerNumber != PlayerNumber && ActionPoints >= 1 && !other.IsDead && sourceCell.GetDistance(other.Cell) <= AttackRange;

    /// <summary>The damage that the other would take from an attack now, rolled anew each time.</summary>
    public int DryAttack(Unit other) => other.Defend(this, RollDamage(other));

    /// <summary>What an attack would cost the other, at least and at most. It may still miss.</summary>
    public (int Least, int Most) GetExpectedLoss(Unit other) => (other.Defend(this, GetDamage(other, LowestRoll)), other.Defend(this, GetDamage(other, HighestRoll)));

    /// <summary>Whether the player can pay for a next attack that counts twice. It is refused without a reason while there is none to double.</summary>
    public Permission CanUpDamage(IGameData profile) => isDoubleAttack || ActionPoints < 1 ? default
        : profile.Gold < GoldForDoubleAttack ? Permission.Short(ResourceType.Gold)
        : Permission.Given();

    public Permission UpUnitDamage(IGameData profile)
    {
        var permission = CanUpDamage(profile);
        if (permission.IsGiven)
        {
            profile.ChangeGold(GoldForDoubleAttack, addOrMinus: false);
            isDoubleAttack = true;
        }
        return permission;
    }

    /// <summary>What is left of a blow behind the unit's armour and cover.</summary>
    public virtual int Defend(Unit aggressor, int damage) => Math.Clamp((int)((1 - DefenceFactor) * damage), 1, MostDamage);

    /// <summary>The unit is hit, unless the attack misses.</summary>
    /// <param name="isDraw">The player gives up: nothing misses.</param>
    public void DefendHandler(Unit aggressor, int damage, bool isDraw = false)
    {
        var loss = Defend(aggressor, damage);
        var isMissed = !isDraw && RollMiss();
        if (isMissed)
            ClientMusicPlayer.PlayShieldSound();
        else
            Lose(loss);
        var attack = new AttackEventArgs(aggressor, this, damage, isMissed ? 0 : loss);
        unitUI.OnAttacked(attack);
        cellGrid.UnitAttacked.Raise(attack);
        if (HitPoints <= 0)
            Die(attack);
    }

    /// <summary>The class that this unit hits harder than others; nothing for aircraft and air defence.</summary>
    public LandArmyUnitType? Prey => landArmyUnitType switch
    {
        LandArmyUnitType.Artillery => LandArmyUnitType.Armor,
        LandArmyUnitType.Armor => LandArmyUnitType.Infantry,
        LandArmyUnitType.Infantry => LandArmyUnitType.Artillery,
        _ => null,
    };

    private int DealDamage(Unit target)
    {
        var damage = RollDamage(target);
        isDoubleAttack = false;
        return damage;
    }

    private int RollDamage(Unit target) => GetDamage(target, Dice.Rules.Range(LowestRoll, HighestRoll));

    private int GetDamage(Unit target, float roll)
    {
        var damage = (int)((Prey == target.landArmyUnitType ? ClassBonus : 1) * (AttackFactor * roll * StrengthCoef));
        return isDoubleAttack ? damage * 2 : damage;
    }

    /// <summary>Cover of 9 saves from one attack in ten.</summary>
    private bool RollMiss()
    {
        var cover = (int)GetBuff(TBBuffType.MissedBuff);
        return cover != 0 && Dice.Rules.Range(0, 100) <= cover;
    }

    /// <summary>All units that this one stands for lose the same.</summary>
    private void Lose(int loss)
    {
        foreach (var unit in armyBaseUnits)
            unit.TurnBaseDamageUnit((float)loss / armyBaseUnits.Count);
    }

    /// <summary>Never beyond the strength at the start of the battle.</summary>
    private void Heal(float gain)
    {
        gain = Math.Min(gain, TotalHitPoints - HitPoints);
        foreach (var unit in armyBaseUnits)
            unit.unitNumber += gain / armyBaseUnits.Count;
    }
}
