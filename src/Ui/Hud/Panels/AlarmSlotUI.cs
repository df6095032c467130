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

    private AlarmConfig _config = null!;

    public AlarmType alarmType => _config.alarmType;

    public Sprite? Icon => _config.icon;

    public string Description => _config.description[Languages.OfPlayer];

    public AnimatedButton? Button { get; private set; }

    /// <summary>Draws the eye to the icon.</summary>
    [ObservableProperty]
    public partial bool IsPulsing { get; set; }

    public void Init(AlarmConfig config)
    {
        _config = config;
        Button = new AnimatedButton(this, OpenAlarmInfoWindow);
    }

    private void OpenAlarmInfoWindow()
    {
        UIPopupController.ShowToast(Description, ToastSeconds);
        Scenes.Find<MapGameController>()?.FlyToTrouble(alarmType);
    }
}
