using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>A saved game in the list, and what can be done with it.</summary>
public sealed class SaveSlotUI : Row
{
    private static readonly LocalizedText _deleteQuestionString = new("savedGame.deleteQuestion");

    private LoadGameWindow _window = null!;
    private ISaveLoadService _saveLoad = null!;

    public SaveSlotUI()
    {
        PlayButton = new AnimatedButton(this, PlaySavedGame);
        ShareButton = new AnimatedButton(this, ShareSaveFileThroughSocialMedia);
        DeleteButton = new AnimatedButton(this, DelateSaveFile);
    }

    public SavedGameCard Card { get; private set; } = null!;

    public bool IsNewest => Card == _window.Newest;

    public AnimatedButton PlayButton { get; }

    public AnimatedButton ShareButton { get; }

    public AnimatedButton DeleteButton { get; }

    public void Init(LoadGameWindow window, ISaveLoadService saveLoad, SavedGameCard card) =>
        (_window, _saveLoad, Card) = (window, saveLoad, card);

    public void PlaySavedGame() => _window.Play(Card.Path);

    /// <summary>Shows where the file lies, so that it can be sent or carried away.</summary>
    public void ShareSaveFileThroughSocialMedia() => Device.ShowFile(Card.Path);

    public void DelateSaveFile()
    {
        if (!File.Exists(Card.Path))
            return;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask($"{Card.CountryName} · {Card.Date}", _deleteQuestionString[Languages.OfPlayer], AcceptDeleteSavedGame) with { IsHarmful = true });
    }

    private void AcceptDeleteSavedGame()
    {
        _saveLoad.DeleteSave(Card.Path);
        _window.ShowSaveGameList();
    }
}
