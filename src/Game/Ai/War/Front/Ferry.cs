using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>
/// Takes armies over the sea. Each call brings fleet and army one step further from where they are, so that nothing has to be
/// remembered between them.
/// </summary>
internal sealed class Ferry(CountryAI country, GameWorld world)
{
    private const float KmAtPier = 1;

    /// <summary>The fleets that have arrived somewhere with troops aboard.</summary>
    public IEnumerable<ShipBase> Loaded => Waiting.Where(fleet => fleet.isHasDesant);

    private IEnumerable<Province> Ports => country.provinces.Where(province => province.Shape.CanHavePort && !province.ProvinceOccupation.isOccupied);

    private IEnumerable<ShipBase> Waiting => country.army.Ships.OfType<ShipBase>().Where(fleet => fleet.armyState == ArmyState.Idle);

    /// <summary>The nearest free fleet comes to the harbour and takes the army aboard. False if no fleet can come.</summary>
    /// <param name="army">Nothing while it is not complete: the fleet waits for it.</param>
    public bool Embark(Harbour harbour, LandArmy? army)
    {
        if (country.army.Ships.Any(fleet => fleet.IsMoving && !fleet.isHasDesant && fleet.CurrentRoute!.Points[^1] == harbour.Pier))
            return true;
        foreach (var fleet in Waiting.Where(fleet => !fleet.isHasDesant).OrderBy(fleet => fleet.Position.KmTo(harbour.Pier)).ToList())
        {
            if ((army is not null && fleet.LoadDesant(army)) || fleet.Position.KmTo(harbour.Pier) < KmAtPier || fleet.MoveShipWithPathFinding(harbour.Pier))
                return true;
        }
        return false;
    }

    /// <summary>Brings the troops to the harbour, and ashore once they are there.</summary>
    public static bool Disembark(ShipBase fleet, Harbour harbour) =>
        fleet.Position.KmTo(harbour.Pier) < KmAtPier ? fleet.UnLoadedDesant() : fleet.MoveShipWithPathFinding(harbour.Pier);

    /// <summary>Brings the troops to the nearest port that their country holds, in the homeland if there is one.</summary>
    public bool BringHome(ShipBase fleet) => Ports
        .OrderByDescending(country.IsInHomeland)
        .ThenBy(province => province.Shape.SeaPoint!.Value.KmTo(fleet.Position))
        .Select(province => Harbour.Of(province, world))
        .OfType<Harbour>()
        .Any(harbour => Disembark(fleet, harbour));

    /// <summary>Brings an army that water parts from home to the coast, where a fleet fetches it, if need be once it is free. False if that is impossible.</summary>
    public bool Fetch(LandArmy army)
    {
        // From land of its own it would only come to other such land.
        if (army.IsInOwnCountry() && !Ports.Any(country.IsInHomeland))
            return false;
        if (country.army.Ships.Count == 0 || army.FindNearest(province => Harbour.Of(province, world) is not null) is not { } coast)
            return false;
        var harbour = Harbour.Of(coast, world)!;
        if (army.Position.KmTo(harbour.Pier) > ArmyBase.KmToDesant && !army.MoveTankWithPathFinding(coast.Index, harbour.Shore))
            return false;
        return army.armyState == ArmyState.Move || Embark(harbour, army) || country.army.Ships.Any(fleet => fleet.isHasDesant || fleet.armyState != ArmyState.Idle);
    }
}
