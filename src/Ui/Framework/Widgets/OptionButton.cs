using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>A button that shows whether what it stands for is chosen.</summary>
public partial class OptionButton(AnimatedButton button) : ObservableObject
{
    public AnimatedButton Button { get; } = button;

    [ObservableProperty]
    public partial bool IsChosen { get; set; }

    /// <summary>Marks one of several and no other; with no valid place, none.</summary>
    public static void ChooseOnly(IReadOnlyList<OptionButton> options, int chosen)
    {
        for (var i = 0; i < options.Count; i++)
            options[i].IsChosen = i == chosen;
    }
}

/// <summary>An option with a picture and a name, such as a tab of a window.</summary>
public class PictureOption(Sprite? picture, LocalizedText title, AnimatedButton button) : OptionButton(button)
{
    public Sprite? Picture { get; } = picture;

    public string Title => title[Languages.OfPlayer];
}
