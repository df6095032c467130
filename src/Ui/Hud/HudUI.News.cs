using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Hud;

/// <summary>The news ticker and what answers the player's touch.</summary>
public sealed partial class HudUI
{
    private const float NewsSeconds = 10;
    private const float NewsFadeSeconds = 1;

    /// <summary>So long the player can read what concerns him before news of others push it aside.</summary>
    private const float OwnNewsSeconds = 4;

    /// <summary>By this the strike of a long-range missile outshines others.</summary>
    private const float IntercontinentalFlash = 1.35f;

    private Routine? _fadeOutNews;
    private double _ownNewsUntil;

    public NuclearFlash NuclearFlash { get; private set; } = null!;

    /// <summary>The message that the ticker shows.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(NewsText), nameof(NewsImage), nameof(IsNewsPlaceKnown))]
    public partial MessegeData? News { get; private set; }

    public Sprite? NewsImage => News?.messegeConfig.messegeImg;

    public string NewsText => News?.WholeText ?? "";

    /// <summary>1 while the news stands, then down to 0; nothing is shown at 0.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsNewsPlaceKnown))]
    public partial float NewsAlpha { get; private set; }

    /// <summary>The news can be pressed.</summary>
    public bool IsNewsPlaceKnown => News is { provinceIndex: > 0 } && NewsAlpha > 0;

    /// <summary>Leads to where it happens.</summary>
    public AnimatedButton NewsButton { get; }

    public void AddNewMessege(MessegeData messege)
    {
        if (!IsActiveAndEnabled)
            return;
        var isOwn = messege.IsAbout(index => index == _mapGameController?.CountryIndex);
        if (isOwn)
            _ownNewsUntil = Clock.RealTime + OwnNewsSeconds;
        // In the lessons the adviser stands there, and tells it himself.
        if (!Services.Tutorial.IsTutorial && (isOwn || (Clock.RealTime >= _ownNewsUntil && !messege.isRead)))
            ShowNews(messege);
        DiplomaticMessegesPanelUI.AddMessage(messege);
    }

    /// <summary>Shows a ring where the player has touched the map.</summary>
    public void CreateRippleEffect(MapPoint touchPosition) => TapRipple.Show(touchPosition);

    /// <summary>Lets the screen flash for a nuclear strike.</summary>
    public void PlayNuclearUIFlash(NuclearMissileType missileType) =>
        NuclearFlash.Play(missileType == NuclearMissileType.IntercontinentalMissile ? IntercontinentalFlash : 1);

    private void GoToNews()
    {
        if (IsNewsPlaceKnown)
            _mapGameController?.map.FlyToProvince(News!.provinceIndex);
    }

    private void ShowNews(MessegeData messege)
    {
        _fadeOutNews?.Stop();
        News = messege;
        NewsAlpha = 1;
        _fadeOutNews = StartRoutine(HoldThenFadeNews());
    }

    private IEnumerator<Wait> HoldThenFadeNews()
    {
        yield return Wait.Seconds(NewsSeconds);
        for (var passed = 0f; passed < NewsFadeSeconds; passed += Clock.FrameTime)
        {
            NewsAlpha = 1 - passed / NewsFadeSeconds;
            yield return Wait.Frame;
        }
        NewsAlpha = 0;
    }
}
