using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>The ultimatums that concern the player, each with the time that is left for an answer.</summary>
public sealed class DiplomaticMessegesPanelUI : Component
{
    private const int MostUltimatums = 5;

    private ITimeService? _timeService;
    private IDiplomacyService _diplomacyService = null!;

    public DiplomaticMessegesPanelUI() => Ultimatums = new RowList<MessegeSlotForMPanelUI>(this);

    public RowList<MessegeSlotForMPanelUI> Ultimatums { get; }

    public void Init(ITimeService timeService, IDiplomacyService diplomacyService)
    {
        _timeService = timeService;
        _diplomacyService = diplomacyService;
        timeService.NewDayEvent.Add(NewDayAction);
        diplomacyService.OnUltimatumStatusChanged.Add(OnUltimatumStatusChanged);
    }

    /// <summary>Shows what the message log knows of ultimatums that still run.</summary>
    public void RebuildFromMessages(IReadOnlyList<MessegeData> messeges)
    {
        Ultimatums.Clear();
        foreach (var messege in messeges)
            AddMessage(messege);
        NewDayAction();
    }

    /// <summary>Takes up a message if it brings an ultimatum. The ultimatum itself must be known to diplomacy by then.</summary>
    public void AddMessage(MessegeData messege)
    {
        if (messege.messegeType != MessegeType.Ultimatum)
            return;
        if (messege.ultimatumId < 1)
        {
            Log.Warning("Ultimatum message does not have ultimatumId.");
            return;
        }
        if (FindSlot(messege.ultimatumId) is not null || GetActiveUltimatum(messege.ultimatumId) is not { } ultimatum)
            return;
        if (Ultimatums.Count == MostUltimatums)
        {
            Log.Warning("No free diplomatic message slots for ultimatum.");
            return;
        }
        Ultimatums.Append(messege, (slot, shown) => slot.Show(shown, OnUltimatumSlotClicked));
        Ultimatums[^1].UpdateUltimatumProgress(ultimatum, _timeService!);
    }

    protected override void OnDestroyed()
    {
        _timeService?.NewDayEvent.Remove(NewDayAction);
        _diplomacyService?.OnUltimatumStatusChanged.Remove(OnUltimatumStatusChanged);
    }

    private void NewDayAction()
    {
        for (var i = Ultimatums.Count - 1; i >= 0; i--)
            Refresh(Ultimatums[i]);
    }

    private void OnUltimatumStatusChanged(int ultimatumId)
    {
        if (FindSlot(ultimatumId) is { } slot)
            Refresh(slot);
    }

    /// <summary>Shows the time that is left, or lets go of an ultimatum that has ended.</summary>
    private void Refresh(MessegeSlotForMPanelUI slot)
    {
        if (GetActiveUltimatum(slot.Messege.ultimatumId) is { IsActive: true } ultimatum
            && ultimatum.deadlineMonth >= _timeService!.GetMonthCountFromStartGame())
            slot.UpdateUltimatumProgress(ultimatum, _timeService);
        else
            Ultimatums.Remove(slot);
    }

    private void OnUltimatumSlotClicked(MessegeData messege)
    {
        if (!_diplomacyService.TryHandleUltimatumMessageClick(messege.ultimatumId))
            Log.Warning($"[ULTIMATUM MESSAGE CLICK NOT HANDLED] ultimatumId={messege.ultimatumId}");
    }

    private MessegeSlotForMPanelUI? FindSlot(int ultimatumId) =>
        Ultimatums.FirstOrDefault(slot => slot.Messege.ultimatumId == ultimatumId);

    private UltimatumData? GetActiveUltimatum(int ultimatumId) =>
        _diplomacyService.ActiveUltimatums.FirstOrDefault(ultimatum => ultimatum.id == ultimatumId);
}
