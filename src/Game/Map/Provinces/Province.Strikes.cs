using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>What a nuclear hit does to the province.</summary>
public sealed partial class Province
{
    private const float ShareKilled = 0.1f;

    private static readonly LocalizedText _atomicString1 = new("province.nuclear.target");
    private static readonly LocalizedText _atomicString2 = new("province.nuclear.victims");
    private static readonly LocalizedText _atomicString3 = new("province.nuclear.building");

    /// <summary>Destroys the first building, kills a tenth of the people and tells the world.</summary>
    public void AtomicAttack(int atomicBombOwner)
    {
        if (Game is not { } game)
            return;
        var language = game.GameData.gameLanguage;
        var target = _provinceBuildingSlots.Find(slot => slot.BuildingSlotState == BuildingSlotState.Builded);
        var building = target?.CurrentBuiltConfig is { } destroyed ? _atomicString3[language] + destroyed.buildingNameArray[language] : "";
        target?.DelBuilding();

        var loss = MathF.Truncate(Population.Value) * ShareKilled;
        ChangePopulation(loss, false);
        game.Messeges.CreateMassege(
            MessegeType.Info,
            atomicBombOwner,
            countryIndex,
            $"{{0}} {_atomicString1[language]}{Texts.Escape(name)} ({{1}}){_atomicString2[language]}{Figures.Short(loss)}k{building}");
    }
}
