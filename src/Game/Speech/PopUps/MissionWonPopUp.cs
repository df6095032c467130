using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Speech;

/// <summary>The morning after a mission: how the story has ended, and how far the road goes on.</summary>
public sealed partial class MissionWonPopUp : MessagePopUp
{
    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    [ObservableProperty]
    public partial string MissionName { get; private set; } = "";

    [ObservableProperty]
    public partial string Ending { get; private set; } = "";

    [ObservableProperty]
    public partial string Experience { get; private set; } = "";

    /// <summary>The missions of the country in their order.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<MissionStep> Road { get; private set; } = [];

    public void Show(PopUpMessage message, Speaker? speaker, MissionData mission, IReadOnlyList<MissionStep> road)
    {
        Picture = mission.morning;
        MissionName = mission.missionName[Languages.OfPlayer];
        Ending = mission.campaignCloseDescribtion[Languages.OfPlayer];
        Experience = $"+{mission.xP:0}";
        Road = road;
        Show(message, speaker);
    }
}
