using System.Reflection;
using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Tests;

/// <summary>Amounts that the player sees on something that he can press.</summary>
/// <param name="Holder">The window, box or row that shows them.</param>
/// <param name="Property">Where it keeps them.</param>
internal sealed record PriceTag(Component Holder, PropertyInfo Property, IReadOnlyList<ResourceSlotUI> Amounts, IReadOnlyList<ChoiceEffect> Effects, AnimatedButton Button)
{
    // What these do has no price.
    private static readonly string[] _otherButtons = ["Close", "Back", "Decline", "Cancel", "Upgrade", "Info", "Hint"];

    /// <summary>What it brings needs no sign there.</summary>
    public bool IsReward => Property.Name.Contains("Reward");

    /// <summary>The act is closed to the player now, and the row looks it.</summary>
    public bool IsClosed => !Button.Interactable || !Button.IsVisible || Amounts.Any(amount => amount.IsShort)
        || Is("AbleToBuy", expected: false) || Is("IsPossible", expected: false) || Is("IsClosed", expected: true);

    /// <summary>What the player can read about it.</summary>
    public string Words => $"{Holder.GetType().GetProperty("Description")?.GetValue(Holder)}\n{Button.Explanation?.Invoke()}";

    /// <summary>All that lie open before the player, on whatever window or box.</summary>
    public static IEnumerable<PriceTag> FindAll() =>
        from root in Scenes.Roots.ToList()
        from holder in root.ComponentsInChildren<Component>().ToList()
        where holder.IsActiveAndEnabled
        from property in FindPrices(holder.GetType())
        let shown = property.GetValue(holder)
        let amounts = shown as IReadOnlyList<ResourceSlotUI> ?? (shown is ResourceSlotUI amount ? [amount] : [])
        let effects = shown as IReadOnlyList<ChoiceEffect> ?? []
        where amounts.Count + effects.Count > 0 && FindButton(holder, property) is not null
        select new PriceTag(holder, property, amounts, effects, FindButton(holder, property)!);

    /// <summary>Where a kind of window, box or row shows amounts.</summary>
    public static IEnumerable<PropertyInfo> FindPrices(Type holder) => holder.GetProperties().Where(property =>
        property.PropertyType == typeof(ResourceSlotUI)
        || property.PropertyType == typeof(IReadOnlyList<ResourceSlotUI>)
        || property.PropertyType == typeof(IReadOnlyList<ChoiceEffect>));

    /// <summary>A "SellPrice" belongs to the "SellButton", and "Rewards" to the "RewardButton"; where there is but one button, its price needs no name.</summary>
    private static AnimatedButton? FindButton(Component holder, PropertyInfo price)
    {
        var buttons = holder.GetType().GetProperties()
            .Where(property => property.PropertyType == typeof(AnimatedButton) && !_otherButtons.Any(property.Name.Contains))
            .ToList();
        var act = price.Name.Replace("Price", "").TrimEnd('s');
        var button = buttons.Find(property => property.Name == $"{act}Button") ?? (buttons.Count == 1 ? buttons[0] : null);
        return (AnimatedButton?)button?.GetValue(holder);
    }

    public override string ToString() => Holder.GetType().GetProperty("Title")?.GetValue(Holder) as string ?? Holder.GetType().Name;

    private bool Is(string state, bool expected) => Holder.GetType().GetProperty(state)?.GetValue(Holder) is bool value && value == expected;
}
