using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.VisualTree;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Ui;

/// <summary>Leads to the country of a list that the player has begun to type: <c>&lt;ItemsControl ui:FoundCountry.By="{Binding Search}"&gt;</c>.</summary>
public sealed class FoundCountry
{
    public static readonly AttachedProperty<CountrySearch?> ByProperty =
        AvaloniaProperty.RegisterAttached<FoundCountry, ItemsControl, CountrySearch?>("By");

    static FoundCountry() => ByProperty.Changed.AddClassHandler<ItemsControl>(Follow);

    private FoundCountry()
    {
    }

    public static CountrySearch? GetBy(ItemsControl list) => list.GetValue(ByProperty);

    public static void SetBy(ItemsControl list, CountrySearch? value) => list.SetValue(ByProperty, value);

    private static void Follow(ItemsControl list, AvaloniaPropertyChangedEventArgs change)
    {
        if (change.NewValue is CountrySearch search)
            search.OnFound.Add(row => Show(list, row));
    }

    private static void Show(ItemsControl list, ICountryRow row)
    {
        var button = list.ContainerFromItem(row)?.GetVisualDescendants().OfType<Button>().FirstOrDefault();
        button?.Focus(NavigationMethod.Directional);
        button?.BringIntoView();
    }
}
