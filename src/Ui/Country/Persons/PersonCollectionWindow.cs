using Kestrava.Engine;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>The premium politicians, all of whom belong to the player. The rank window shows them.</summary>
public sealed class PersonCollectionWindow : Component
{
    public PersonCollectionWindow()
    {
        Persons = new RowList<PersonSlotUI>(this);
        CloseButton = new AnimatedButton(this, Close);
    }

    public RowList<PersonSlotUI> Persons { get; }

    public AnimatedButton CloseButton { get; }

    public void OpenWindow()
    {
        Owner.SetActive(true);
        var collected = AllServices.Container.Get<IStaticDataService>().PoliticPersonsList.Where(person => person.isShopPremium);
        Persons.Fill(collected, (slot, person) => slot.InitFromCollectionWindow(person));
    }

    public void Close() => Owner.SetActive(false);
}
