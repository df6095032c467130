using Kestrava.Game.Core;

namespace Kestrava.Game.Ui.Framework.Widgets;

/// <summary>The icon of something that has a name, such as a leader's trait. Pressing it tells the name.</summary>
public sealed class BaseIconView : Row
{
    public Sprite? Icon { get; private set; }

    public AnimatedButton? Button { get; private set; }

    public void Init(UiEntityInfoBase data)
    {
        Icon = AllServices.Container.Single<IStaticDataService>()?.GetImage(data.spriteCategory, data.imageId);
        Button = HintButton.Create(this, data.name);
    }
}
