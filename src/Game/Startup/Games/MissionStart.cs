using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Startup;

/// <summary>Puts the player's country and the others where a mission of the campaign wants them, before the first day.</summary>
internal sealed class MissionStart(MapGameController player, MissionData mission)
{
    private const float SecondsToSettle = 1.5f;
    private const int RecruitsPerMissionRecruit = 10;

    private static readonly LocalizedText _goal = new("mission.goalLine");
    private static readonly LocalizedText _deadline = new("mission.deadline");
    private static readonly LocalizedText _months = new("task.months");

    private readonly StartCountryData _start = mission.startPlayerData;

    /// <summary>Raises the prescribed forces, and makes wars and treaties.</summary>
    public void Arrange()
    {
        var services = player.Services;
        if (_start.isStartTehnologies)
            player.techTree.Learn(_start.startTechologies);
        if (_start.isStartArmy)
            player.MissionStartArmy(_start.startArmyUnitDatas, _start.randomProvincesArmyPosition);
        if (_start.isStartBuildings)
            player.MissionStartBuilding(_start.startBuildingDatas, _start.randomProvincesBuildingPosition);
        foreach (var enemy in _start.isWar ? _start.warCountries : [])
            services.Diplomacy.ContinueWar(player.CountryIndex, enemy);
        foreach (var ally in _start.isAlliance ? _start.playerAllianceCountries : [])
        {
            player.diplomaticReletions.GetCountryRelation(ally)?.isAlliance = true;
            services.Countries.GetCountryAI(ally)?.diplomaticReletions.GetCountryRelation(player.CountryIndex)?.isAlliance = true;
        }
        if (_start.isStartRebel)
            player.MissionStartRebel(_start.startRebelDatas, _start.randomProvincesRebelPosition);
    }

    /// <summary>Sets the goals, and the figures once all has settled.</summary>
    public IEnumerator<Wait> Begin()
    {
        player.Services.Tasks.StartMission(mission);
        yield return Wait.RealSeconds(SecondsToSettle);
        // Buildings, wars and risings have their price, so the prescribed figures come last.
        SetFigures();
        player.FlyHome(SecondsToSettle, player.diplomaticReletions.GetWarList());
        player.TimeOn();
        UIPopupController.ShowImagePopUp(
            new PopUpMessage(mission.missionName[Languages.OfPlayer], Brief()) { Informative = true },
            player.Services.StaticData.TutorialConfigData.veran.sprite);
    }

    /// <summary>The story, what is to be done and until when, and what must not happen.</summary>
    private string Brief()
    {
        var language = Languages.OfPlayer;
        var goals = mission.missionWinData.Select(goal => string.Format(_goal[language], GoalLine.Of(goal, player.map, player.Services.StaticData).Text));
        string[] deadline = mission.timeLimited ? [string.Format(_deadline[language], _months.Count(mission.timeLimitedMonthCount, language))] : [];
        return $"{mission.missionDescribtion[language]}\n\n{string.Join("\n", goals.Concat(deadline))}\n\n{GoalLine.DescribeLoss(mission)}";
    }

    private void SetFigures()
    {
        var economy = player.countryEconomy;
        economy.Money.Value = _start.money;
        economy.ChangeCountryStability((int)(_start.stability - economy.Stability.Value), true);
        economy.Recruit.Value = RecruitsPerMissionRecruit * _start.recruit;
        economy.Power.Value = _start.power;
    }
}
