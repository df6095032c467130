using Avalonia;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Desktop.Ui.Framework;
using Kestrava.Desktop.Ui.Hud;

namespace Kestrava.Desktop.Tests.Ui.Hud;

public sealed class ResourceHintTests : WindowTest
{
    [AvaloniaFact]
    public void A_resource_is_explained_as_long_as_the_pointer_rests_on_it()
    {
        Open("hud");
        Window.MouseMove(PlaceOf(Find<HudResourceView>("_moneyHitnBtn")).Center);
        RunUntil(() => Window.GetVisualDescendants().OfType<ResourceHintView>().Any());

        Window.MouseMove(new Point(640, 400));
        RunUntil(() => !Window.GetVisualDescendants().OfType<ResourceHintView>().Any());
    }
}
