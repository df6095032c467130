using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>The saved games: the one to go on with, and the others behind an arrow.</summary>
public sealed partial class GameRegimeWindow
{
    /// <summary>All of them; empty while the list is closed.</summary>
    public RowList<GameRegimeSavedSlotUI> SavedSlots { get; }

    /// <summary>Opens the list and closes it.</summary>
    public AnimatedButton OtherSavesButton { get; }

    [ObservableProperty]
    public partial bool IsChoosingSave { get; private set; }

    /// <summary>Goes on with this game next, and sets period, difficulty and country for a new one like it.</summary>
    public void UpdateSlectedCountryFromSaveSlot(SavedGameCard save)
    {
        if (IsLeaving)
            return;
        CloseSaves();
        // Its countries are those of the period before.
        FindWindow(WindowId.CountrySelect)?.Close();
        SavedGames.ChosenPath = save.Path;
        if (Services.StaticData.GameComplicationDatas.ElementAtOrDefault(save.Difficulty) is { } difficulty)
            Services.GameData.GameComplicationData = difficulty;
        MarkComplication();
        SelectPeriod(save.PeriodType);
        ShowCountryInfo(FindPlayable(save.CountryIndex));
    }

    private void ToggleSaves()
    {
        if (IsChoosingSave)
        {
            CloseSaves();
            return;
        }
        SavedSlots.Fill(SavedGames.Games, (slot, game) => slot.Init(this, game));
        SavedSlots.Selected = SavedSlots.FirstOrDefault(slot => slot.Card == SavedGames.Next);
        IsChoosingSave = true;
    }

    private void CloseSaves()
    {
        IsChoosingSave = false;
        SavedSlots.Clear();
    }
}
