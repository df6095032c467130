/*
 * Checks that the program starts into the menu and that repeated trips into a game leak nothing.
 * Visit plays one game and leaves it, giving back a weak reference to its map. Remains then
 * describes as text what is still held by the game loop and the services, using Holdings to count
 * the contents of their fields. The text after each visit must equal the one after the first, and
 * once garbage is collected no map may be alive.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Game.Tests.Startup;

public sealed class StartUpTests : GameTest
{
    private const int Visits = 20;

    [Fact]
    public void The_program_comes_up_in_the_menu_without_an_error()
    {
        StartToMenu();
        Assert.IsType<LoadMenuState>(Get<IGameFactory>().StateMachine.ActiveState);
    }

    [Fact]
    public void Menu_and_map_leave_nothing_behind_when_they_are_left()
    {
        StartToMenu();
        // The baseline is taken after one visit, not before it, so that things created once and
        // kept on purpose do not count as a leak.
        var maps = new List<WeakReference> { Visit() };
        var first = Remains();
        while (maps.Count < Visits)
        {
            maps.Add(Visit());
            Assert.Equal(first, Remains());
        }

        // The first collection queues objects with finalizers, the wait lets these run, and the
        // second frees what they still held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(maps, map => map.IsAlive);
    }

    /// <summary>Plays for some days, opens every window once and leaves as the player does. Gives the map that was left.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Visit()
    {
        // Only the weak reference leaves this method. As it is not inlined, its locals cannot
        // linger in the caller's frame and keep a map alive.
        var map = new WeakReference(StartGame().map);
        var time = Get<ITimeService>();
        var day = time.AllDayCounter;
        while (time.AllDayCounter <= day + 3)
        {
            // Time would wait for an answer to what a neighbour may ask.
            UIPopupController.CloseAllPopUp();
            Run(0.1f);
        }

        var windows = Get<IUIFactory>().windowsGameHolder!;
        // The copy keeps the loop valid if opening a window changes the list.
        foreach (var window in windows.windows.ToArray())
        {
            window.Open();
            Run(0.1f);
        }
        windows.GetWindow<SettingWindow>()!.GoToMainMenu();
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        Run(3);
        return map;
    }

    /// <summary>What lives in the menu, what each service holds and who listens to it.</summary>
    private static string Remains()
    {
        // Single is generic, so it is closed over each service interface by reflection.
        var services = typeof(IService).Assembly.GetTypes()
            .Where(type => type.IsInterface && type != typeof(IService) && type.IsAssignableTo(typeof(IService)))
            .Select(type => typeof(AllServices).GetMethod(nameof(AllServices.Single))!.MakeGenericMethod(type).Invoke(AllServices.Container, null));
        return $"components and routines {GameLoop.Load}, {string.Join(", ", services.OfType<IService>().SelectMany(Holdings))}";
    }

    private static IEnumerable<string> Holdings(IService service)
    {
        foreach (var field in service.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public))
        {
            // Event lists are recognised by the start of their type name, because the runtime name
            // of a generic type carries a suffix. Null and other values count as 0 and are left
            // out of the text.
            var count = field.GetValue(service) switch
            {
                Delegate action => action.GetInvocationList().Length,
                ICollection collection => collection.Count,
                { } value when value.GetType().Name.StartsWith(nameof(EventList), StringComparison.Ordinal) =>
                    (int)value.GetType().GetProperty(nameof(EventList.Count))!.GetValue(value)!,
                _ => 0,
            };
            if (count > 0)
                yield return $"{service.GetType().Name}.{field.Name} {count}";
        }
    }
}
