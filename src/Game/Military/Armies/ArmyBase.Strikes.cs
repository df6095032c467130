using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>Harm from a distance. No box announces it, so the player reads of the armies that it costs him.</summary>
public abstract partial class ArmyBase
{
    private static readonly LocalizedText _armyLost = new("strike.armyLost");
    private static readonly LocalizedText _groupShotDown = new("strike.groupShotDown");
    private static readonly LocalizedText _groupOverrun = new("strike.groupOverrun");

    /// <summary>A bomb, a shell or a missile has hit the army.</summary>
    public void BearStrike(float damage, ICountry attacker)
    {
        if (armyState == ArmyState.Dead)
            return;
        AttackedDamageUnit(damage);
        if (armyState == ArmyState.Dead)
            ReportLoss(this is AirplaneBase { isAttacking: true } ? _groupShotDown : _armyLost, attacker);
    }

    /// <summary>Enemy troops have come to the place where the air group rests.</summary>
    public void BeOverrun(ICountry enemy)
    {
        Die();
        ReportLoss(_groupOverrun, enemy);
    }

    private void ReportLoss(LocalizedText text, ICountry enemy)
    {
        if (!isBot)
            World.Messeges.CreateMassege(MessegeType.Battle, CountryIndex, enemy.CountryIndex, text[World.GameData.gameLanguage]);
    }
}
