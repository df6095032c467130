using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Simulate;

/// <summary>check-data: says how much there is of everything and what does not fit together.</summary>
internal static class CheckDataCommand
{
    public static int Run()
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-check-").FullName);
        Log.Level = LogLevel.Error;
        try
        {
            return Reports.Tell(DataCheck.Run(StaticDataService.LoadAll(), typeof(GameScenes).Assembly), TranslationCheck.Run(), StartCheck.Run());
        }
        catch (DataException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
        finally
        {
            Directory.Delete(Folders.Persistent, recursive: true);
        }
    }
}
