using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Game.Speech;

/// <summary>A short text at a fixed place.</summary>
public sealed partial class ToastPopUp : FadingPanel
{
    // Nobody is pressed to read faster.
    private const float LettersPerSecond = 20;

    [ObservableProperty]
    public partial string Description { get; private set; } = "";

    /// <summary>The advisor explains a window in the usual place of the toast.</summary>
    [ObservableProperty]
    public partial bool IsBelowHint { get; private set; }

    public void Show(string popupBodyText, float timer)
    {
        Description = popupBodyText;
        OnFrame();
        Appear(null, MathF.Max(timer, popupBodyText.Length / LettersPerSecond));
    }

    protected override void OnFrame() =>
        IsBelowHint = UIPopupController.Find<LowSidePopUp>(PopUpSlot.LowSide) is { IsActiveAndEnabled: true, IsAside: false, Topic: not null };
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
