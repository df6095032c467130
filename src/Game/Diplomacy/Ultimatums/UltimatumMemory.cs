using System.Runtime.InteropServices;

namespace Kestrava.Game.Diplomacy;

public enum UltimatumMemoryResult
{
    None,
    Sent,
    Accepted,
    Rejected,
    Expired,
    Cancelled,
    WarDeclaredAfterReject,
    WarDeclaredAfterExpire,
}

/// <summary>One thing that happened to an ultimatum.</summary>
public sealed class UltimatumMemoryData
{
    public int issuerCountryIndex;
    public int targetCountryIndex;
    public UltimatumDemandType demandType;
    public UltimatumMemoryResult result;
    public int month;

    /// <summary>How many entries the two have had, without a pause of eight years.</summary>
    public int streak;
    public float humiliation01;
    public float demandCost01;

    public bool IsBad => result is UltimatumMemoryResult.Rejected or UltimatumMemoryResult.Expired
        or UltimatumMemoryResult.WarDeclaredAfterReject or UltimatumMemoryResult.WarDeclaredAfterExpire;
}

/// <summary>
/// What has become of the ultimatums of the last twenty years. It keeps computer countries from asking too often, and
/// makes it dearer for the player.
/// </summary>
internal sealed class UltimatumMemory
{
    private const int MonthsKept = 240;
    private const int MonthsOfStreak = 96;
    private const int MonthsFelt = 120;
    private const int MonthsBetweenSent = 6;
    private const int MonthsAfterSameDemand = 24;
    private const int MonthsAfterAccepted = 36;
    private const int MonthsAfterBad = 9;
    private const float DearerForPlayer = 2;

    /// <summary>In the order of time, like the lists of the pairs.</summary>
    private readonly List<UltimatumMemoryData> _records = [];
    private readonly Dictionary<(int Issuer, int Target), List<UltimatumMemoryData>> _byPair = [];
    private readonly Dictionary<int, int> _lastSentMonth = [];

    public IReadOnlyList<UltimatumMemoryData> Records => _records;

    public void Clear()
    {
        _records.Clear();
        _byPair.Clear();
        _lastSentMonth.Clear();
    }

    public void Add(UltimatumData ultimatum, UltimatumMemoryResult result, int month)
    {
        Add(new UltimatumMemoryData
        {
            issuerCountryIndex = ultimatum.issuerCountryIndex,
            targetCountryIndex = ultimatum.targetCountryIndex,
            demandType = ultimatum.demandType,
            result = result,
            month = month,
            streak = GetNextStreak(ultimatum.issuerCountryIndex, ultimatum.targetCountryIndex, month),
            humiliation01 = UltimatumTerms.Of(ultimatum.demandType).Humiliation01,
            demandCost01 = ultimatum.demandCost01,
        });
        Trim(month);
    }

    public void Add(UltimatumMemoryData record)
    {
        _records.Add(record);
        ref var pair = ref CollectionsMarshal.GetValueRefOrAddDefault(_byPair, (record.issuerCountryIndex, record.targetCountryIndex), out _);
        (pair ??= []).Add(record);
        if (record.result == UltimatumMemoryResult.Sent)
            _lastSentMonth[record.issuerCountryIndex] = record.month;
    }

    public void Trim(int month)
    {
        if (DropOld(_records, month) == 0)
            return;
        foreach (var pair in _byPair.Values)
            DropOld(pair, month);
    }

    /// <summary>Whether a computer country has to wait before it demands this.</summary>
    public bool MustWait(int issuer, int target, UltimatumDemandType demand, int month)
    {
        var records = Of(issuer, target);
        return _lastSentMonth.TryGetValue(issuer, out var sent) && IsWithin(month - sent, MonthsBetweenSent)
            || Newest(records, record => record.demandType == demand) is { } same && IsWithin(month - same.month, MonthsAfterSameDemand)
            || Newest(records, _ => true) is { } last && IsWithin(month - last.month, last switch
            {
                { result: UltimatumMemoryResult.Accepted } => MonthsAfterAccepted,
                { IsBad: true } => MonthsAfterBad,
                _ => 0,
            });
    }

    /// <summary>The player need not wait: he pays double in the same months.</summary>
    public float GetCostMultiplierOfPlayer(int player, int target, UltimatumDemandType demand, int month)
    {
        var isTooSoon = Of(player, target).Exists(record => IsWithin(month - record.month, record switch
        {
            { result: UltimatumMemoryResult.Accepted } => MonthsAfterAccepted,
            { IsBad: true } => MonthsAfterBad,
            { result: UltimatumMemoryResult.Sent } when record.demandType == demand => MonthsAfterSameDemand,
            _ => 0,
        }));
        return isTooSoon ? DearerForPlayer : 1;
    }

    /// <summary>Whether the target has just refused, or let the time run out.</summary>
    public bool WasRefused(int issuer, int target, int month) => Of(issuer, target) is [.., { IsBad: true } last] && last.month == month;

    /// <summary>Whether the target has fulfilled a demand not long ago.</summary>
    public bool HasGivenIn(int issuer, int target, int month) =>
        Of(issuer, target).Exists(record => record.result == UltimatumMemoryResult.Accepted && IsWithin(month - record.month, MonthsAfterAccepted));

    /// <summary>How much earlier demands of the same country turn the target against a new one, from 0 to 1.</summary>
    /// <param name="isSending">Another demand is about to be sent; that alone leaves its mark.</param>
    public float GetPenalty01(int issuer, int target, int month, bool isSending = false)
    {
        var sum = isSending ? GetPenaltyOfStreak(GetNextStreak(issuer, target, month)) : 0;
        foreach (var record in Of(issuer, target))
        {
            var weight = Math.Clamp((MonthsFelt - month + record.month) / (float)MonthsFelt, 0, 1);
            sum += weight * GetPenaltyOfStreak(record.streak) + weight * record.result switch
            {
                UltimatumMemoryResult.Rejected or UltimatumMemoryResult.Expired => 0.15f,
                UltimatumMemoryResult.Accepted => 0.35f * record.humiliation01,
                _ => 0,
            };
        }
        return Math.Min(sum, 1);
    }

    private static float GetPenaltyOfStreak(int streak) => Math.Clamp((streak - 1) * 0.12f, 0, 1);

    private int GetNextStreak(int issuer, int target, int month) =>
        Of(issuer, target) is [.., var last] && month - last.month <= MonthsOfStreak ? last.streak + 1 : 1;

    private static int DropOld(List<UltimatumMemoryData> records, int month)
    {
        var old = records.FindIndex(record => month - record.month <= MonthsKept);
        var count = old < 0 ? records.Count : old;
        records.RemoveRange(0, count);
        return count;
    }

    private List<UltimatumMemoryData> Of(int issuer, int target) => _byPair.GetValueOrDefault((issuer, target)) ?? [];

    /// <summary>What happened last; of several things in one month the one that began it.</summary>
    private static UltimatumMemoryData? Newest(List<UltimatumMemoryData> records, Func<UltimatumMemoryData, bool> counts) =>
        records.Where(counts).MaxBy(record => record.month);

    private static bool IsWithin(int elapsed, int months) => elapsed >= 0 && elapsed < months;
}
