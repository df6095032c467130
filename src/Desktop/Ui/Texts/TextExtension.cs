using Avalonia.Data;
using Avalonia.Data.Converters;
using Avalonia.Markup.Xaml;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>A fixed text of a view in the player's language: <c>Text="{ui:Text hud.moneyHint}"</c>.</summary>
public sealed class TextExtension(string key) : MarkupExtension
{
    public override object ProvideValue(IServiceProvider serviceProvider)
    {
        var inLanguage = new FuncValueConverter<int, string>(language => Texts.Find(key, language));
        return CompiledBinding.Create<ReaderLanguage, int>(language => language.Number, ReaderLanguage.Current, inLanguage);
    }
}
