using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>An option of a choice box: what it is, what it costs or brings, and the button to take it.</summary>
public sealed class ChoiceSlotUI : Row
{
    public string Title { get; private set; } = "";

    public string Description { get; private set; } = "";

    public IReadOnlyList<ResourceSlotUI> Resources { get; private set; } = [];

    public IReadOnlyList<ChoiceEffect> Effects { get; private set; } = [];

    public Sprite? TypeImage { get; private set; }

    /// <summary>What it does, where it is an act of state.</summary>
    public DiplomacyActionType Act { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(ChoiceItem item, Action choose)
    {
        var config = AllServices.Container.Single<IStaticDataService>()?.GetDiplomacyActionConfig(item.diplomacyActionType);
        var language = Languages.OfPlayer;
        Act = item.diplomacyActionType;
        TypeImage = item.Picture ?? config?.sprite;
        Effects = item.Effects;
        Title = item.HasOwnWords ? item.title : config?.name[language] ?? "";
        Description = item.HasOwnWords ? item.description : config?.Description[language] ?? "";
        Resources = item.Permission is { } permission
            ? ResourceSlotUI.PriceOf(permission)
            : [.. item.resourceArray.Select(Show)];
        SelectButton = new AnimatedButton(this, choose);

        ResourceSlotUI Show(ResourceValue resource)
        {
            var amount = ResourceSlotUI.Of(resource.resourceType, resource.Value);
            return item.IsPresent ? amount.AsPresent() : amount;
        }
    }
}
