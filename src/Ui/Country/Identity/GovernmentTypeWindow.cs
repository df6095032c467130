using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>Explains the forms of government and changes the player's. It lies over the window of the country like one of its tabs.</summary>
public sealed partial class GovernmentTypeWindow : WindowBase
{
    private static readonly LocalizedText _cost = new("governmentType.cost");
    private static readonly LocalizedText _relations = new("governmentType.relations");

    private MapGameController? _mapGameController;

    public GovernmentTypeWindow() : base(WindowId.GovernmentType)
    {
        Modificators = new RowList<ModificatorSlotUI>(this);
        ChangeButton = new AnimatedButton(this, ChangeGovernmnet) { Explanation = () => $"{_cost[Languages.OfPlayer]}\n{_relations[Languages.OfPlayer]}" };
    }

    [ObservableProperty]
    public partial IReadOnlyList<GovernmentChoice> Choices { get; private set; } = [];

    /// <summary>The form that is explained.</summary>
    [ObservableProperty]
    public partial GovernmentChoice? Selected { get; private set; }

    public RowList<ModificatorSlotUI> Modificators { get; }

    public AnimatedButton ChangeButton { get; }

    /// <summary>What every province loses by the change.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? Price { get; private set; }

    private GovernmentType? PresentType => _mapGameController?.government.governmentType;

    public void OpenFromPlayerCountryWindow() => Open();

    public override void Open()
    {
        base.Open();
        _mapGameController = Services.GameFactory.MapGameController;
        Choices = [.. Services.StaticData.GovernmentConfigs.Select(config =>
            new GovernmentChoice(config, config.governmentType == PresentType, new AnimatedButton(this, () => Show(config.governmentType))))];
        if (PresentType is { } type)
            Show(type);
    }

    /// <summary>Changes the government at once. There is nothing to pay, but the whole country is unsettled.</summary>
    public void ChangeGovernmnet()
    {
        if (_mapGameController is not { } country || Selected is not { } selected)
            return;
        var permission = country.government.CanChangeTo(selected.Config.governmentType);
        if (!permission.IsGiven)
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.ChangeGovernmentEvent);
        country.countryEconomy.ChangeCountryStability(permission.Price[0].currentValue, false);
        Services.Diplomacy.SetGovernmentType(country.CountryIndex, selected.Config.governmentType, isInit: false);
        Services.UIFactory.windowsGameHolder?.GetWindow<PlayerCountryWindow>()?.ActivateWindow(0);
        Close();
    }

    private void Show(GovernmentType type)
    {
        foreach (var choice in Choices)
            choice.IsChosen = choice.Config.governmentType == type;
        Selected = Choices.FirstOrDefault(choice => choice.IsChosen);
        ModificatorSlotUI.ShowAll(Modificators, Selected?.Config.modificatorElements ?? [], isBuildingInfo: false);
        if (_mapGameController?.government.CanChangeTo(type) is not { } permission)
            return;
        Price = ResourceSlotUI.PriceOf(permission)[0];
        ChangeButton.Interactable = permission.IsGiven;
    }
}

/// <summary>A form of government that can be looked at.</summary>
public sealed class GovernmentChoice(GovernmentConfig config, bool isPresent, AnimatedButton button) : PictureOption(config.typeImg, config.typeNameArray, button)
{
    public GovernmentConfig Config { get; } = config;

    public string Description => Config.typeInfoArray[Languages.OfPlayer];

    /// <summary>The player's country is governed like this now.</summary>
    public bool IsPresent { get; } = isPresent;
}
