namespace Kestrava.Desktop.Ui;

/// <summary>A view that follows every frame, not only changes of properties.</summary>
public interface ILiveView
{
    /// <summary>Whether it shows the game as it is now, and nothing is left to do in the background.</summary>
    bool IsSettled { get; }

    /// <summary>Called after each frame of the game while the view is seen.</summary>
    void ShowFrame();
}
