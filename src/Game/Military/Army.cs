using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>The forces of a country, what it can raise and what its rulers make of them.</summary>
public sealed partial class Army
{
    private GameWorld _world = null!;
    private ICountry _country = null!;

    public Doctrine doctrine { get; private set; }

    // What research adds to the attack and defence of every unit of a branch
    public ResourceValue landArmyAttackTechPoints { get; } = new(0, "LandArmyAttackTechPoints");

    public ResourceValue landArmyDefenceTechPoints { get; } = new(0, "LandArmyDefenceTechPoints");

    public ResourceValue airplaneAttackTechPoints { get; } = new(0, "AirplaneAttackTechPoints");

    public ResourceValue airplaneDefenceTechPoints { get; } = new(0, "AirplaneDefenceTechPoints");

    public ResourceValue fleetAttackTechPoints { get; } = new(0, "FleetAttackTechPoints");

    public ResourceValue fleetDefenceTechPoints { get; } = new(0, "FleetDefenceTechPoints");

    public NuclearArsenal nuclearArsenal { get; } = new();

    /// <summary>The country knows how to build nuclear weapons.</summary>
    public bool isHasAtomic { get; set; }

    /// <summary>Commanders without an army.</summary>
    public List<General> generals { get; } = [];

    /// <summary>Keeps a computer country in step with the player's technology; there is none in an easy game.</summary>
    public AITechBalancer? techBalancer { get; private set; }

    /// <summary>The forces of a new game. Rebels begin with one light vehicle; others research what they can build.</summary>
    public void Init(ICountry country, GameWorld world)
    {
        (_country, _world) = (country, world);
        doctrine = country.countryConfig.doctrine;
        var firstRebelUnit = doctrine == Doctrine.West ? ArmyUnit.M706 : ArmyUnit.BRDM2;
        if (country.isRebel && world.StaticData.GetUnitConfigByType(firstRebelUnit) is { } unit)
            landArmyAvailableUnit.Add(unit);
    }

    public void CreateTechBalancer() => techBalancer ??= new AITechBalancer(_country, _world);

    public void AddGeneral(General general)
    {
        generals.Add(general);
        general.genegalBehaviour = PersonStatus.Available;
    }
}
