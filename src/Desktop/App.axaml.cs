using Avalonia;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Markup.Xaml;
using Kestrava.Desktop.Pictures;
using Kestrava.Desktop.Sound;
using Kestrava.Desktop.Ui;
using Kestrava.Engine;

namespace Kestrava.Desktop;

public sealed class App : Application
{
    public override void Initialize()
    {
        AvaloniaXamlLoader.Load(this);
        WheelScroll.Register();
        PressSound.Register();
        WordBreaks.Register();
    }

    public override void OnFrameworkInitializationCompleted()
    {
        if (ApplicationLifetime is IClassicDesktopStyleApplicationLifetime desktop)
        {
            var window = new MainWindow();
            desktop.MainWindow = window;
            desktop.Exit += (_, _) => GameLoop.Quit();
            Device.QuitRequested = () => desktop.Shutdown();
            Device.PickFile = (extensions, answer) => FileChoice.Ask(window, extensions, answer);
            Device.CanShowPicture = PictureFile.IsReadable;
            Device.OpenPage = address => window.Launcher.LaunchUriAsync(address);
            Device.ShowFile = path => FileInFolder.Show(window, path);
            OutsideEnd.Watch();
            if (Program.IsSecond)
                StartUp.Refuse(window);
            else
                StartUp.Begin(window, Program.Options);
        }
        base.OnFrameworkInitializationCompleted();
    }
}
