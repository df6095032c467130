using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>An alarm as an icon that explains itself when pressed.</summary>
public sealed partial class AlarmSlotUI : Row
{
    private const float ToastSeconds = 3;

    private static readonly LocalizedText _enemies = new("alarm.War.enemies");

    private AlarmConfig _config = null!;

    public AlarmType alarmType => _config.alarmType;

    public Sprite? Icon => _config.icon;

    public AnimatedButton? Button { get; private set; }

    /// <summary>Draws the eye to the icon.</summary>
    [ObservableProperty]
    public partial bool IsPulsing { get; set; }

    public void Init(AlarmConfig config)
    {
        _config = config;
        Button = new AnimatedButton(this, OpenAlarmInfoWindow) { Explanation = Describe };
    }

    /// <summary>Others may join a war or leave it while its sign stands.</summary>
    private string Describe()
    {
        var text = _config.description[Languages.OfPlayer];
        return alarmType == AlarmType.War && Scenes.Find<MapGameController>()?.diplomaticReletions.Enemies.ToList() is { Count: > 0 } enemies
            ? $"{text}\n{string.Format(_enemies[Languages.OfPlayer], Texts.List(enemies.Select(enemy => enemy.countryConfig.NameInSentence)))}"
            : text;
    }

    private void OpenAlarmInfoWindow()
    {
        UIPopupController.ShowToast(Describe(), ToastSeconds);
        Scenes.Find<MapGameController>()?.FlyToTrouble(alarmType);
    }
}
