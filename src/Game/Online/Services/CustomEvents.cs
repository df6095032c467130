/*
 * Gives each event with a value a type of its own, which fixes its name and parameter.
 * FirebaseInit creates one, fills it through the setter of TextEvent or CountEvent and passes it
 * on; both setters store into Value, which is what gets logged. The constructors take no arguments
 * because FirebaseInit's generic methods make the events through new().
 */
namespace Kestrava.Game.Online;

/// <summary>An event with one value, made anew for each time it is counted.</summary>
public abstract class CustomEvent(string name, string parameter)
{
    public string Name => name;

    public string Parameter => parameter;

    /// <summary>
    /// Null until a setter has run, then a string or an int. Only derived types in this assembly
    /// can set it.
    /// </summary>
    public object? Value { get; private protected set; }
}

/// <summary>An event that tells of which kind something was.</summary>
public abstract class TextEvent(string name, string parameter) : CustomEvent(name, parameter)
{
    public string FabulousString
    {
        set => Value = value;
    }
}

/// <summary>An event that tells how often it has happened.</summary>
public abstract class CountEvent(string name) : CustomEvent(name, "count")
{
    /// <summary>
    /// Holds the number it is given and does no counting itself.
    /// </summary>
    public int SparklingInt
    {
        set => Value = value;
    }
}

public sealed class CustomEventBattleStart() : TextEvent("BattleStart", "battleType");

public sealed class CustomEventBuild() : TextEvent("Build2", "buildType");

public sealed class CustomEventBuyBuildingSlot() : CountEvent("BuyBuildSlot");

public sealed class CustomEventClickArmyNavigationBtn() : TextEvent("ClickArmyNavigationBtn", "armyNavigationBtnType");

public sealed class CustomEventClickInformationRes() : CountEvent("ClickInformationRes");

/// <summary>
/// The log calls this value "clickBtnType".
/// </summary>
public sealed class CustomEventClickTime() : TextEvent("ClickTime", "timeBtnType");

public sealed class CustomEventConquerProvince() : CountEvent("ConquerProvince");

public sealed class CustomEventCreateAirplane() : TextEvent("CreateAirplane", "armyType");

public sealed class CustomEventCreateArmy() : CountEvent("CreateArmy");

public sealed class CustomEventCreateShip() : TextEvent("CreateShip", "armyType");

public sealed class CustomEventCreateTank() : TextEvent("CreateTank", "armyType");

public sealed class CustomEventDestroyAirplane() : TextEvent("DestroyAirplane", "armyType");

/// <summary>
/// The log has this event as "DestroyBuilding" with "buildingType".
/// </summary>
public sealed class CustomEventDestroyBuild() : TextEvent("DestroyBuild", "buildType");

public sealed class CustomEventDestroyedCountry() : CountEvent("DestroyedCountry");

public sealed class CustomEventDestroyShip() : TextEvent("DestroyShip", "armyType");

public sealed class CustomEventDestroyTank() : TextEvent("DestroyTank", "armyType");

public sealed class CustomEventFullBuildedRegion() : CountEvent("FullBuildedRegion");

/// <summary>
/// Also counted for each destroyed tank, airplane or ship, through LoseArmy.
/// </summary>
public sealed class CustomEventLossArmy() : CountEvent("LossArmy");

public sealed class CustomEventMergeArmy() : CountEvent("MergeArmy");

public sealed class CustomEventRebelStart() : CountEvent("RebelStart");
