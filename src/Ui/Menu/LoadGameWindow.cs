using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>The saved games, to go on with one. It stands in the menu and in the running game.</summary>
public sealed partial class LoadGameWindow : WindowBase
{
    private static readonly LocalizedText _loadString = new("pause.load");
    private static readonly LocalizedText _loadQuestionString = new("savedGame.loadQuestion");

    public LoadGameWindow() : base(WindowId.LoadGame)
    {
        Saves = new RowList<SaveSlotUI>(this);
        ImportButton = new AnimatedButton(this, PickFile);
    }

    public RowList<SaveSlotUI> Saves { get; }

    public AnimatedButton ImportButton { get; }

    /// <summary>Known while the window is closed, too: other windows show some of them.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Newest), nameof(Next), nameof(HasSeveral))]
    public partial IReadOnlyList<SavedGameCard> Games { get; private set; } = [];

    public bool HasSeveral => Games.Count > 1;

    /// <summary>The one that the player has left last.</summary>
    public SavedGameCard? Newest => Games.MaxBy(game => game.WrittenAt);

    /// <summary>The file that the player wants to go on with; nothing until he has chosen one.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Next))]
    public partial string? ChosenPath { get; set; }

    /// <summary>The one to go on with: the newest, until another is chosen.</summary>
    public SavedGameCard? Next => Games.FirstOrDefault(game => game.Path == ChosenPath) ?? Newest;

    public override void Open()
    {
        base.Open();
        ShowSaveGameList();
    }

    public void ShowSaveGameList()
    {
        Games = Services.SaveLoad.LoadGame().ConvertAll(save => new SavedGameCard(save, Services.StaticData));
        Saves.Fill(Games, (slot, game) => slot.Init(this, Services.SaveLoad, game));
    }

    /// <summary>Plays a saved game from anywhere on the machine.</summary>
    public void PickFile() => Device.PickFile([".json"], path =>
    {
        if (path is not null && IsActiveAndEnabled)
            Play(path);
    });

    /// <summary>Goes on with the game in a file, or says why that cannot be.</summary>
    public void Play(string path)
    {
        if (Services.SaveLoad.ReadFile(path, out var refusal) is not { } saved)
            UIPopupController.ShowSmallPopUp(PopUpMessage.Info(refusal));
        else if (Services.GameFactory.MapGameController is { } running)
            running.AskUnlessSaved(_loadString, _loadQuestionString, () => running.LeaveFor(saved));
        else
            Services.GameFactory.MenuSceneController!.StartSavedGame(saved);
    }
}
