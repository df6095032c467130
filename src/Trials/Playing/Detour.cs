/*
 * Carries out, on the running game, one of five things a player can do beside a lesson. Take draws
 * the action from Dice.Rules and calls it at once, so it returns only when the action is done.
 * Wait moves the calendar through Playthrough, while Negotiate works through the windows by
 * pressing buttons with Press. What an action leaves behind, such as an empty treasury or a paused
 * clock, stays for the lesson to cope with.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Trials;

/// <summary>What a beginner does at length instead of listening: it must not keep the lessons from going on.</summary>
internal static class Detour
{
    private const int YearsToWait = 2;
    private const float SecondsOfPress = 0.3f;

    private static readonly Action<MapGameController>[] _all = [Wait, SpendAll, BuildAll, Negotiate, Pause];

    public static void Take(MapGameController player) => Dice.Rules.Pick(_all)(player);

    /// <summary>A battle that comes meanwhile is the lesson's, and stops the calendar.</summary>
    private static void Wait(MapGameController player)
    {
        var (time, pace) = (player.Services.Time, player.map.TimeSpeed);
        // The end is a calendar year, not a span of days: begun in December 1960, it is reached at
        // the start of 1962, after some thirteen months. A finished game or a battle grid in the
        // scene ends the loop sooner.
        for (var end = time.Year + YearsToWait; time.Year < end && player.isGamePlaying && Scenes.Find<CellGrid>() is null;)
            Playthrough.PassQuarterDay(player);
        // PassQuarterDay sets its own speed at each step, so the pace read before the loop is put
        // back here.
        player.map.TimeSpeed = pace;
    }

    private static void SpendAll(MapGameController player)
    {
        var economy = player.countryEconomy;
        economy.ChangeMoney(economy.Money.Value, false);
        economy.ChangePower(economy.Power.Value, false);
        economy.ChangeRecruit(economy.Recruit.Value, false);
    }

    private static void BuildAll(MapGameController player)
    {
        foreach (var province in player.provinces.Where(province => province.GetFreeProvinceBuildingSlot() is not null).ToList())
            player.Services.Buildings.BuildBuildingPlayer(province.Index, BuildingType.Bunker, level: 0, buildingPrice: 0, isMission: false, isUpgrade: false, targetSlot: null);
    }

    /// <summary>Tries on the neighbour whatever the window lets him: treaties, gifts, even a war.</summary>
    private static void Negotiate(MapGameController player)
    {
        Press(Scenes.Find<HudUI>()?.Find(WindowId.Diplomacy));
        // The press above may have found no visible button, so the window is used only if it
        // really is active.
        if (player.Services.UIFactory.windowsGameHolder?.GetWindow<DiplomacyWindow>() is not { active: true } talks)
            return;
        Press(talks.Partners.Neighbours.FirstOrDefault()?.SelectButton);
        // Read only after a neighbour has been selected and the game has had time to react to it.
        if (talks.Acts.Concat(talks.Undertakings).ToList() is { Count: > 0 } acts)
            Press(Dice.Rules.Pick(acts).Button);
        Press(UIPopupController.Find<AskChoiceImagePopUp>(PopUpSlot.AskChoice) is { IsActiveAndEnabled: true } box ? box.Choices[0].SelectButton : null);
    }

    private static void Pause(MapGameController player) => player.Services.UIFactory.windowsGameHolder?.GetWindow<TimeWindow>()?.OnPause();

    private static void Press(AnimatedButton? button)
    {
        if (button is not { IsVisible: true })
            return;
        button.Press();
        // The condition is never met, so the game runs the full 0.3 seconds and can react before
        // the caller looks for the next button.
        GameLoop.StepUntil(() => false, SecondsOfPress);
    }
}
