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
        int ultimatumId = 0,
        int provinceIndex = 0)
    {
        if (_world is not { } world || world.StaticData.GetMessegeConfig(messegeType) is not { } config)
            return;
        var from = world.Countries.GetCountry(countryFromIndex)?.countryConfig;
        var to = world.Countries.GetCountry(countryToIndex)?.countryConfig;
        var month = new GameMonth(world.Time.Year, world.Time.Month);
        // The calendar reaches the 29th before it leaves any February.
        var day = month.Month == 2 && !DateTime.IsLeapYear(month.Year) ? Math.Min(world.Time.Day, 28) : world.Time.Day;
        var messege = new MessegeData
        {
            messegeType = messegeType,
            countryFromIndex = countryFromIndex,
            countryToIndex = countryToIndex,
            messegeText = messegeText,
            countryFromName = noFromCountryName ? "" : from?.NameInSentence ?? "",
            countryToName = noToCountryName ? "" : to?.NameInSentence ?? "",
            countryFromFlag = FindFlag(from?.FlagKey),
            countryToFlag = FindFlag(to?.FlagKey),
            ultimatumId = ultimatumId,
            provinceIndex = provinceIndex,
            timeCreated = new TimeData(month.Year, month.Month, day),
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

    public List<MessegeSaveData> GetSaveData() =>
    [
        .. from messege in _messegeDatas
           where !IsToldAgain(messege.ultimatumId)
           let time = messege.timeCreated
           select new MessegeSaveData
           {
               messegeType = messege.messegeType,
               countryFromIndex = messege.countryFromIndex,
               countryToIndex = messege.countryToIndex,
               text = messege.WholeText,
               countryFromFlag = messege.countryFromFlag?.Key ?? "",
               countryToFlag = messege.countryToFlag?.Key ?? "",
               year = time.year,
               month = time.month,
               day = time.day,
               age = _world!.Time.AllDayCounter - messege.dayCreated,
               isRead = messege.isRead,
               ultimatumId = messege.ultimatumId,
               provinceIndex = messege.provinceIndex,
           },
    ];

    public void InitFromSave(IEnumerable<MessegeSaveData> saved) => _messegeDatas.AddRange(
        from stored in saved
        let config = _world!.StaticData.GetMessegeConfig(stored.messegeType)
        where config is not null
        select new MessegeData
        {
            messegeType = stored.messegeType,
            countryFromIndex = stored.countryFromIndex,
            countryToIndex = stored.countryToIndex,
            messegeText = stored.text,
            WholeText = stored.text,
            countryFromFlag = FindFlag(stored.countryFromFlag),
            countryToFlag = FindFlag(stored.countryToFlag),
            timeCreated = new TimeData(stored.year, stored.month, stored.day),
            dayCreated = _world!.Time.AllDayCounter - stored.age,
            messegeConfig = config,
            isRead = stored.isRead,
            ultimatumId = stored.ultimatumId,
            provinceIndex = stored.provinceIndex,
        });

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

    /// <summary>The player hears anew of what waits for an answer when the game is loaded.</summary>
    private bool IsToldAgain(int ultimatumId) => ultimatumId > 0
        && _world!.Diplomacy.ActiveUltimatums.Any(ultimatum => ultimatum.id == ultimatumId && ultimatum.IsActive);

    private Sprite? FindFlag(string? key) =>
        string.IsNullOrEmpty(key) ? null : _world!.StaticData.GetImage(SpriteCategory.Flag, key);

    /// <summary>Drops the old entries each month. What the tutorial has said stays.</summary>
    private void CleanMesseges()
    {
        var today = _world!.Time.AllDayCounter;
        _messegeDatas.RemoveAll(messege =>
            messege.messegeType != MessegeType.Tutorial && today - messege.dayCreated > _daysToKeepMessege);
        UpdateUnReadMessegesCount();
    }
}
