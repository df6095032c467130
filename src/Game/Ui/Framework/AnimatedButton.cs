using System.Windows.Input;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Ui.Framework;

/// <summary>
/// A button that first shows its press and then acts. It takes no second press in between, and a press ends with
/// the window that holds it. Views bind to it as a command and show <see cref="Scale"/>.
/// </summary>
public sealed partial class AnimatedButton : ObservableObject, ICommand
{
    private const float ScaleDown = 0.95f;
    private const float ScaleUp = 1;
    private const float AnimationDurationShort = 0.07f;
    private const float AnimationDurationLong = 0.15f;

    private readonly Component _holder;
    private readonly Action _onClick;
    private readonly bool _clickSound;
    private Routine? _press;

    [ObservableProperty]
    public partial bool Interactable { get; set; } = true;

    [ObservableProperty]
    public partial bool IsVisible { get; set; } = true;

    [ObservableProperty]
    public partial float Scale { get; private set; } = ScaleUp;

    public AnimatedButton(Component holder, Action onClick, bool clickSound = true)
    {
        _holder = holder;
        _onClick = onClick;
        _clickSound = clickSound;
    }

    public event EventHandler? CanExecuteChanged;

    /// <summary>How the sound of a press is played; the music player puts itself here.</summary>
    public static Action PlayClickSound { get; set; } = () => { };

    // A press that its window's closing has cut short must not leave the button dead.
    private bool IsPressed => _press is { IsDone: false };

    public bool CanExecute(object? parameter) => Interactable;

    public void Execute(object? parameter) => Press();

    public void Press()
    {
        if (!Interactable || IsPressed || !_holder.IsActiveAndEnabled)
            return;
        if (_clickSound)
            PlayClickSound();
        _press = _holder.StartRoutine(ShowPressThenAct());
    }

    partial void OnInteractableChanged(bool value) => CanExecuteChanged?.Invoke(this, EventArgs.Empty);

    private IEnumerator<Wait> ShowPressThenAct()
    {
        try
        {
            Scale = ScaleDown;
            yield return Wait.RealSeconds(AnimationDurationShort);
            Scale = ScaleUp;
            yield return Wait.RealSeconds(AnimationDurationLong);
        }
        finally
        {
            Scale = ScaleUp;
        }
        // The action may close the window, which would end this routine in the middle of it.
        _press = null;
        _onClick();
    }
}
