using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Game.Ui.Framework.Widgets;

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
