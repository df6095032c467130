using Kestrava.Engine;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>The settings of the main menu. It is a panel: whoever shows it switches its object on.</summary>
public sealed class GlobalSettingWindow : Component
{
    public const string SoundString = "sound";
    public const string SounfEffectString = "effects";
    public const string AutoSaveString = "autosave";

    public GlobalSettingWindow()
    {
        CloseButton = new AnimatedButton(this, Close);
        Sound = new StoredSwitch(this, SoundString, ClientMusicPlayer.OnSound, ClientMusicPlayer.OffSound);
        Effects = new StoredSwitch(this, SounfEffectString, ClientMusicPlayer.OnEffects, ClientMusicPlayer.OffEffects);
        Autosave = new StoredSwitch(this, AutoSaveString);
        LanguageButton = new AnimatedButton(this, OpenLanguageWindow);
        SavesButton = new AnimatedButton(this, () => Window(WindowId.LoadGame)?.Open());
        TutorialButton = new AnimatedButton(this, () => (Window(WindowId.GameRegime) as GameRegimeWindow)?.menuSceneController.StartTutorial());
        Pages = PageButton.ForAll(this);
    }

    public AnimatedButton CloseButton { get; }

    public StoredSwitch Sound { get; }

    public StoredSwitch Effects { get; }

    public StoredSwitch Autosave { get; }

    public AnimatedButton LanguageButton { get; }

    public AnimatedButton SavesButton { get; }

    public AnimatedButton TutorialButton { get; }

    public IReadOnlyList<PageButton> Pages { get; }

    public void Close() => Owner.SetActive(false);

    protected override void OnEnabled()
    {
        Sound.Refresh();
        Effects.Refresh();
        Autosave.Refresh();
    }

    private static WindowBase? Window(WindowId id) => AllServices.Container.Get<IUIFactory>().windowsMenuHolder?.GetWindow(id);

    private void OpenLanguageWindow()
    {
        if (Window(WindowId.Language) is not { } language)
            return;
        language.Open();
        Close();
    }
}
