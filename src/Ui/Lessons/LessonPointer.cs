using Kestrava.Engine;

namespace Kestrava.Ui.Lessons;

/// <summary>A hand, a ring and a soft light show a beginner what is meant.</summary>
public sealed class LessonPointer : Component
{
    /// <summary>A button, a place of the map, an army or units of the board; nothing while he is to watch or to find out himself.</summary>
    public object? Target { get; internal set; }

    /// <summary>The army or place of the map that the adviser speaks of, where that is not what is to be pressed.</summary>
    public object? Subject { get; internal set; }
}
