using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

public sealed partial class ClientMusicPlayer
{
    // The interface
    public static void PlayClickSound() => PlayUiEffect("ClickButton1");
    public static void PlayClickYNSound() => PlayUiEffect("ClickYesNo");
    public static void PlayCloseSound() => PlayUiEffect("CloseBtn");
    public static void PlayPopUpEventSound() => PlayUiEffect("pieceDiplomaticEvent");

    // Buying, building, progress
    public static void PlayGetRewardSound() => PlayGameEffect("getRewardSound");
    public static void PlayPayResouceSound() => PlayGameEffect("paySound");
    public static void PlayPurchaseCompleteSound() => PlayGameEffect("purchaseSoundComplete");
    public static void PlayPurchaseFalseSound() => PlayGameEffect("purchaseSoundFalse");
    public static void PlayUpgradeSound() => PlayGameEffect("upgradeEffect");
    public static void PlayBuySlotSound() => PlayGameEffect("buyBuildSlotSound");
    public static void PlayStartBuildingConstructionSound() => PlayGameEffect("buildingConstructionSound");
    public static void PlayStartBuildingArmySound() => PlayGameEffect("buildingArmySound");
    public static void PlayTechFinishedSound() => PlayGameEffect("techFinishSound");

    // Diplomacy and spies
    public static void PlayWarDeclareSound() => PlayGameEffect("warDeclare");
    public static void PlayPieceDeclareSound() => PlayGameEffect("pieceDeclare");
    public static void PlayDiplomaticPropositionDenaySound() => PlayGameEffect("piecePropositionDenay");
    public static void PlayDiplomaticPropositionAcceptSound() => PlayGameEffect("propositionAccept");
    public static void PlaySpyStabilitySound() => PlayGameEffect("spyStability");
    public static void PlaySpyBuildingSound() => PlayGameEffect("spyBuilding");
    public static void PlaySpyArmyPoisonSound() => PlayGameEffect("spyArmyPoison");
    public static void PlaySpyPoliceDenaySound() => PlayGameEffect("spyPoliceDenay");

    // Battle
    public static void PlayCombatWinSound() => PlayGameEffect("VictoryMusic");
    public static void PlayCombatDefeatSound() => PlayGameEffect("LossMusic");
    public static void PlayShieldSound() => PlayGameEffect("shieldSound");
    public static void PlayRocketFlySound() => PlayGameEffect("rocketFlySound");
    public static void PlayRocketFlySound2() => PlayGameEffect("rocketFlySound2");
    public static void PlaySRBMExplosionSound() => PlayGameEffect("SRBMExplosionSound");
    public static void PlayAirplaneBombingSound() => PlayGameEffect("airplaneBombingSound");
    public static void PlayAirplaneBombExplosionSound() => PlayGameEffect("airplaneBombingExplosionSound");
    public static void PlayTankExplosionSound() => PlayGameEffect("tankShotExplosionSound");
    public static void PlayTankFightSound() => PlayGameEffect("tankFightSound");

    /// <summary>What is heard when units of a type set out.</summary>
    public static void PlayMoveSound(ArmyUnitType armyUnitType, UnitPeriod unitPeriod) =>
        PlayUnitEffect(armyUnitType, MoveClip(armyUnitType, unitPeriod));

    /// <summary>What is heard when units of a type fire.</summary>
    public static void PlayShootSound(ArmyUnitType armyUnitType, UnitPeriod unitPeriod) =>
        PlayUnitEffect(armyUnitType, ShotClip(armyUnitType, unitPeriod));

    private static string? MoveClip(ArmyUnitType type, UnitPeriod period) => type switch
    {
        ArmyUnitType.LAV or ArmyUnitType.APC or ArmyUnitType.Rebel => "smallVehicleMoveSound",
        ArmyUnitType.IFV => "bigVehicleMoveSound",
        ArmyUnitType.Tank or ArmyUnitType.Artillery or ArmyUnitType.MLRS or ArmyUnitType.SRBM or ArmyUnitType.AA =>
            period >= UnitPeriod.Period1975_1985 ? "turboTankMoveSound" : "oldTankMoveSound",
        ArmyUnitType.Fighter or ArmyUnitType.FighterBomber =>
            period >= UnitPeriod.Period1965_1975 ? "jetFlySound" : "propellerPlaneFlySound",
        ArmyUnitType.Bomber or ArmyUnitType.TransportPlane or ArmyUnitType.Drone =>
            period >= UnitPeriod.Period1985_2025 ? "jetFlySound" : "propellerPlaneFlySound",
        ArmyUnitType.Helicopter => "helicopterFlySound",
        ArmyUnitType.Kater or ArmyUnitType.Frigate or ArmyUnitType.Cruiser or ArmyUnitType.Submarine or ArmyUnitType.Carrier =>
            "shipMoveSound",
        _ => null,
    };

    private static string? ShotClip(ArmyUnitType type, UnitPeriod period) => type switch
    {
        ArmyUnitType.LAV or ArmyUnitType.Rebel => "infatryShotSound",
        ArmyUnitType.APC or ArmyUnitType.IFV or ArmyUnitType.AA => "IFVShotSound",
        ArmyUnitType.Kater or ArmyUnitType.Frigate or ArmyUnitType.Cruiser or ArmyUnitType.Submarine or ArmyUnitType.Carrier =>
            "IFVShotSound",
        // The deep report of the old gun suits the heavy modern one, the sharp one the light guns of early tanks.
        ArmyUnitType.Tank or ArmyUnitType.Artillery =>
            period >= UnitPeriod.Period1975_1985 ? "oldTankShotSound" : "newTankShotExplosionSound",
        ArmyUnitType.MLRS => "MLRSShotSound",
        ArmyUnitType.SRBM or ArmyUnitType.Fighter or ArmyUnitType.FighterBomber or ArmyUnitType.Bomber => "rocketFlySound2",
        ArmyUnitType.Helicopter or ArmyUnitType.Drone => "rocketFlySound2",
        _ => null,
    };

    private static void PlayUnitEffect(ArmyUnitType type, string? clip)
    {
        if (clip is null)
            Log.Info($"Error {type}");
        else
            PlayGameEffect(clip);
    }
}
