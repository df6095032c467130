using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Store;

/// <summary>A politician from near: face, character, what he changes and what he earns. It lies over the window that he is met in.</summary>
public sealed class ShopPersonInfoWindow() : WindowBase(WindowId.PersonInfo)
{
    public PersonCard Person { get; private set; } = null!;

    /// <summary>Opens the window of the running game or, without one, of the menu.</summary>
    public static void Show(PoliticPerson person)
    {
        var screen = AllServices.Container.Get<IUIFactory>();
        (screen.windowsGameHolder ?? screen.windowsMenuHolder)?.GetWindow<ShopPersonInfoWindow>()?.OpenAndShowPerson(person);
    }

    public void OpenAndShowPerson(PoliticPerson politicPerson)
    {
        Open();
        Person.Show(politicPerson);
    }

    protected override void OnAwake() => Person = Owner.AddComponent<PersonCard>();
}
