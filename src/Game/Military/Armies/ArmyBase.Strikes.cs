using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>Harm from a distance, and what the player reads of the armies that he loses.</summary>
public abstract partial class ArmyBase
{
    private static readonly LocalizedText _lost = new("army.lost");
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

    /// <summary>The air group has not come back from a battle.</summary>
    internal void ReportShotDown(ICountry enemy) => ReportLoss(_groupShotDown, enemy);

    /// <summary>How the army was lost, and which one it was.</summary>
    internal string TellLoss(LocalizedText how)
    {
        var language = World.GameData.gameLanguage;
        return $"{how[language]} · {string.Format(_lost[language], Texts.Name(Describe(language)))}";
    }

    /// <summary>Its model, its general, those aboard and its place.</summary>
    private string Describe(int language)
    {
        string?[] parts = [_lastDominant?.unitNameArray[language], Commander?.name, landArmyDesant?.Describe(language), IsAboard ? null : Province?.name];
        return string.Join(Texts.Comma, parts.Where(part => !string.IsNullOrEmpty(part)));
    }

    private void ReportLoss(LocalizedText text, ICountry enemy)
    {
        if (!isBot)
            World.Messeges.CreateMassege(MessegeType.Battle, CountryIndex, enemy.CountryIndex, TellLoss(text));
    }
}
