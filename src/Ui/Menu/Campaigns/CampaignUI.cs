using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>A campaign to choose.</summary>
public sealed class CampaignUI : Row
{
    public CampaignData Campaign { get; private set; } = null!;

    public string Title => Campaign.campaignName[Languages.OfPlayer];

    public Sprite? Picture => Campaign.campaignImg;

    public bool IsDeveloping => Campaign.isDeveloping;

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(CampaignData campaign, Action<CampaignUI> select)
    {
        Campaign = campaign;
        SelectButton = new AnimatedButton(this, () => select(this));
    }
}
