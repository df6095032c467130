using Kestrava.Engine;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>Runs the game for a command: in a folder that goes afterwards, and telling only what went wrong.</summary>
internal static class Quietly
{
    /// <param name="play">Adds what it finds wrong itself to the errors that the game has logged.</param>
    /// <returns>The program's exit code.</returns>
    public static int Run(string name, Action<List<string>> play)
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory($"kestrava-{name}-").FullName);
        var errors = new List<string>();
        Log.ToConsole = false;
        Log.Written += (level, line) =>
        {
            if (level == LogLevel.Error)
                errors.Add(line);
        };
        try
        {
            play(errors);
        }
        catch (ArgumentException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 2;
        }
        catch (InvalidOperationException stuck)
        {
            // What was logged before may say why.
            errors.Add(stuck.Message);
        }
        finally
        {
            Playthrough.AwaitSave();
            Directory.Delete(Folders.Persistent, recursive: true);
        }
        foreach (var error in errors.Distinct())
            Console.Error.WriteLine(error);
        return errors.Count == 0 ? 0 : 1;
    }
}
