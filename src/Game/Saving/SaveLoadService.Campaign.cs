using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Saving;

/// <summary>Which missions of the campaign are open and done, in the order in which they are played.</summary>
public sealed class CampaignSaveData
{
    public List<MissionSaveData> missionList = [];
}

public sealed class MissionSaveData
{
    public string missionId = "";
    public bool isOpen;
    public bool isDone;
}

// The progress of the campaign.
public sealed partial class SaveLoadService
{
    private CampaignSaveData? _campaign;

    public CampaignSaveData CampaignSaveData =>
        _campaign ??= RecordFile.Read<CampaignSaveData>(CampaignPath) ?? new CampaignSaveData { missionList = [.. MissionsOfTheCampaign()] };

    private static string CampaignPath => Path.Combine(Folders.Persistent, "Save", SaveFile.CampaignFileName);

    public IReadOnlyList<MissionStep> GetRoad(CountryCompaignData country)
    {
        var won = country.missionData.Select(mission => CampaignSaveData.missionList.Exists(stored => stored.missionId == mission.missionId && stored.isDone)).ToList();
        var next = won.IndexOf(false);
        return [.. won.Select((isWon, place) => isWon ? MissionStep.Won : place == next ? MissionStep.Next : MissionStep.Later)];
    }

    public bool SaveCampaignProgressionData(MissionData mission)
    {
        var missions = CampaignSaveData.missionList;
        for (var i = 0; i < missions.Count; i++)
        {
            if (missions[i].missionId != mission.missionId)
                continue;
            missions[i].isDone = true;
            if (i + 1 < missions.Count)
                missions[i + 1].isOpen = true;
        }
        return RecordFile.Write(CampaignPath, CampaignSaveData);
    }

    /// <summary>Only the first campaign of Europe keeps its progress.</summary>
    private IEnumerable<MissionSaveData> MissionsOfTheCampaign() =>
        from continent in _staticData.ContinentsCampaignData
        where continent.continentType == ContinentType.Europe
        from campaign in continent.campaignDatas
        where campaign.campaignIndex == 0
        from country in campaign.countryCompaignDatas
        from mission in country.missionData
        select new MissionSaveData { missionId = mission.missionId, isDone = mission.isDone, isOpen = mission.isDone };
}
