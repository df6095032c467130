using Kestrava.Trials;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>The first game, as far as a beginner has come in it.</summary>
internal static class LessonExhibits
{
    private const float FirstStep = 1;
    private const float ArmyStep = 2;
    private const float BoardStep = 5;
    private const float FactoryStep = 12;
    private const float SwedenStep = 23;
    private const float WarStep = 23.2f;

    public static void ShowRebels() => LearnUpTo(FirstStep);

    public static void ShowArmy() => LearnUpTo(ArmyStep);

    public static void ShowBoard() => LearnUpTo(BoardStep);

    public static void ShowFactory() => LearnUpTo(FactoryStep);

    public static void ShowTalks() => LearnUpTo(SwedenStep);

    public static void ShowWar() => LearnUpTo(WarStep);

    private static void LearnUpTo(float step)
    {
        StartToMenu();
        Services.GameFactory.MenuSceneController!.StartTutorial();
        new Beginner().Learn(step);
        Pass(1);
    }
}
