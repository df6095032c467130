using Kestrava.Engine;

namespace Kestrava.Ui.Lessons;

/// <summary>A hand, a ring and a soft light show a beginner what is meant.</summary>
public sealed class LessonPointer : Component
{
    /// <summary>A button, a place of the map, an army or units of the board; nothing while he is to watch or to find out himself.</summary>
    public object? Target { get; internal set; }
}
