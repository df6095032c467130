using Kestrava.Game.Core;
using Kestrava.Game.Startup;
using static Kestrava.Game.Core.RewardType;

namespace Kestrava.Ui.Framework;

/// <summary>The badge of something that the player gets or gives, told apart by plus and minus.</summary>
public sealed class RewardedModificator : ModificatorSlotUI
{
    private static readonly Dictionary<RewardType, (string Unit, LocalizedText Hint)> _kinds = new()
    {
        [Money] = ("", new("resource.Money")),
        [GDP] = ("%", new("hud.gdp")),
        [Population] = ("m", new("modificator.population")),
        [Stability] = ("", new("modificator.stability")),
        [Recruit] = ("m", new("modificator.recruits")),
        [Power] = ("", new("modificator.power")),
    };

    public void Show(RewardType rewardType, bool isReward, float value)
    {
        var config = AllServices.Container.Get<IStaticDataService>().RewardedModificators.First(badge => badge.rewardType == rewardType);
        var (unit, hint) = _kinds[rewardType];
        ModificatorImage = config.image;
        RiseDownImage = isReward ? config.plusSprite : config.minusSprite;
        ValueText = Figures.Short(value) + unit;
        Label = hint[Languages.OfPlayer];
        ModificatorHintBtn = HintButton.Create(this, hint);
    }
}
