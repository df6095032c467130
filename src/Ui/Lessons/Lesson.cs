using Kestrava.Game.Core;

namespace Kestrava.Ui.Lessons;

/// <summary>What the player should do at this moment. Hand and words come together, so that they always mean the same.</summary>
/// <param name="Target">A button, a place of the map, an army or units of the board; nothing while he is to watch or to choose himself.</param>
/// <param name="Text">What the adviser says; by default the words of the lesson.</param>
internal sealed record Cue(object? Target = null, LocalizedText Text = default);

/// <summary>
/// A step of the first game: what the adviser says, where he points, and what ends it. All are asked again and again,
/// so a player who goes elsewhere meanwhile is led back from where he is.
/// </summary>
/// <param name="Step">Its number, as the statistics and the phases know it.</param>
/// <param name="Text">Nothing if he stays silent.</param>
internal sealed record Lesson(float Step, LocalizedText Text = default, string Clip = "")
{
    /// <summary>Prepares the ground, before he speaks.</summary>
    public Action? Begin { get; init; }

    /// <summary>Gives the player what he lacks for what is asked of him.</summary>
    public Action? Provide { get; init; }

    /// <summary>What the player should do now. Nothing lets the words stand for the moment, without the hand.</summary>
    public Func<Cue?> Points { get; init; } = () => new Cue();

    /// <summary>The army or place he speaks of while there is nothing to do but to read.</summary>
    public Func<object?> Shows { get; init; } = () => null;

    /// <summary>The player has done what was asked. Without it, he is to read and press on.</summary>
    public Func<bool>? IsDone { get; init; }
}
