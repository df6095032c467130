using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>A saved game beside the button that goes on with it.</summary>
public sealed class GameRegimeSavedSlotUI : Row
{
    public SavedGameCard Card { get; private set; } = null!;

    public AnimatedButton SelectButton { get; private set; } = null!;

    public void Init(GameRegimeWindow window, SavedGameCard card)
    {
        Card = card;
        SelectButton = new AnimatedButton(this, () => window.UpdateSlectedCountryFromSaveSlot(card));
    }
}
