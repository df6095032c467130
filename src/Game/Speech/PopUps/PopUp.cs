using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;

namespace Kestrava.Game.Speech;

/// <summary>
/// A box in one of the fixed places. A new show replaces all it held; answers to the old content then no longer
/// touch the new one.
/// </summary>
public abstract partial class PopUp : Component
{
    private int _content;
    private int _answeredContent;

    /// <summary>A hand points at the answer while the player learns the game.</summary>
    [ObservableProperty]
    public partial bool IsHandShown { get; set; }

    /// <summary>An answer is being carried out; the box closes after it.</summary>
    public bool IsAnswering { get; private set; }

    public virtual void Hide() => Owner.SetActive(false);

    /// <summary>Begins new content. Bind its buttons by <see cref="Answer"/>, then call <see cref="Appear"/>.</summary>
    protected void Renew() => _content++;

    protected void Appear()
    {
        Owner.MoveToEnd();
        Owner.SetActive(true);
    }

    /// <summary>
    /// Binds what a button does to the present content: its first answer counts, then the box hides, unless the
    /// answer, or someone else since the press, has filled it anew.
    /// </summary>
    protected Action Answer(Action? act)
    {
        var content = _content;
        return () =>
        {
            if (_answeredContent >= content)
                return;
            _answeredContent = content;
            IsAnswering = true;
            try
            {
                act?.Invoke();
            }
            finally
            {
                IsAnswering = false;
                if (_content == content)
                    Hide();
            }
        };
    }

    /// <summary>A button that gives an answer, with the click that all answers share unless it has a sound of its own.</summary>
    protected AnimatedButton AnswerButton(Action? act, Action? playSound = null, IReadOnlyList<PressStep>? press = null)
    {
        var answer = Answer(act);
        return new AnimatedButton(this, Act, clickSound: false, press);

        void Act()
        {
            (playSound ?? ClientMusicPlayer.PlayClickYNSound)();
            answer();
        }
    }
}
