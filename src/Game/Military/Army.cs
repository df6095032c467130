using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country.Research;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Military;

/// <summary>The forces of a country, what it can raise and what its rulers make of them.</summary>
public sealed partial class Army
{
    private IStaticDataService _staticDataService = null!;
    private ICountry _country = null!;
    private MapGameController _mapGameController = null!;
    private TechBalanceConfig _techBalanceConfig = new();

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
    public void Init(ICountry country, MapGameController mapGameController, IGameData gameData, IStaticDataService staticDataService)
    {
        Bind(country, mapGameController, gameData, staticDataService);
        doctrine = country.countryConfig.doctrine;
        var firstRebelUnit = doctrine == Doctrine.West ? ArmyUnit.M706 : ArmyUnit.BRDM2;
        if (country.isRebel && staticDataService.GetUnitConfigByType(firstRebelUnit) is { } unit)
            landArmyAvailableUnit.Add(unit);
    }

    /// <summary>The forces of a saved game, without the armies on the map. Models that no longer exist are left out.</summary>
    public void InitFromSave(
        ICountry country, MapGameController mapGameController, IGameData gameData, IStaticDataService staticDataService, ArmyData armyData)
    {
        Bind(country, mapGameController, gameData, staticDataService);
        doctrine = armyData.doctrine;
        landArmyAttackTechPoints.Value = armyData.landArmyAttackTechPoints;
        landArmyDefenceTechPoints.Value = armyData.landArmyDefenceTechPoints;
        airplaneAttackTechPoints.Value = armyData.airplaneAttackTechPoints;
        airplaneDefenceTechPoints.Value = armyData.airplaneDefenceTechPoints;
        fleetAttackTechPoints.Value = armyData.fleetAttackTechPoints;
        fleetDefenceTechPoints.Value = armyData.fleetDefenceTechPoints;
        nuclearArsenal.LoadFromSaveData(armyData.nuclearArsenalData);
        isHasAtomic = armyData.isHasAtomic;
        foreach (var general in armyData.generalsInHeadquater)
            AddGeneral(new General { name = general.name, idImage = general.idImage, experience = general.experience });
        RestoreArsenal(armyData);
    }

    public void CreateTechBalancer() =>
        techBalancer ??= new AITechBalancer(_staticDataService, _country, _mapGameController, _techBalanceConfig);

    public void AddGeneral(General general)
    {
        generals.Add(general);
        general.genegalBehaviour = PersonStatus.Available;
    }

    public void RemoveGeneral(General general) => generals.Remove(general);

    private void Bind(ICountry country, MapGameController mapGameController, IGameData gameData, IStaticDataService staticDataService)
    {
        _country = country;
        _mapGameController = mapGameController;
        _staticDataService = staticDataService;
        _techBalanceConfig = gameData.GameComplicationData.techBalanceConfig;
    }
}
