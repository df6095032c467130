using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>A country of a campaign, and how far its story has gone.</summary>
public sealed class CountryCampaignUI : Row
{
    public CountryCompaignData Country { get; private set; } = null!;

    /// <summary>It can be looked at all the same.</summary>
    public bool IsLocked => !Country.isOpen;

    public string Title { get; private set; } = "";

    public Sprite? Flag { get; private set; }

    public IReadOnlyList<MissionStep> Road { get; private set; } = [];

    public AnimatedButton? SelectButton { get; private set; }

    public void Init(CountryCompaignData country, string name, Sprite? flag, IReadOnlyList<MissionStep> road, Action<CountryCampaignUI> select)
    {
        (Country, Title, Flag, Road) = (country, name, flag, road);
        SelectButton = new AnimatedButton(this, () => select(this));
    }
}
