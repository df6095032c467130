using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>The icon of something that has a name, such as a leader's trait. Pressing it tells the name.</summary>
public sealed class BaseIconView : Row
{
    public Sprite? Icon { get; private set; }

    public AnimatedButton? Button { get; private set; }

    /// <param name="explanation">A line that follows the name.</param>
    public void Init(UiEntityInfoBase data, LocalizedText explanation = default)
    {
        Icon = AllServices.Container.Single<IStaticDataService>()?.GetImage(data.spriteCategory, data.imageId);
        Button = HintButton.Create(this, () => Explain(data.name, explanation));
    }

    private static string Explain(LocalizedText name, LocalizedText explanation)
    {
        var language = Languages.OfPlayer;
        return string.IsNullOrEmpty(explanation.Key) ? name[language] : $"{name[language]}\n{explanation[language]}";
    }
}
