using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Diplomacy;

public sealed class MessegesService : IMessegesService
{
    private readonly List<MessegeData> _messegeDatas = [];

    private int _daysToKeepMessege;
    private GameWorld? _world;

    public IReadOnlyList<MessegeData> MessegeDataList => _messegeDatas;

    public Action<int>? OnUpdateUnReadMessegesCount { get; set; }

    public EventList<MessegeData> NewMessegeEvent { get; } = new();

    public void Init(GameWorld world)
    {
        Clear();
        _world = world;
        _daysToKeepMessege = world.GameData.GameComplicationData.daysToKeepMessege;
        world.Time.NewMonthEvent.Add(CleanMesseges);
    }

    public void CreateMassege(
        MessegeType messegeType,
        int countryFromIndex,
        int countryToIndex,
        string messegeText,
        bool noFromCountryName = false,
        bool noToCountryName = false,
        int ultimatumId = 0)
    {
        if (_world is not { } world || world.StaticData.GetMessegeConfig(messegeType) is not { } config)
            return;
        var from = world.Countries.GetCountry(countryFromIndex)?.countryConfig;
        var to = world.Countries.GetCountry(countryToIndex)?.countryConfig;
        var month = new GameMonth(world.Time.Year, world.Time.Month);
        var messege = new MessegeData
        {
            messegeType = messegeType,
            countryFromIndex = countryFromIndex,
            countryToIndex = countryToIndex,
            messegeText = messegeText,
            countryFromName = noFromCountryName ? "" : from?.ShownName ?? "",
            countryToName = noToCountryName ? "" : to?.ShownName ?? "",
            countryFromFlag = FindFlag(from),
            countryToFlag = FindFlag(to),
            ultimatumId = ultimatumId,
            timeCreated = new TimeData(month.Year, month.Month, world.Time.Day),
            dayCreated = world.Time.AllDayCounter,
            messegeConfig = config,
        };
        // What the adviser says is on the screen already.
        messege.isRead = messegeType == MessegeType.Tutorial || !Matters(messege);
        _messegeDatas.Add(messege);
        if (messegeType != MessegeType.Tutorial)
            NewMessegeEvent.Raise(messege);
        UpdateUnReadMessegesCount();
    }

    public void UpdateUnReadMessegesCount() => OnUpdateUnReadMessegesCount?.Invoke(_messegeDatas.Count(messege => !messege.isRead));

    public void Clear()
    {
        _world?.Time.NewMonthEvent.Remove(CleanMesseges);
        _world = null;
        _messegeDatas.Clear();
    }

    /// <summary>Wars and the like matter to everybody. Treaties matter among those who are near; the others only stand in the log.</summary>
    private bool Matters(MessegeData messege) => messege.messegeType != MessegeType.Diplomatic
        || messege.IsAbout(country => country == _world!.Player.CountryIndex || _world.Player.IsConcernedBy(country));

    private Sprite? FindFlag(CountryConfig? country) =>
        country is null ? null : _world!.StaticData.GetImage(SpriteCategory.Flag, country.FlagKey);

    /// <summary>Drops the old entries each month. What the tutorial has said stays.</summary>
    private void CleanMesseges()
    {
        var today = _world!.Time.AllDayCounter;
        _messegeDatas.RemoveAll(messege =>
            messege.messegeType != MessegeType.Tutorial && today - messege.dayCreated > _daysToKeepMessege);
        UpdateUnReadMessegesCount();
    }
}
