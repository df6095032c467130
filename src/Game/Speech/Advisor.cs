using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Lessons;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>The chief adviser, who teaches the player the game. What he says can be read again in the message log.</summary>
public static class Advisor
{
    public const string Name = "VERAN";

    /// <summary>Who he is, for whoever shows him.</summary>
    public static Speaker Himself => Speaker.Of(AllServices.Container.Get<IStaticDataService>().TutorialConfigData.veran);

    /// <summary>Writes down what he says in a lesson, which has a box of its own, and speaks it in English.</summary>
    public static void Teach(LocalizedText text, string clip)
    {
        WriteDown(text[Languages.OfPlayer]);
        Speak(clip);
    }

    /// <summary>His words are recorded in English only.</summary>
    public static void Speak(string clip)
    {
        if (Languages.OfPlayer == Languages.English && clip.Length > 0)
            ClientMusicPlayer.PlayTutorialSpeach(clip);
    }

    /// <summary>
    /// Explains something when a player without much experience meets it for the first time:
    /// <c>Advisor.HintOnce("FTTask", hints.HintTxtUI_19, this, experienceBelow: 200)</c>.
    /// </summary>
    public static void HintOnce(string key, LocalizedText text, Component window, float experienceBelow = float.PositiveInfinity)
    {
        // In the lessons he explains it himself.
        if (AllServices.Container.Single<ITutorialService>() is { IsTutorial: true } || Preferences.GetInt(key) != 0 || AllServices.Container.Single<IGameData>()?.xP.Value >= experienceBelow)
            return;
        Preferences.SetInt(key, 1);
        var message = new PopUpMessage(Name, text[Languages.OfPlayer]) { Informative = true, Topic = window };
        UIPopupController.ShowLowSidePopUp(message);
        WriteDown(message.Body);
    }

    private static void WriteDown(string text)
    {
        var country = AllServices.Container.Single<IGameData>()?.PlayerCountryConfig?.CountryIndex ?? 0;
        AllServices.Container.Single<IMessegesService>()?.CreateMassege(MessegeType.Tutorial, country, 0, text);
    }
}
