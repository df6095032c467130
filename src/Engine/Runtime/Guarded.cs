namespace Kestrava.Engine;

/// <summary>Runs code of one listener or component so that its failure does not stop the others.</summary>
public static class Guarded
{
    public static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }

    public static void Run<T>(Action<T> action, T value)
    {
        try
        {
            action(value);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
