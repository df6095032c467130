using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Game.Ui.Framework;

/// <summary>A box with one entry for each option. Choosing one does it and closes the box.</summary>
public class AskChoiceNoDescriptionPopUp : PopUp
{
    public AskChoiceNoDescriptionPopUp()
    {
        Choices = new RowList<ChoiceSlotUI>(this);
        BackButton = new AnimatedButton(this, Hide);
    }

    public RowList<ChoiceSlotUI> Choices { get; }

    public AnimatedButton BackButton { get; }

    public void Show(IEnumerable<ChoiceItem> choiceItemArray, bool isNeedClose)
    {
        Renew();
        BackButton.IsVisible = isNeedClose;
        Appear();
        Choices.Fill(choiceItemArray, (entry, item) => entry.Init(item, Answer(item.action)));
    }
}

/// <summary>The same with a title, a text and a picture: an event that asks for a decision.</summary>
public sealed partial class AskChoiceImagePopUp : AskChoiceNoDescriptionPopUp
{
    [ObservableProperty]
    public partial string Title { get; private set; } = "";

    [ObservableProperty]
    public partial string Body { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    /// <summary>Square pictures show a scene, all others a person.</summary>
    [ObservableProperty]
    public partial bool IsPictureSquare { get; private set; }

    public void Show(string title, string body, Sprite? sprite, IEnumerable<ChoiceItem> choiceItemArray, bool isNeedClose)
    {
        Title = title;
        Body = body;
        Picture = sprite;
        IsPictureSquare = sprite is not null && sprite.Width == sprite.Height;
        Show(choiceItemArray, isNeedClose);
    }
}
