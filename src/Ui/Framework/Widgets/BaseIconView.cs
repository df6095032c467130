using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>The icon of something that has a name, such as a leader's trait. Pressing it tells the name.</summary>
public sealed class BaseIconView : Row
{
    public Sprite? Icon { get; private set; }

    public string Title { get; private set; } = "";

    /// <summary>A line that follows the name; empty where that says enough.</summary>
    public string Explanation { get; private set; } = "";

    public AnimatedButton? Button { get; private set; }

    public void Init(UiEntityInfoBase data, LocalizedText explanation = default)
    {
        Icon = AllServices.Container.Single<IStaticDataService>()?.GetImage(data.spriteCategory, data.imageId);
        Title = data.name[Languages.OfPlayer];
        Explanation = string.IsNullOrEmpty(explanation.Key) ? "" : explanation[Languages.OfPlayer];
        Button = HintButton.Create(this, () => Explanation.Length > 0 ? $"{Title}\n{Explanation}" : Title);
    }
}
