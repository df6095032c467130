using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>One option of a choice box.</summary>
public sealed class ChoiceItem
{
    /// <summary>An option with words of its own; the action type lends it only its icon.</summary>
    public ChoiceItem(
        string title,
        string description,
        IReadOnlyList<ResourceValue>? resourceArray,
        Action? action,
        DiplomacyActionType diplomacyActionType)
    {
        this.title = title;
        this.description = description;
        this.resourceArray = resourceArray ?? [];
        this.action = action;
        this.diplomacyActionType = diplomacyActionType;
    }

    /// <summary>An option that is a diplomatic action: words and icon are those of the action.</summary>
    /// <param name="permission">What it costs, and what of that is short.</param>
    public ChoiceItem(DiplomacyActionType diplomacyActionType, Action? action, Permission permission)
        : this("", "", null, action, diplomacyActionType) => (HasOwnWords, Permission) = (false, permission);

    public bool HasOwnWords { get; } = true;

    public string title { get; }

    public string description { get; }

    /// <summary>What the option costs or brings, as badges without words.</summary>
    public IReadOnlyList<ResourceValue> resourceArray { get; }

    /// <summary>The same, each with a line of its own.</summary>
    public IReadOnlyList<ChoiceEffect> Effects { get; init; } = [];

    /// <summary>The badges are what the option brings, not what it costs.</summary>
    public bool IsPresent { get; init; }

    /// <summary>Stands in place of the action's icon.</summary>
    public Sprite? Picture { get; init; }

    public Action? action { get; }

    public DiplomacyActionType diplomacyActionType { get; }

    public Permission? Permission { get; init; }
}
