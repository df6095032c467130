using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country.Politics;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Diplomacy;

public sealed class MessegesService : IMessegesService
{
    private readonly List<MessegeData> _messegeDatas = [];

    private int _daysToKeepMessege;
    private ITimeService? _timeService;
    private ICountryAIService _countryAIService = null!;
    private IStaticDataService _staticDataService = null!;

    public IReadOnlyList<MessegeData> MessegeDataList => _messegeDatas;

    public Action<int>? OnUpdateUnReadMessegesCount { get; set; }

    public EventList<MessegeData> NewMessegeEvent { get; } = new();

    public void Init(ITimeService timeService, IGameData gameData, ICountryAIService countryAIService, IStaticDataService staticDataService)
    {
        Clear();
        _timeService = timeService;
        _countryAIService = countryAIService;
        _staticDataService = staticDataService;
        _daysToKeepMessege = gameData.GameComplicationData.daysToKeepMessege;
        timeService.NewMonthEvent.Add(CleanMesseges);
    }

    public void CreateMassege(
        MessegeType messegeType,
        int countryFromIndex,
        int countryToIndex,
        string messegeText,
        int moneyPropose = 0,
        bool noFromCountryName = false,
        bool noToCountryName = false,
        int ultimatumId = 0)
    {
        if (_timeService is null || _staticDataService.GetMessegeConfig(messegeType) is not { } config)
            return;
        var from = _countryAIService.GetCountry(countryFromIndex)?.countryConfig;
        var to = _countryAIService.GetCountry(countryToIndex)?.countryConfig;
        var month = new GameMonth(_timeService.Year, _timeService.Month);
        var messege = new MessegeData
        {
            messegeType = messegeType,
            countryFromIndex = countryFromIndex,
            countryToIndex = countryToIndex,
            messegeText = messegeText,
            countryFromName = noFromCountryName ? "" : from?.CountryName ?? "",
            countryToName = noToCountryName ? "" : to?.CountryName ?? "",
            countryFromFlag = FindFlag(from),
            countryToFlag = FindFlag(to),
            moneyPropose = moneyPropose,
            ultimatumId = ultimatumId,
            timeCreated = new TimeData(month.Year, month.Month, _timeService.Day),
            dayCreated = _timeService.AllDayCounter,
            messegeConfig = config,
        };
        _messegeDatas.Add(messege);
        if (messegeType != MessegeType.Tutorial)
            NewMessegeEvent.Raise(messege);
        UpdateUnReadMessegesCount();
    }

    public void UpdateUnReadMessegesCount() => OnUpdateUnReadMessegesCount?.Invoke(_messegeDatas.Count(messege => !messege.isRead));

    public void Clear()
    {
        _timeService?.NewMonthEvent.Remove(CleanMesseges);
        _timeService = null;
        _messegeDatas.Clear();
    }

    private Sprite? FindFlag(CountryConfig? country) =>
        country is null ? null : _staticDataService.GetImage(SpriteCategory.Flag, country.FlagKey);

    /// <summary>Drops the old entries each month. What the tutorial has said stays.</summary>
    private void CleanMesseges()
    {
        var today = _timeService!.AllDayCounter;
        _messegeDatas.RemoveAll(messege =>
            messege.messegeType != MessegeType.Tutorial && today - messege.dayCreated > _daysToKeepMessege);
        UpdateUnReadMessegesCount();
    }
}
