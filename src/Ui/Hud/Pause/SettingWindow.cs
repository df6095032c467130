using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Hud;

/// <summary>The menu of the running game: go on, save, load, start anew, leave, and the settings of map and countries.</summary>
public sealed class SettingWindow : WindowBase
{
    private static readonly LocalizedText _saveString = new("pause.save");
    private static readonly LocalizedText _replaceQuestionString = new("savedGame.replaceQuestion");
    private static readonly LocalizedText _endLessonsQuestionString = new("savedGame.endLessonsQuestion");
    private static readonly LocalizedText _restartString = new("pause.restart");
    private static readonly LocalizedText _restartQuestionString = new("pause.restartQuestion");
    private static readonly LocalizedText _mainMenuString = new("pause.mainMenu");
    private static readonly LocalizedText _mainMenuQuestionString = new("pause.mainMenuQuestion");

    public SettingWindow() : base(WindowId.PauseSetting)
    {
        ContinueButton = new AnimatedButton(this, ContinueGame);
        Pages = [Page(0), Page(1)];
        Slots = [.. Enumerable.Range(1, ISaveLoadService.SlotCount).Select(number => new SaveSlotOption(number, new AnimatedButton(this, () => ChooseSlot(number))))];
        SaveButton = new AnimatedButton(this, SaveGame);
        LoadButton = new AnimatedButton(this, () => SavedGames.Open());
        WikiButton = new AnimatedButton(this, WikiWindowOpen);
        RestartButton = new AnimatedButton(this, () => Ask(_restartString, _restartQuestionString, ReloadMission));
        MainMenuButton = new AnimatedButton(this, () => Ask(_mainMenuString, _mainMenuQuestionString, GoToMainMenu));
    }

    public AnimatedButton ContinueButton { get; }

    /// <summary>The slots to save in, and the settings.</summary>
    public IReadOnlyList<OptionButton> Pages { get; }

    public IReadOnlyList<SaveSlotOption> Slots { get; }

    public AnimatedButton SaveButton { get; }

    public AnimatedButton LoadButton { get; }

    public AnimatedButton WikiButton { get; }

    public AnimatedButton RestartButton { get; }

    public AnimatedButton MainMenuButton { get; }

    public MapSettingUI MapSetting { get; private set; } = null!;

    private LoadGameWindow SavedGames => Services.UIFactory.windowsGameHolder!.GetWindow<LoadGameWindow>()!;

    private TimeWindow? Clock => Services.UIFactory.windowsGameHolder?.GetWindow<TimeWindow>();

    public override void Open()
    {
        base.Open();
        MapSetting.OpenWindow();
        OptionButton.ChooseOnly(Pages, 0);
        ChooseSlot(Math.Max(Services.GameFactory.MapGameController?.SaveSlot ?? 0, 1));
        StartRoutine(ShowSlotsWhenSaved());
    }

    public override void Close()
    {
        base.Close();
        if (Services.GameFactory.MapGameController is { isGamePlaying: true })
            Clock?.ResumeFromMenu();
    }

    /// <summary>
    /// Saves in the chosen slot. Only what this game was loaded from or last saved in is replaced unasked, and the lessons do not
    /// end unasked either.
    /// </summary>
    public void SaveGame()
    {
        if (!ChackFreeRAM.IsGoodRam(isLoad: false))
            return;
        var slot = Slots.First(slot => slot.IsChosen);
        var language = Languages.OfPlayer;
        var questions = new List<string>();
        if (slot.Game is { } old && slot.Number != Services.GameFactory.MapGameController!.SaveSlot)
            questions.Add(string.Format(CultureInfo.InvariantCulture, _replaceQuestionString[language], old.CountryName, old.Date));
        if (Services.Tutorial.IsTutorial)
            questions.Add(_endLessonsQuestionString[language]);
        if (questions.Count == 0)
            SaveIn(slot);
        else
            UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_saveString[language], string.Join("\n", questions), () => SaveIn(slot)) with { IsHarmful = true });
    }

    /// <summary>Leaves the game for the main menu, as the player or the end of the tutorial wants it.</summary>
    public void GoToMainMenu()
    {
        if (Services.Tutorial.IsTutorial)
            Services.Tutorial.FinishTutorial();
        Services.GameFactory.MapGameController?.LeaveToMenu();
    }

    protected override void OnAwake() =>
        MapSetting = SceneObject.With<MapSettingUI>(Owner);

    protected override void InitOnStartMonoBeh()
    {
        SavedGames.PropertyChanged += (_, _) => ShowSlots();
        ShowSlots();
    }

    private OptionButton Page(int number) => new(new AnimatedButton(this, () => OptionButton.ChooseOnly(Pages, number)));

    private void ChooseSlot(int number) => OptionButton.ChooseOnly(Slots, number - 1);

    private void ShowSlots()
    {
        foreach (var slot in Slots)
            slot.Game = SavedGames.Games.FirstOrDefault(game => game.Slot == slot.Number);
    }

    private void SaveIn(SaveSlotOption slot)
    {
        // Whoever saves plays on without a teacher.
        if (Services.Tutorial.IsTutorial)
            Services.Tutorial.FinishTutorial();
        Services.GameFactory.MapGameController!.SaveGame(slot.Number);
        StartRoutine(ShowSlotsWhenSaved());
    }

    private IEnumerator<Wait> ShowSlotsWhenSaved()
    {
        SaveButton.Interactable = false;
        MainMenuButton.Interactable = !Services.SaveLoad.IsSaving;
        yield return Wait.While(() => Services.SaveLoad.IsSaving);
        MainMenuButton.Interactable = true;
        SavedGames.ShowSaveGameList();
        yield return Wait.Until(() => Services.GameFactory.MapGameController is { IsWorldComplete: true });
        SaveButton.Interactable = true;
    }

    private void Ask(LocalizedText title, LocalizedText question, Action accept) =>
        Services.GameFactory.MapGameController?.AskUnlessSaved(title, question, accept);

    private void ContinueGame()
    {
        Clock?.OnPLay();
        Close();
    }

    private void WikiWindowOpen()
    {
        if (Services.UIFactory.windowsGameHolder?.GetWindow(WindowId.GameWiki) is not { } wiki)
            return;
        wiki.Open();
        FirebaseInit.LogEvent(AnalyticsEvents.OpenWikiWindowEvent);
    }

    private void ReloadMission() => Services.GameFactory.MapGameController?.Restart();
}
