using System.Diagnostics;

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
        catch (Exception exception) when (StopDebugger())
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
        catch (Exception exception) when (StopDebugger())
        {
            Log.Exception(exception);
        }
    }

    /// <summary>
    /// True always: in the filter of a catch, it stops an attached debugger while the code that has failed still stands on
    /// the stack.
    /// </summary>
    [DebuggerHidden]
    internal static bool StopDebugger()
    {
        if (Debugger.IsAttached)
            Debugger.Break();
        return true;
    }
}
