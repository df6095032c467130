using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Diplomacy;

/// <summary>Lets the player choose a form of government for another country.</summary>
public sealed partial class GovernmentPicker(Component window) : ObservableObject
{
    [ObservableProperty]
    public partial IReadOnlyList<PictureOption> Options { get; private set; } = [];

    public GovernmentType? Chosen { get; private set; }

    /// <param name="chosen">What is marked at first; nothing if the player has to choose.</param>
    /// <param name="missing">The forms that are not on offer.</param>
    public void Offer(IStaticDataService data, GovernmentType? chosen, params IReadOnlyList<GovernmentType> missing)
    {
        var configs = data.GovernmentConfigs.Where(config => !missing.Contains(config.governmentType)).ToList();
        Options = [.. configs.Select((config, place) => new PictureOption(
            config.typeImg, config.typeNameArray, new AnimatedButton(window, () => Choose(config.governmentType, place))))];
        Choose(chosen, configs.FindIndex(config => config.governmentType == chosen));
    }

    private void Choose(GovernmentType? type, int place)
    {
        Chosen = type;
        OptionButton.ChooseOnly(Options, place);
    }
}
