using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Military;

/// <summary>Fleets and transport planes carry one land army.</summary>
public abstract partial class ArmyBase
{
    /// <summary>How near a land army must be to go aboard, and a shore to land on.</summary>
    public const float KmToDesant = 100;

    private static readonly LocalizedText _alreadyLoaded = new("army.alreadyLoaded");
    private static readonly LocalizedText _cannotBoard = new("army.cannotBoard");

    /// <summary>The land army aboard, until its last unit has been sent home.</summary>
    public LandArmy? landArmyDesant
    {
        get => field is { IsAlive: true } ? field : null;
        private set;
    }

    public bool isHasDesant => landArmyDesant is not null;

    /// <summary>A fleet or an air group carries it, so that it is nowhere on the map.</summary>
    public bool IsAboard => this is LandArmy { isDesant: true };

    /// <summary>The fleet or air group that carries it.</summary>
    public ArmyBase? Carrier => IsAboard ? Country.army.Ships.Concat(Country.army.Airplanes).FirstOrDefault(army => army.landArmyDesant == this) : null;

    /// <summary>It stands on the map and has nothing to do.</summary>
    public bool IsWaiting => armyState == ArmyState.Idle && !IsAboard;

    public Permission CanLoadDesant(LandArmy army) => this switch
    {
        _ when isHasDesant => Permission.Refused(_alreadyLoaded),
        _ when armyTypeId != ArmyTypeId.Ship && !IsTransportPlane() => Permission.Refused(_cannotBoard),
        _ when armyState != ArmyState.Idle || army.armyState != ArmyState.Idle || army.Country != Country => Permission.Refused(_cannotBoard),
        _ when army.Position.KmTo(Position) > KmToDesant => Permission.Refused(_cannotBoard),
        _ => Permission.Given(),
    };

    /// <summary>Takes a land army aboard, where it stays out of sight and keeps its own days.</summary>
    public bool LoadDesant(LandArmy army)
    {
        if (!CanLoadDesant(army).IsGiven)
            return false;
        TakeAboard(army);
        return true;
    }

    internal void TakeAboard(LandArmy army)
    {
        landArmyDesant = army;
        army.isDesant = true;
        army.Owner.SetActive(false);
    }

    /// <summary>What was aboard of an army that is taken in stays aboard.</summary>
    internal void TakeTroopsOf(ArmyBase other)
    {
        landArmyDesant ??= other.landArmyDesant;
        other.landArmyDesant = null;
    }

    /// <summary>Sets the troops down there and sends them on into the province.</summary>
    protected bool Unload(MapPoint shore)
    {
        if (landArmyDesant is not { } army || Map!.ProvinceAt(shore) is not { } province)
            return false;
        army.Owner.SetActive(true);
        army.PlaceAt(shore);
        if (!army.MoveTankWithPathFinding(province.Index, province.Centre))
        {
            // Refused, such as by the question for war: they stay aboard.
            army.Owner.SetActive(false);
            return false;
        }
        army.isDesant = false;
        landArmyDesant = null;
        return true;
    }

    /// <summary>Sets the troops down on the nearest land of their country, where no carrier is left to land them.</summary>
    private void BringTroopsHome()
    {
        if (landArmyDesant is not { } army || Country.provinces.MinBy(province => province.Centre.KmTo(Position)) is not { } home)
            return;
        army.Owner.SetActive(true);
        army.PlaceAt(home.Centre);
        army.isDesant = false;
        landArmyDesant = null;
    }
}
