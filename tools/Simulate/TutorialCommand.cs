using System.Globalization;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>tutorial: plays the first game as a beginner who does what he is shown, or often something else.</summary>
internal static class TutorialCommand
{
    private const string Usage = "Usage: Simulate tutorial [--seed 1] [--wandering 0]   (in how many of 100 moments he does something else)";

    public static int Run(string[] arguments)
    {
        var options = new Dictionary<string, int> { ["--seed"] = 1, ["--wandering"] = 0 };
        if (!Options.Read(arguments, options))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        return Quietly.Run("tutorial", errors =>
        {
            Beginner.Begin(options["--seed"]);
            foreach (var (step, seconds) in new Beginner(options["--wandering"] / 100f).Learn())
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{step,6}{seconds,8:F0} s"));
        });
    }
}
