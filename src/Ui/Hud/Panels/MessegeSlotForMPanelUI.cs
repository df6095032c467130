using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>An ultimatum as an icon in a ring that runs empty until the deadline.</summary>
public sealed partial class MessegeSlotForMPanelUI : Row
{
    private const int DaysPerMonth = 30;

    public MessegeData Messege { get; private set; } = null!;

    public Sprite? TypeImage => Messege.messegeConfig.messegeImg;

    public string Title => Messege.messegeConfig.title[Languages.OfPlayer];

    public AnimatedButton? Button { get; private set; }

    /// <summary>The share of the time that is left.</summary>
    [ObservableProperty]
    public partial float Fill { get; private set; } = 1;

    public void Show(MessegeData messege, Action<MessegeData> open)
    {
        Messege = messege;
        Button = new AnimatedButton(this, () =>
        {
            messege.isRead = true;
            open(messege);
        });
    }

    public void UpdateUltimatumProgress(UltimatumData ultimatum, ITimeService timeService)
    {
        var days = Math.Max(ultimatum.deadlineMonth - ultimatum.createdMonth, 1) * DaysPerMonth;
        var passed = Math.Clamp(timeService.AllDayCounter - Messege.dayCreated, 0, days);
        Fill = 1 - passed / (float)days;
    }
}
