using System.Windows.Input;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Speech;

/// <summary>
/// A button that first shows its press and then acts. It takes no second press in between, and a press ends with
/// the window that holds it. Views bind to it as a command and show <see cref="Scale"/>.
/// </summary>
public sealed partial class AnimatedButton : ObservableObject, ICommand
{
    private readonly Component _holder;
    private readonly Action _onClick;
    private readonly bool _clickSound;
    private readonly IReadOnlyList<PressStep> _steps;
    private Routine? _press;

    [ObservableProperty]
    public partial bool Interactable { get; set; } = true;

    [ObservableProperty]
    public partial bool IsVisible { get; set; } = true;

    [ObservableProperty]
    public partial float Scale { get; private set; } = 1;

    public AnimatedButton(Component holder, Action onClick, bool clickSound = true, IReadOnlyList<PressStep>? steps = null)
    {
        _holder = holder;
        _onClick = onClick;
        _clickSound = clickSound;
        _steps = steps ?? PressStep.Tap;
    }

    public event EventHandler? CanExecuteChanged;

    /// <summary>Raised when a press has done what the button is for.</summary>
    public EventList OnPressed { get; } = new();

    /// <summary>What a pointer learns that rests on the button, a text or something that has a view; nothing for most.</summary>
    public Func<object?>? Explanation { get; init; }

    /// <summary>It gives an answer to a box.</summary>
    public bool IsAnswer => _holder is PopUp || _holder.Owner.Parent?.GetComponent<PopUp>() is not null;

    /// <summary>It belongs to this object or to a part of it.</summary>
    public bool IsIn(SceneObject whole)
    {
        for (var part = _holder.Owner; part is not null; part = part.Parent)
        {
            if (part == whole)
                return true;
        }
        return false;
    }

    // A press that its window's closing has cut short must not leave the button dead.
    private bool IsPressed => _press is { IsDone: false };

    public bool CanExecute(object? parameter) => Interactable;

    public void Execute(object? parameter) => Press();

    public void Press()
    {
        if (!Interactable || IsPressed || !_holder.IsActiveAndEnabled)
            return;
        if (_clickSound)
            ClientMusicPlayer.PlayClickSound();
        _press = _holder.StartRoutine(ShowPressThenAct());
    }

    partial void OnInteractableChanged(bool value) => CanExecuteChanged?.Invoke(this, EventArgs.Empty);

    private IEnumerator<Wait> ShowPressThenAct()
    {
        try
        {
            foreach (var step in _steps)
            {
                Scale = step.Scale;
                yield return Wait.RealSeconds(step.Seconds);
            }
        }
        finally
        {
            Scale = 1;
        }
        // The action may close the window, which would end this routine in the middle of it.
        _press = null;
        _onClick();
        OnPressed.Raise();
    }
}

/// <summary>A part of a button's press: the scale it takes, and for how long.</summary>
public readonly record struct PressStep(float Scale, float Seconds)
{
    /// <summary>The short press of nearly every button.</summary>
    public static IReadOnlyList<PressStep> Tap { get; } = [new(0.95f, 0.07f), new(1, 0.15f)];

    /// <summary>A slower press that springs back, for moments that deserve it.</summary>
    public static IReadOnlyList<PressStep> Spring { get; } = [new(0.9f, 0.2f), new(1.1f, 0.2f), new(1, 0.2f)];
}
