/*
 * Passes events with a value on to three receivers: the log, attribution and EngineAnalytics. The
 * public operations are static and end in one private Send, which logs first and then tells the
 * other two if they are there and ready. Events sent through Count get their number from a total
 * kept in the preferences; the others take the caller's value. Unlike LogEvent, nothing here looks
 * at _isReady.
 */
using Kestrava.Engine;

namespace Kestrava.Game.Online;

// Events that carry a value.
public sealed partial class FirebaseInit
{
    /// <summary>Counts them once more, under names of its own. On a desktop there is nobody who does.</summary>
    public IEngineAnalytics? EngineAnalytics { get; set; }

    public static void DestroyedCountryEvent() => Count<CustomEventDestroyedCountry>();

    public static void ConquerProvinceEvent() => Count<CustomEventConquerProvince>();

    public static void CreateArmyEvent() => Count<CustomEventCreateArmy>();

    public static void LossArmyEvent() => Count<CustomEventLossArmy>();

    public static void MergeArmyEvent() => Count<CustomEventMergeArmy>();

    public static void FullBuildedRegionEvent() => Count<CustomEventFullBuildedRegion>();

    public static void ClickInformationResBtnEvent() => Count<CustomEventClickInformationRes>();

    public static void RebelStartEvent()
    {
        Count<CustomEventRebelStart>();
        // Comes after the count, so that the new total is part of what is flushed.
        Preferences.Flush();
    }

    /// <summary>
    /// Attribution hears "CreateArmy", the same name that CreateArmyEvent sends, while the log and
    /// the event object say "CreateTank".
    /// </summary>
    public static void CreateTankEvent(string armyType) => Send<CustomEventCreateTank>("CreateTank", "armyType", armyType, attribution: "CreateArmy");

    public static void CreateAirplaneEvent(string armyType) => Send<CustomEventCreateAirplane>("CreateAirplane", "armyType", armyType);

    public static void CreateShipEvent(string armyType) => Send<CustomEventCreateShip>("CreateShip", "armyType", armyType);

    public static void DestroyTankEvent(string armyType) => LoseArmy<CustomEventDestroyTank>("DestroyTank", armyType);

    public static void DestroyAirplaneEvent(string armyType) => LoseArmy<CustomEventDestroyAirplane>("DestroyAirplane", armyType);

    public static void DestroyShipEvent(string armyType) => LoseArmy<CustomEventDestroyShip>("DestroyShip", armyType);

    /// <summary>
    /// The log writes "Build" with "buildingType", but the event object goes out under its own
    /// "Build2" with "buildType".
    /// </summary>
    public static void BuildEvent(string buildingType) => Send<CustomEventBuild>("Build", "buildingType", buildingType);

    public static void DestroyBuildingEvent(string buildingType) => Send<CustomEventDestroyBuild>("DestroyBuilding", "buildingType", buildingType);

    /// <summary>
    /// The caller's number goes out as it is; no total is read or stored.
    /// </summary>
    public static void BuyBuildSlotEvent(int buyBuildSlot) => Send(new CustomEventBuyBuildingSlot { SparklingInt = buyBuildSlot });

    public static void BattleStartEvent(string battleType) => Send<CustomEventBattleStart>("BattleStart", "battleType", battleType);

    public static void ClickTimeEvent(string typeBtn) => Send<CustomEventClickTime>("ClickTime", "clickBtnType", typeBtn);

    /// <summary>
    /// An empty name, unlike null, keeps this event from attribution.
    /// </summary>
    public static void ClickArmyNavigationBtnEvent(string typeBtn) =>
        Send<CustomEventClickArmyNavigationBtn>("ClickArmyNavigationBtn", "typeBtn", typeBtn, attribution: "");

    /// <summary>
    /// One loss makes two events: a tank raises the LossArmy total and is then reported as
    /// "DestroyTank" with its type.
    /// </summary>
    private static void LoseArmy<TEvent>(string eventName, string armyType) where TEvent : TextEvent, new()
    {
        LossArmyEvent();
        Send<TEvent>(eventName, "armyType", armyType);
    }

    /// <summary>Counts how often the event has happened since the game was installed.</summary>
    private static void Count<TEvent>() where TEvent : CountEvent, new()
    {
        var counted = new TEvent();
        // The event's name is also the preference key, so a new name leaves the old total behind.
        // With 4 stored, 5 is saved and sent.
        var count = Preferences.GetInt(counted.Name) + 1;
        Preferences.SetInt(counted.Name, count);
        counted.SparklingInt = count;
        Send(counted);
    }

    /// <summary>Numbers go by the same name everywhere.</summary>
    private static void Send(CountEvent counted) => Send(counted.Name, counted.Parameter, counted, counted.Name);

    private static void Send<TEvent>(string eventName, string parameter, string value, string? attribution = null) where TEvent : TextEvent, new() =>
        Send(eventName, parameter, new TEvent { FabulousString = value }, attribution ?? eventName);

    private static void Send(string eventName, string parameter, CustomEvent customEvent, string attribution)
    {
        AnalyticsLog.Write(eventName, parameter, customEvent.Value);
        if (attribution.Length > 0)
            TellAttribution(attribution);
        // Instance may be null, as the callers are static; the event has been logged by then and
        // is only not recorded.
        if (Instance?.EngineAnalytics is { IsInitialized: true } analytics)
            analytics.RecordEvent(customEvent);
    }

    private static void TellAttribution(string eventName)
    {
        // A name that comes before the service is connected and active is dropped, not kept for
        // later.
        if (TenjinAnalitics.Instance is { } attribution && attribution.IsInitialized())
            attribution.SendEvent(eventName);
    }
}
