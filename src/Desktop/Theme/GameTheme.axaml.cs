using Avalonia.Markup.Xaml;
using Avalonia.Styling;

namespace Kestrava.Desktop.Theme;

public sealed class GameTheme : Styles
{
    public GameTheme() => AvaloniaXamlLoader.Load(this);
}
