using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Hud;

/// <summary>The message log, the newest entry first.</summary>
public sealed class MessegesWindow : WindowBase
{
    private const float InfoSeconds = 3;

    private static readonly LocalizedText _messegeString = new("messages.info");

    public MessegesWindow() : base(WindowId.Messeges)
    {
        InfoButton = new AnimatedButton(this, InfoHint);
        Entries = new RowList<MessegeSlotUI>(this);
    }

    public AnimatedButton InfoButton { get; }

    public RowList<MessegeSlotUI> Entries { get; }

    public override void Open()
    {
        Services.UIFactory.windowsGameHolder?.CloseAllWindow();
        base.Open();
        ShowMessegesList();
    }

    public override void Close()
    {
        MarkAsRead();
        base.Close();
    }

    /// <summary>The list shows its entries whole, so they have been read. What waits for an answer stays new.</summary>
    private void MarkAsRead()
    {
        foreach (var entry in Entries)
            entry.MarkAsRead();
        Services.Messeges?.UpdateUnReadMessegesCount();
    }

    private static void InfoHint() => UIPopupController.ShowToast(_messegeString[Languages.OfPlayer], InfoSeconds);

    private void ShowMessegesList()
    {
        var player = Services.GameFactory.MapGameController!.CountryIndex;
        int? day = null;
        Entries.Fill(Services.Messeges.MessegeDataList.Reverse(), (entry, messege) =>
        {
            entry.Init(messege, Services.Messeges, isFirstOfDay: messege.dayCreated != day, isAboutPlayer: messege.IsAbout(country => country == player));
            day = messege.dayCreated;
        });
    }
}
