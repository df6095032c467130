using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Events;

public sealed partial class RandomGameEvents
{
    private const int RelationLoss = -30;

    /// <summary>More units together do not rebel.</summary>
    private const int MostRebelUnits = 4;

    private const float DiseaseDamage = 50;
    private const float SurvivorsOfEpidemic = 0.8f;

    /// <summary>The easiest difficulty spares the player every rise of prices.</summary>
    private BadRandomGameEventType[] PossibleBadEvents =>
    [
        .. Enum.GetValues<BadRandomGameEventType>().Where(kind =>
            kind != BadRandomGameEventType.InflationCrisis || World.GameData.GameComplicationData.gameComplication != GameComplication.Easy),
    ];

    public void DoBadRandomGameEventType(BadRandomGameEventType badEvent)
    {
        var news = badEvent switch
        {
            BadRandomGameEventType.ArmyRebel => LoseArmyToRebels(),
            BadRandomGameEventType.ArmySick => InfectArmy(),
            BadRandomGameEventType.Epidemic => InfectProvince(),
            BadRandomGameEventType.ArmyAskExtraMoney when Player.army.GetAllArmyUnitsCount() > 0 => Bring(ResourceType.Money, -10),
            BadRandomGameEventType.PoliticalScandal => Bring(ResourceType.Power, -20),
            BadRandomGameEventType.Drought => Bring(ResourceType.Money, -14),
            BadRandomGameEventType.EconomicRecession => Bring(ResourceType.Money, -18),
            BadRandomGameEventType.BorderIncident => ChangeRelationToNeighbour(RelationLoss),
            BadRandomGameEventType.InflationCrisis => Bring(ResourceType.Inflation, 10),
            BadRandomGameEventType.BuildingFire => BurnBuilding(),
            _ => null,
        };
        if (news is not null)
            Tell(badEvent, World.StaticData.GetRandomEventImage(RandomGameEventType.Bad, bad: badEvent), news);
    }

    private News? LoseArmyToRebels()
    {
        // Abroad nobody would follow them.
        var army = LandArmies.FirstOrDefault(army => army.armyBaseUnits.Count <= MostRebelUnits && army.TakesOrders && army.IsInOwnCountry());
        if (army?.Province is not { } province || Player.DoRevolt(province.Index, randomProvince: false) is null)
            return null;
        Player.army.DemobilizationDeley(army.armyBaseUnits, army.armyBaseUnits.Count);
        return new News(NameOf(army), Yes: () => FlyTo(army));
    }

    private News? InfectArmy()
    {
        if (LandArmies.FirstOrDefault(army => army.armyBaseUnits.Count < 2) is not { } army)
            return null;
        var (name, picture) = (NameOf(army), army.Piece?.Figure);
        army.AttackedDamageUnit(DiseaseDamage);
        // A sickbed is no battle: the general outlives his army.
        if (army.armyBaseUnits.Count == 0)
            army.Commander?.SendToHeadquater();
        return new News(name, army.armyBaseUnits.Count == 0 ? ChoiceEffect.Of(name, picture, -1) : null, () => FlyTo(army));
    }

    private News? InfectProvince()
    {
        if (HeldProvinces is not { Count: > 0 } provinces)
            return null;
        var province = Dice.Rules.Pick(provinces);
        var people = province.Population.Value;
        province.Population.Value = people * SurvivorsOfEpidemic;
        return new News(Texts.Escape(province.name), Effect(ResourceType.Population, province.Population.Value - people), () => FlyTo(province));
    }

    private News? BurnBuilding()
    {
        var building = HeldProvinces.SelectMany(province => province.provinceBuildingSlots)
            .FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Builded);
        if (building is null)
            return null;
        var ruin = building.CurrentBuiltConfig!;
        building.DelBuilding();
        ClientMusicPlayer.PlaySpyBuildingSound();
        return new News(
            Texts.Escape(building.Province.name),
            ChoiceEffect.Of(Say(ruin.buildingNameArray), ruin.buildingImg, -1),
            () => FlyTo(building.Province));
    }
}
