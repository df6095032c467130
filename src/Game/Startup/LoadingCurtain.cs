using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Startup;

/// <summary>The loading screen over every change of scene: a bar with four stages and hints that change.</summary>
public sealed partial class LoadingCurtain : Component
{
    private const float FadeStep = 0.04f;
    private const float HintSeconds = 4;

    // Below this the player no longer reads, so the hints may stop changing.
    private const float ReadableAlpha = 0.3f;

    private const int PaintingCount = 3;
    private const string PaintingKey = "LoadingPainting";

    private static readonly (float Progress, LocalizedText Text)[] _stages =
    [
        (0.25f, new LocalizedText("curtain.loadingMap")),
        (0.5f, new LocalizedText("curtain.loadingCountries")),
        (0.75f, new LocalizedText("curtain.loadingUnits")),
        (0.9f, new LocalizedText("curtain.almostReady")),
    ];

    private bool _isActive;
    private Routine? _fade;

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsClosed))]
    public partial float Alpha { get; private set; }

    /// <summary>From its first gap on, the player may reach what lies behind.</summary>
    public bool IsClosed => Alpha >= 1;

    /// <summary>Another one each time.</summary>
    [ObservableProperty]
    public partial Sprite? Painting { get; private set; }

    [ObservableProperty]
    public partial float Progress { get; private set; }

    [ObservableProperty]
    public partial string LoadingText { get; private set; } = "";

    [ObservableProperty]
    public partial string HintText { get; set; } = "";

    public void Show()
    {
        // A fade that is still running would take the new curtain away again.
        _fade?.Stop();
        Alpha = 1;
        if (_isActive)
            return;
        _isActive = true;
        TurnPainting();
        Owner.SetActive(true);
        UpdateLoadingDuration(0);
        StartRoutine(ChangeHints());
    }

    public void UpdateLoadingDuration(int stage)
    {
        var (progress, text) = _stages[stage is >= 0 and < 3 ? stage : 3];
        Progress = progress;
        LoadingText = text[Languages.OfPlayer];
    }

    public void Hide()
    {
        if (_isActive && _fade is not { IsDone: false })
            _fade = StartRoutine(FadeOut());
    }

    protected override void OnCreated() => Scenes.KeepAcrossScenes(Owner);

    private void TurnPainting()
    {
        var number = Preferences.GetInt(PaintingKey) % PaintingCount + 1;
        Preferences.SetInt(PaintingKey, number);
        Painting = new Sprite(SpriteCategory.UI, $"loading_{number}");
    }

    private IEnumerator<Wait> FadeOut()
    {
        while (Alpha > 0)
        {
            Alpha -= FadeStep;
            yield return Wait.RealSeconds(FadeStep);
        }
        _isActive = false;
        Owner.SetActive(false);
    }

    private IEnumerator<Wait> ChangeHints()
    {
        var hints = AllServices.Container.Single<IStaticDataService>()?.AllLoadingHintsList;
        if (hints is not { Count: > 0 })
            yield break;
        while (Alpha > ReadableAlpha)
        {
            HintText = Dice.Looks.Pick(hints).hintStringArray[Languages.OfPlayer];
            yield return Wait.RealSeconds(HintSeconds);
        }
    }
}
