using CommunityToolkit.Mvvm.ComponentModel;

namespace Kestrava.Game.Speech;

/// <summary>The usual message box: an advisor tells or asks something.</summary>
public class SmallPopUp : MessagePopUp
{
    protected override void PlayAcceptSound(PopUpMessage message)
    {
        if (message.Price < 1)
            ClientMusicPlayer.PlayClickYNSound();
        else
            ClientMusicPlayer.PlayGetRewardSound();
    }
}

/// <summary>The advisor at the side of the screen, who leaves the map free to be played on.</summary>
public sealed partial class SidePopUp : SmallPopUp
{
    /// <summary>Stands at the lower edge instead of at half the height.</summary>
    [ObservableProperty]
    public partial bool IsLow { get; set; }
}
