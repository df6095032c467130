using Kestrava.Game.Core;

namespace Kestrava.Ui.Lessons;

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

    /// <summary>What the player should press now: a button, a place of the map or units of the board.</summary>
    public Func<object?> Points { get; init; } = () => null;

    /// <summary>The player has done what was asked. Without it, he is to read and press on.</summary>
    public Func<bool>? IsDone { get; init; }
}
