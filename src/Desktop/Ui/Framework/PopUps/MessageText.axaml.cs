using Avalonia.Controls;
using Avalonia.Data.Converters;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class MessageText : UserControl
{
    public MessageText() => InitializeComponent();

    /// <summary>A title can go that only says that this is news, or names the adviser whose name stands below his picture.</summary>
    public static FuncValueConverter<string?, bool> IsTelling { get; } =
        new(title => !string.IsNullOrEmpty(title) && title != Advisor.Name && title != PopUpMessage.Untitled[Languages.OfPlayer]);
}
