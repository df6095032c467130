using Kestrava.Game.Startup;

namespace Kestrava.Ui.Framework;

/// <summary>To the rules the screen is an <see cref="IScreen"/>; windows reach all of it.</summary>
public static class WindowServices
{
    extension(GameServices services)
    {
        public IUIFactory UIFactory => (IUIFactory)services.Screen;
    }
}
