using System.Runtime.InteropServices;
using Avalonia.Threading;
using Kestrava.Engine;
using Kestrava.Ui.Hud;

namespace Kestrava.Desktop;

/// <summary>Ends the game in order when the system, a terminal or another program asks it to, without a window that could be closed.</summary>
internal static class OutsideEnd
{
    private static readonly PosixSignal[] _polite = [PosixSignal.SIGTERM, PosixSignal.SIGHUP, PosixSignal.SIGINT];

    // Nobody listens any more once these are collected.
    private static IReadOnlyList<PosixSignalRegistration> _registrations = [];

    public static void Watch() => _registrations = [.. _polite.Select(signal => PosixSignalRegistration.Create(signal, End))];

    private static void End(PosixSignalContext signal)
    {
        // Else the program would be gone before the game is saved.
        signal.Cancel = true;
        Dispatcher.UIThread.Post(() =>
        {
            Guarded.Run(QuitQuestion.SaveUnasked);
            Device.Quit();
        });
    }
}
