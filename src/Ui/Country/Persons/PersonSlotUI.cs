using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>A politician in a list, either to be hired or as a piece of the player's collection.</summary>
public sealed class PersonSlotUI : Row
{
    private static readonly LocalizedText _doYouHire = new("person.hireQuestion");

    public PersonCard Person { get; private set; } = null!;

    /// <summary>Nothing in the collection.</summary>
    public AnimatedButton? HireButton { get; private set; }

    public void InitForHire(PoliticPerson person, MapGameController? player, Action hire)
    {
        ShowPerson(person, player);
        HireButton = new AnimatedButton(this, () => Person.AskToHire(_doYouHire, hire));
    }

    public void InitFromCollectionWindow(PoliticPerson person)
    {
        ShowPerson(person);
        Person.SalaryHintButton.IsVisible = false;
    }

    private void ShowPerson(PoliticPerson person, MapGameController? player = null)
    {
        Person = Owner.AddComponent<PersonCard>();
        Person.Show(person, player);
    }
}
