using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>
/// A box of its own for one message, beside any others. It has no fixed place, and is gone for good with its answer:
/// <code>UIAprroveRejectPopup.CreateFromData(new(title, question) { AcceptAction = Sell, DeclineAction = Keep });</code>
/// </summary>
public abstract class UIPopupBase : MessagePopUp
{
    public override void Hide() => Owner.Destroy();

    /// <summary>Who gives no way to decline tells something, and asks nothing.</summary>
    protected void Fill(PopUpMessage message) => Show(message with { Informative = message.DeclineAction is null });
}

public sealed class UIAprroveRejectPopup : UIPopupBase
{
    public static UIAprroveRejectPopup CreateFromData(PopUpMessage message)
    {
        var popUp = UIPopupController.CreatePopup<UIAprroveRejectPopup>();
        popUp.Fill(message);
        return popUp;
    }
}

/// <summary>The same with a row of pictures, such as what a pack holds.</summary>
public sealed class UIContentPopup : UIPopupBase
{
    public IReadOnlyList<ContentItem> Items { get; private set; } = [];

    public static UIContentPopup CreateFromData(PopUpMessage message, IReadOnlyList<ContentItem> items)
    {
        var popUp = UIPopupController.CreatePopup<UIContentPopup>();
        popUp.Items = items;
        popUp.Fill(message);
        return popUp;
    }

    public sealed record ContentItem(string Title, Sprite? Preview);
}
