using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>A branch of research that the player can open, and how far it has come.</summary>
public sealed class TechBranchSlotUI : Row
{
    private static readonly Dictionary<TechType, Sprite> _scenes = new()
    {
        [TechType.Admin] = new Sprite(SpriteCategory.UI, "event_political_conference"),
        [TechType.Science] = new Sprite(SpriteCategory.UI, "event_discovery"),
    };

    public string Title { get; private set; } = "";

    /// <summary>The people who are at work in a branch without units; nothing for all others.</summary>
    public Sprite? Scene { get; private set; }

    /// <summary>The newest unit that the branch has brought, or else what it begins with.</summary>
    public Sprite? Picture { get; private set; }

    /// <summary>One for each technology, those that are known first.</summary>
    public IReadOnlyList<TechState> Technologies { get; private set; } = [];

    public AnimatedButton Button { get; private set; } = null!;

    public static string NameOf(TechType branch) => new LocalizedText($"techType.{branch}")[Languages.OfPlayer];

    public void Init(TechType branch, IReadOnlyList<TechConfig> technologies, TechTree techTree, Action open)
    {
        Title = NameOf(branch);
        Scene = _scenes.GetValueOrDefault(branch);
        Picture = (technologies.LastOrDefault(tech => tech.UnlocksUnit && techTree.IsTechResearched(tech.techId)) ?? technologies[0]).icon;
        Technologies = [.. technologies.Select(tech => TechStates.Of(tech, techTree)).OrderDescending()];
        Button = new AnimatedButton(this, open);
    }
}
