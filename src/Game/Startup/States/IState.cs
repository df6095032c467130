namespace Kestrava.Game.Startup;

/// <summary>A stage of the program, such as the main menu. It keeps its fields between visits.</summary>
public interface IState
{
    void Enter();
}
