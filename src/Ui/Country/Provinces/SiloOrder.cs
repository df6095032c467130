using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>The order to launch one kind of missile from a silo. It can be given as long as a warhead stands ready.</summary>
public sealed partial class SiloOrder(string icon, LocalizedText name, AnimatedButton button) : ObservableObject
{
    public Sprite Icon { get; } = new(SpriteCategory.UI, icon);

    public string Name => name[Languages.OfPlayer];

    public AnimatedButton Button { get; } = button;

    [ObservableProperty]
    public partial int Warheads { get; private set; }

    public void Show(int warheads)
    {
        Warheads = warheads;
        Button.IsVisible = warheads > 0;
    }
}
