using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;

namespace Kestrava.Ui.Lessons;

/// <summary>The adviser beside the map. Below his words stand the phases of the lesson and the way out of it.</summary>
public sealed partial class LessonPanel : Component
{
    private const int PhaseCount = 12;

    private ITutorialService? _tutorial;

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsShown))]
    public partial string Text { get; private set; } = "";

    public Speaker? Speaker { get; private set; }

    /// <summary>There is nothing to do but to read.</summary>
    [ObservableProperty]
    public partial bool IsWaiting { get; private set; }

    /// <summary>The board has no room for the phases.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsShown))]
    public partial bool IsOnMap { get; private set; } = true;

    /// <summary>The player is in the game's menu, and needs all of it.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsShown))]
    public partial bool IsAside { get; internal set; }

    public bool IsShown => !IsAside && (IsOnMap || Text.Length > 0);

    /// <summary>From 1 to 12.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(PhaseText))]
    public partial int Phase { get; private set; } = 1;

    public string PhaseText => $"{Phase}/{PhaseCount}";

    public AnimatedButton ContinueButton { get; private set; } = null!;

    public AnimatedButton EndButton { get; private set; } = null!;

    internal void Init(ITutorialService tutorial, IGameData profile, Action read, Action leave)
    {
        _tutorial = tutorial;
        tutorial.OnTutorialStepUpdated.Add(ShowPhase);
        Speaker = Advisor.Himself;
        ContinueButton = new AnimatedButton(this, read);
        EndButton = new AnimatedButton(this, leave);
    }

    /// <summary>Says a text that stands until the next; without one he is silent.</summary>
    internal void Say(LocalizedText text, string clip, bool isWaiting)
    {
        var before = Text;
        Prompt(text);
        IsWaiting = isWaiting && Text.Length > 0;
        if (Text.Length > 0 && Text != before)
            Advisor.Teach(text, clip);
    }

    /// <summary>Helps on in passing: nobody needs to read it again.</summary>
    internal void Prompt(LocalizedText text) => Text = text == default ? "" : text[Languages.OfPlayer];

    protected override void OnFrame() => IsOnMap = Scenes.Find<CellGrid>() is null;

    protected override void OnDestroyed() => _tutorial?.OnTutorialStepUpdated.Remove(ShowPhase);

    private void ShowPhase(int phase) => Phase = phase;
}
