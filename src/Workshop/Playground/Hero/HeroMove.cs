/*
 * Pulls the hero down each frame through his CharacterController, and writes and restores his
 * place together with the name of the scene. A place saved in another scene is ignored.
 */
using System.Numerics;
using Kestrava.Engine;
using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Lets the hero fall to the floor; nobody leads him. A saved place takes him back.</summary>
public sealed class HeroMove : Behaviour, ISavedProgress
{
    public float MovementSpeed { get; set; } = 1;

    private CharacterController Controller => field ??= Owner.GetComponent<CharacterController>()!;

    public void Warp(Vector3 to)
    {
        // The controller does not move while it is off, so nothing shifts him during the jump. He
        // arrives higher by his height and falls from there.
        Controller.IsOn = false;
        Body.Position = to.AddY(Controller.Height);
        Controller.IsOn = true;
    }

    public void LoadProgress(PlayerProgress progress)
    {
        if (progress.WorldData?.PositionOnLevel is { Position: { } position } saved && saved.Level == Scenes.ActiveName)
            Warp(position.AsVector());
    }

    public void UpdateProgress(PlayerProgress progress)
    {
        progress.WorldData ??= new WorldData();
        progress.WorldData.PositionOnLevel = new PositionOnLevel { Level = Scenes.ActiveName, Position = Body.Position.AsVectorData() };
    }

    /// <summary>
    /// Gravity serves as a steady speed here; nothing builds up from frame to frame.
    /// </summary>
    protected override void EachFrame() => Controller.Move(Field.Gravity * MovementSpeed * Clock.FrameTime);
}
