using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Store;

/// <summary>A premium politician in a store. All of them serve every player; here he gets to know them.</summary>
public sealed class ShopPersonSlotUI : Row
{
    public string PersonName { get; private set; } = "";

    public Sprite? Portrait { get; private set; }

    public AnimatedButton InfoButton { get; private set; } = null!;

    public void Init(PoliticPerson person)
    {
        PersonName = person.name;
        Portrait = AllServices.Container.Get<IStaticDataService>().GetImage(SpriteCategory.Person, person.idImage);
        InfoButton = new AnimatedButton(this, () => ShopPersonInfoWindow.Show(person));
    }
}
