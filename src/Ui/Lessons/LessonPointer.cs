using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Lessons;

/// <summary>A hand, a ring and a soft light show a beginner what is meant.</summary>
public sealed partial class LessonPointer : Component
{
    /// <summary>A button, a place of the map or units of the board; nothing while he is to watch or to find out himself.</summary>
    [ObservableProperty]
    public partial object? Target { get; private set; }

    internal void PointAt(object? target)
    {
        if (Equals(Target, target))
            return;
        (Target as AnimatedButton)?.IsPointedAt = false;
        Target = target;
        (target as AnimatedButton)?.IsPointedAt = true;
    }

    protected override void OnDestroyed() => PointAt(null);
}
