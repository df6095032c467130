using Kestrava.Engine;

namespace Kestrava.Workshop.Playground;

/// <summary>A click on one thing shows and hides another; a click on anything else hides it.</summary>
public sealed class ClickToToggleObject : Behaviour
{
    public SceneObject? ObjectToToggle { get; set; }

    /// <summary>What has to be clicked.</summary>
    public Body? ObjectP { get; set; }

    public bool IsVisible { get; private set; }

    protected override void OnStarted()
    {
        ObjectToToggle?.SetActive(false);
        Field.Current.Pressed.Add(OnPressed);
    }

    protected override void OnDestroyed() => Scenes.Find<Field>()?.Pressed.Remove(OnPressed);

    private void OnPressed(Body hit)
    {
        IsVisible = hit == ObjectP && !IsVisible;
        ObjectToToggle?.SetActive(IsVisible);
    }
}
