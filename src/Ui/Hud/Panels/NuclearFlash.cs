using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Ui.Hud;

/// <summary>The light of a nuclear strike over the whole screen. It takes real time, also while the game is paused.</summary>
public sealed partial class NuclearFlash : Component
{
    private const float MaxAlpha = 0.72f;
    private const float FadeInSeconds = 0.04f;
    private const float HoldSeconds = 0.06f;
    private const float FadeOutSeconds = 0.65f;

    [ObservableProperty]
    public partial float Alpha { get; private set; }

    /// <summary>Starts from darkness, also during another flash.</summary>
    /// <param name="strength">1 for a tactical strike; more shines brighter and longer.</param>
    public void Play(float strength)
    {
        StopAllRoutines();
        StartRoutine(Flash(MathF.Min(strength * MaxAlpha, 1), strength * FadeOutSeconds));
    }

    /// <summary>A battle on the board may cut it short.</summary>
    protected override void OnDisabled() => Alpha = 0;

    private IEnumerator<Wait> Flash(float peak, float fadeOutSeconds)
    {
        Alpha = 0;
        for (var passed = 0f; passed < FadeInSeconds; passed += Clock.RealFrameTime)
        {
            Alpha = peak * MathF.Min((passed + Clock.RealFrameTime) / FadeInSeconds, 1);
            yield return Wait.Frame;
        }
        Alpha = peak;
        yield return Wait.RealSeconds(HoldSeconds);
        for (var passed = 0f; passed < fadeOutSeconds; passed += Clock.RealFrameTime)
        {
            var share = MathF.Min((passed + Clock.RealFrameTime) / fadeOutSeconds, 1);
            Alpha = peak * (1 - share * share);
            yield return Wait.Frame;
        }
        Alpha = 0;
    }
}
