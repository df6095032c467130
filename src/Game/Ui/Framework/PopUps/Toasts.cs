using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Game.Ui.Framework;

/// <summary>A short text at a fixed place.</summary>
public sealed partial class ToastPopUp : FadingPanel
{
    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    public void Show(string popupBodyText, float timer)
    {
        Description = popupBodyText;
        Appear(null, timer);
    }
}

/// <summary>A short text right above what it explains.</summary>
public sealed partial class ToastInfoPopUp : FadingPanel
{
    [ObservableProperty]
    public partial string ResourceInfo { get; private set; } = "";

    public void Show(object anchor, string resourceInfo, float timer)
    {
        ResourceInfo = resourceInfo;
        Appear(anchor, timer);
    }
}
