using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>Lets the player choose the language. It is used at once, and the window stays open.</summary>
public sealed class LanguageWindow() : WindowBase(WindowId.Language)
{
    private bool _isFirstTimeBehaviour;

    /// <summary>One for each language, in the order of their numbers.</summary>
    public IReadOnlyList<LanguageChoice> Choices { get; private set; } = [];

    public override void Open()
    {
        base.Open();
        MarkChosen();
    }

    public override void Close()
    {
        base.Close();
        if (!_isFirstTimeBehaviour)
            return;
        _isFirstTimeBehaviour = false;
        // Whoever leaves the marked language as it is has chosen it.
        Services.GameData.SetGameLanguage(Services.GameData.gameLanguage);
        Services.GameFactory.MenuSceneController?.StartFirstTimeTutorial();
    }

    /// <summary>The player sees the game for the first time: closing the window leads on to the first words of the adviser.</summary>
    public void SetFirstTimeBeheviour() => _isFirstTimeBehaviour = true;

    public void OnSelectionChanged(int language)
    {
        Services.GameData.SetGameLanguage(language);
        Services.UIFactory.windowsMenuHolder?.GetWindow<GameRegimeWindow>()?.NameAnew();
        Services.UIFactory.windowsMenuHolder?.GetWindow<CountrySelectionWindow>()?.NameAnew();
        Services.GameFactory.MenuSceneController?.RepeatOffer();
        MarkChosen();
    }

    protected override void OnAwake() =>
        Choices = [.. Languages.Names.Select((name, number) => new LanguageChoice(name, new AnimatedButton(this, () => OnSelectionChanged(number))))];

    private void MarkChosen() => OptionButton.ChooseOnly(Choices, Services.GameData.gameLanguage);
}

/// <summary>A language under the name that its speakers give it.</summary>
public sealed class LanguageChoice(string name, AnimatedButton button) : OptionButton(button)
{
    public string Name { get; } = name;
}
