using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Hud;

/// <summary>The troubles of the player's country, one icon each, in the order in which they came.</summary>
public sealed class AlarmPanelUI : Component
{
    private const float PulseSeconds = 1;

    private IStaticDataService _staticDataService = null!;

    public AlarmPanelUI() => Alarms = new RowList<AlarmSlotUI>(this);

    public RowList<AlarmSlotUI> Alarms { get; }

    public void Init(IStaticDataService staticDataService) => _staticDataService = staticDataService;

    /// <summary>Shows exactly these alarms; those that stay keep their places.</summary>
    public void ShowAlarm(IReadOnlyList<AlarmType> alarms)
    {
        for (var i = Alarms.Count - 1; i >= 0; i--)
        {
            if (!alarms.Contains(Alarms[i].alarmType))
                Alarms.RemoveAt(i);
        }
        foreach (var type in alarms)
        {
            if (Alarms.All(shown => shown.alarmType != type) && _staticDataService.GetAlarmSlotUI(type) is { } config)
                Alarms.Append(config, (slot, alarm) => slot.Init(alarm));
        }
        if (Alarms.Count > 0 && IsActiveAndEnabled)
            StartRoutine(PulseInTurn());
    }

    private IEnumerator<Wait> PulseInTurn()
    {
        for (var i = 0; i < Alarms.Count; i++)
        {
            var slot = Alarms[i];
            slot.IsPulsing = true;
            yield return Wait.Seconds(PulseSeconds);
            slot.IsPulsing = false;
        }
    }
}
